import { act, type ReactNode } from 'react'

/**
 * A phone's side of React Native for tests: draws with the renderer and the views that a phone uses, not with their
 * stand-ins, and keeps what then stands on the screen. To be imported before anything of React Native.
 */
jest.unmock('react-native/Libraries/Components/View/View')
jest.unmock('react-native/Libraries/Components/View/ViewNativeComponent')
jest.unmock('react-native/Libraries/NativeComponent/NativeComponentRegistry')

type Props = Record<string, unknown>
/** React and `setNativeProps` both write into `view`, and the last one counts. */
export type PhoneView = { view: Props; handle: object; children: PhoneView[] }

let roots: PhoneView[] = []
let hear: (handle: object, event: string, data: object) => void

const change = (node: PhoneView, props: Props, children: PhoneView[]): PhoneView => {
  Object.assign(node.view, props)
  return { ...node, children }
}

jest.mock('react-native/src/private/webapis/dom/nodes/specs/NativeDOM', () => ({
  linkRootNode: () => ({}),
  setNativeProps: jest.fn(),
  measure: jest.fn(),
}))
/** Moves a view without React: on a phone each call is a commit of its own. */
export const { setNativeProps } = jest.requireMock<{ setNativeProps: jest.Mock<void, [PhoneView, Props]> }>(
  'react-native/src/private/webapis/dom/nodes/specs/NativeDOM',
)
setNativeProps.mockImplementation(({ view }, props) => void Object.assign(view, props))

Object.assign(globalThis, {
  nativeFabricUIManager: {
    createNode: (_tag: number, _name: string, _root: number, props: Props, handle: object): PhoneView => ({
      view: { ...props },
      handle,
      children: [],
    }),
    cloneNodeWithNewChildren: (node: PhoneView) => change(node, {}, []),
    cloneNodeWithNewProps: (node: PhoneView, props: Props) => change(node, props, node.children),
    cloneNodeWithNewChildrenAndProps: (node: PhoneView, props: Props) => change(node, props, []),
    createChildSet: () => [],
    appendChild: (parent: PhoneView, child: PhoneView) => void parent.children.push(child),
    appendChildToSet: (set: PhoneView[], child: PhoneView) => void set.push(child),
    completeRoot: (_root: number, set: PhoneView[]) => void (roots = set),
    setIsJSResponder: () => undefined,
    registerEventHandler: (handler: typeof hear) => void (hear = handler),
  },
})

const renderer = jest.requireActual<{
  render(element: ReactNode, root: number, callback: null, isConcurrent: boolean): void
}>('react-native/Libraries/Renderer/implementations/ReactFabric-dev')

/** Draws on an empty screen and hands back the outermost views as they stand there at any time. */
export function draw(element: ReactNode) {
  act(() => renderer.render(element, 1, null, true))
  return () => roots
}

/** Tells of something that has happened to a view, such as "topLayout". */
export const happen = (to: PhoneView | undefined, event: string, data: object) =>
  act(() => hear(to?.handle ?? {}, event, data))

/** One finger on a view. */
export function finger(on: PhoneView | undefined) {
  const touch = (event: string, pageX: number, pageY: number, isDown = true) => {
    const one = { identifier: 1, pageX, pageY, timestamp: Date.now(), target: on?.handle }
    happen(on, event, { ...one, touches: isDown ? [one] : [], changedTouches: [one] })
  }
  return {
    down: (x: number, y: number) => touch('topTouchStart', x, y),
    move: (x: number, y: number) => touch('topTouchMove', x, y),
    up: (x: number, y: number) => touch('topTouchEnd', x, y, false),
  }
}
