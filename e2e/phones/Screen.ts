// The phone's side of React Native's renderer: keeps what is drawn, and tells of what happens to it.
import type { Engine } from './engine'
import { Keyboard } from './Keyboard'
import { size } from './native'

export type View = {
  tag: number
  kind: string
  props: Record<string, unknown>
  /** React's own mark of it. */
  handle: object
  children: View[]
}

type Hear = (handle: object, event: string, data: object) => void

const change = (view: View, props: object, children: View[]): View => ({
  ...view,
  props: { ...view.props, ...props },
  children,
})

export class Screen {
  /** The outermost views. */
  views: View[] = []
  /** How often it has changed. */
  changes = 0
  private hear?: Hear
  private readonly placed = new Set<number>()

  readonly keyboard = new Keyboard(this)

  constructor(private readonly engine: Engine) {}

  /** What the renderer calls; the rest does nothing. */
  manager = new Proxy<Record<string, unknown>>(
    {
      createNode: (tag: number, kind: string, _root: number, props: object, handle: object): View => ({
        tag,
        kind,
        props: { ...props },
        handle,
        children: [],
      }),
      cloneNodeWithNewChildren: (view: View) => change(view, {}, []),
      cloneNodeWithNewProps: (view: View, props: object) => change(view, props, view.children),
      cloneNodeWithNewChildrenAndProps: (view: View, props: object) => change(view, props, []),
      createChildSet: () => [],
      appendChild: (parent: View, child: View) => void parent.children.push(child),
      appendChildToSet: (set: View[], child: View) => void set.push(child),
      completeRoot: (_root: number, set: View[]) => {
        this.views = set
        this.changes++
        this.engine.global.setTimeout(() => set.forEach(this.place))
      },
      registerEventHandler: (hear: Hear) => void (this.hear = hear),
      dispatchCommand: (view: View, command: string, data: unknown[]) =>
        this.keyboard.obey(view, command, data),
    },
    { get: (own, name) => own[String(name)] ?? (() => undefined) },
  )

  /** Each new view hears where it stands: roughly, since nothing is laid out. */
  private place = (view: View) => {
    if (!this.placed.has(view.tag)) {
      this.placed.add(view.tag)
      const layout = { x: 0, y: 0, width: size.width, height: 400 }
      if (view.props.onLayout) this.happen(view, 'topLayout', { layout })
      if (view.kind.includes('ExpoCamera')) this.happen(view, 'topCameraReady')
    }
    view.children.forEach(this.place)
  }

  happen(view: View, event: string, data: object = {}) {
    const all = { target: view.tag, timestamp: performance.now(), ...data }
    this.engine.guard(() => this.hear?.(view.handle, event, all))
  }
}
