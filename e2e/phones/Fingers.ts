// How phones tell the app of the fingers on their screens (`JSTouchDispatcher.kt`, `RCTSurfaceTouchHandler.mm`).
import { size, type Platform } from './native'
import type { Screen } from './Screen'
import { pathTo, type View } from './views'

type Place = { pageX: number; pageY: number }
type Touch = Place & { identifier: number; view: View }

export class Fingers {
  private touches: Touch[] = []
  /** Those of whose move no event has told yet. */
  private readonly moved = new Set<Touch>()

  constructor(
    private readonly screen: Screen,
    private readonly platform: Platform,
  ) {}

  /** Those that touch the screen at once. Whatever lies on top gets them. */
  land(...places: Place[]) {
    const landed = places.flatMap((place) => {
      // Android gives them all to the view that the first one has met.
      const first = this.platform === 'android' ? this.touches[0]?.view : undefined
      const view = first ?? this.screen.at(place.pageX, place.pageY)
      if (!view) return []
      const identifier = [0, 1, 2].find((id) => this.touches.every((touch) => touch.identifier !== id))!
      const touch = { ...place, identifier, view }
      this.touches.push(touch)
      if (this.platform === 'android') this.tell('topTouchStart', [touch])
      return touch
    })
    if (this.platform === 'ios') this.tell('topTouchStart', landed.toReversed()) // it names them in any order
    return landed.map((touch) => ({
      view: touch.view,
      /** Moves what scrolls beneath it. An iPhone goes on to tell of the finger, Android doesn't. */
      scroll: (y: number) => {
        const path = pathTo(touch.view.tag, this.screen.views)
        const list = path.findLast(({ props }) => props.overflow === 'scroll')!
        const responderIgnoreScroll = this.platform === 'android'
        if (responderIgnoreScroll) this.tell('topTouchCancel', this.touches.splice(0))
        const [layoutMeasurement, contentSize] = [size, { ...size, height: 9999 }]
        const data = { contentOffset: { x: 0, y }, contentSize, layoutMeasurement, responderIgnoreScroll }
        this.screen.happen(list, 'topScroll', data)
      },
      /** Makes the document beneath it so many times as large. */
      enlarge: (scale: number) =>
        this.screen.happen(touch.view, 'topChange', { message: `scaleChanged|${scale}` }),
      /** Moves it in the same moment as the finger that moves next: one event tells of both. */
      drift: (x: number, y = 0) => this.shift(touch, x, y),
      move: (x: number, y = 0) => {
        if (!this.touches.includes(touch)) return
        this.shift(touch, x, y)
        const changed = this.touches.filter((one) => this.platform === 'android' || this.moved.has(one))
        this.moved.clear()
        this.tell('topTouchMove', changed)
      },
      lift: () => {
        if (!this.touches.includes(touch)) return
        this.touches = this.touches.filter((other) => other !== touch)
        this.tell('topTouchEnd', [touch])
      },
    }))
  }

  private shift(touch: Touch, x: number, y: number) {
    touch.pageX += x
    touch.pageY += y
    this.moved.add(touch)
  }

  private tell(event: string, changed: Touch[]) {
    const timestamp = performance.now()
    const read = ({ view, ...touch }: Touch) => {
      const { x, y } = this.screen.layout.placeOf(view)
      const [locationX, locationY] = [touch.pageX - x, touch.pageY - y]
      return { ...touch, target: view.tag, timestamp, locationX, locationY }
    }
    const data = { touches: this.touches.map(read), changedTouches: changed.map(read) }
    // Android tells it once for each finger, iPhones once for each view, and always by the first one's name.
    const told = changed.map(({ view }, index) => [view, data.changedTouches[index]] as const)
    const once = new Map(told.map(([view]) => [view, data.changedTouches[0]]))
    const isIOS = this.platform === 'ios'
    for (const [view, touch] of isIOS ? once : told) {
      const targetTouches = isIOS ? data.touches.filter(({ target }) => target === view.tag) : undefined
      this.screen.happen(view, event, { ...touch, ...data, targetTouches })
    }
  }
}
