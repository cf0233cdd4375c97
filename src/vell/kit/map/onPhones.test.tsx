import { draw, finger, happen, setNativeProps, type PhoneView } from '../../../../scripts/tools/phoneViews'
import { act, createElement, createRef } from 'react'
import { View } from 'react-native'
import { wantsLessMotion } from '../motion/lessMotion'
import { MapMarker } from './MapMarker'
import { MapSurface } from './MapSurface'
import type { MapSurfaceHandle } from './MapSurface'

// Its views are not React Native's own.
jest.mock('expo-image', () => ({ Image: mockPicture }))
function mockPicture({ source }: { source: string }) {
  return createElement(View, { 'aria-label': source })
}

const site = { latitude: 30.5057, longitude: 114.3984 }
const near = { latitude: 30.506, longitude: 114.399 }
const far = { latitude: 31.2397, longitude: 121.4994 }

function open(count: number) {
  const map = createRef<MapSurfaceHandle>()
  const onCameraIdle = jest.fn()
  const markers = Array.from({ length: count }, (_, index) => (
    <MapMarker key={index} position={site} aria-label={`工程 ${index}`}>
      <View />
    </MapMarker>
  ))
  const screen = draw(
    <MapSurface
      ref={map}
      initialPosition={site}
      shapes={<View aria-label="底图" />}
      onCameraIdle={onCameraIdle}
    >
      {markers}
    </MapSurface>,
  )
  happen(screen()[0], 'topLayout', { layout: { x: 0, y: 0, width: 375, height: 400 } })
  const moveTo = (position: typeof site) => act(() => map.current?.moveTo({ position }, 0))
  return { screen, moveTo, onCameraIdle }
}

type Shift = { translateX?: number; translateY?: number }

/** How far a view stands from where its layout has it, with all that it stands in. */
function shiftOf(label: string, views: PhoneView[], x = 0, y = 0): { x: number; y: number } | undefined {
  for (const { view, children } of views) {
    const parts = (view.transform ?? []) as Shift[]
    const sum = (axis: keyof Shift) => parts.reduce((way, part) => way + (part[axis] ?? 0), 0)
    const own = { x: x + sum('translateX'), y: y + sum('translateY') }
    const found = view.accessibilityLabel === label ? own : shiftOf(label, children, own.x, own.y)
    if (found) return found
  }
  return undefined
}

/** Where the layout has each picture of the ground, by its address. */
function layouts(views: PhoneView[]): Record<string, unknown> {
  return Object.assign(
    {},
    ...views.flatMap(({ view: { left, top, width, height }, children }) => [
      layouts(children),
      ...children
        .filter(({ view }) => String(view.accessibilityLabel).startsWith('http'))
        .map(({ view }) => ({ [String(view.accessibilityLabel)]: { left, top, width, height } })),
    ]),
  ) as Record<string, unknown>
}

beforeEach(() => {
  jest.useFakeTimers()
  // Only outside of tests does React Native move its views past React.
  jest.replaceProperty(process, 'env', { ...process.env, NODE_ENV: 'development' })
})
afterEach(() => {
  act(() => jest.runAllTimers())
  jest.useRealTimers()
})

it('shows ground and markers where they lie, wherever the map was moved', () => {
  const { screen, moveTo } = open(1)
  const origin = { x: 0, y: 0 }
  for (const position of [near, far, site]) {
    moveTo(position)
    expect(shiftOf('底图', screen())).toEqual(origin)
  }
  expect(shiftOf('工程 0', screen())).toEqual(origin)
})

it('moves its pictures without laying them out anew, which has an iPhone load them again', () => {
  const { screen, moveTo } = open(1)
  const before = layouts(screen())
  expect(Object.keys(before).length).toBeGreaterThan(5)
  moveTo(near)
  expect(layouts(screen())).toEqual(before)
})

it('moves a hundred markers as one', () => {
  const { moveTo } = open(100)
  setNativeProps.mockClear()
  moveTo(near)
  expect(setNativeProps.mock.calls.length).toBeLessThan(100)
})

it('has come to rest where a finger stops it after a throw', () => {
  jest.mocked(wantsLessMotion).mockReturnValue(false)
  const { screen, onCameraIdle } = open(1)
  const { down, move, up } = finger(screen()[0])
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time))
  down(200, 300)
  for (const y of [280, 250, 210, 160]) {
    wait(16)
    move(200, y)
  }
  up(200, 160)
  wait(100)
  expect(onCameraIdle).not.toHaveBeenCalled()
  down(200, 200)
  wait(50)
  up(200, 200)
  expect(onCameraIdle).toHaveBeenCalledTimes(1)
  wait(1000)
  expect(onCameraIdle).toHaveBeenCalledTimes(1)
})
