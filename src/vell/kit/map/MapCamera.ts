import { Animated, Easing } from 'react-native'
import { wantsLessMotion } from '../motion/lessMotion'
import { offsetOf, project, spotAt, unproject, zoomAround } from './projection'
import type { Camera, Position, Size, Spot } from './projection'

/** The map as drawn for the camera `base`; `shift` and `scale` move that drawing until the next one is made. */
export type Layer = { base: Camera; shift: Animated.ValueXY; scale: Animated.Value }

export type CameraReport = {
  position: Position
  zoom: number
  bounds: { southwest: Position; northeast: Position }
}

type Options = {
  zooms: readonly [least: number, most: number]
  onDraw: (layer: Layer) => void
  onRest: (report: CameraReport) => void
  onGrab?: () => void
}

const layerAt = (base: Camera): Layer => ({
  base,
  shift: new Animated.ValueXY({ x: 0, y: 0 }),
  scale: new Animated.Value(1),
})

/** Moves the drawn map by its transform alone, and has it drawn anew only when its edges come near. */
export class MapCamera {
  now: Camera
  size: Size = { width: 0, height: 0 }
  /** Grows with every move, not while one goes on, so that a slow answer can tell whether it comes too late. */
  moves = 0
  /** Whether the map still moves as a finger has thrown it. */
  isGliding = false
  private options?: Options
  /** The newest is the last: the older ones stay on the screen until it has been drawn. */
  private layers: Layer[]
  private flight?: Animated.Value

  constructor(start: Camera) {
    this.now = start
    this.layers = [layerAt(start)]
  }

  get layer() {
    return this.layers.at(-1) ?? layerAt(this.now)
  }

  resize(size: Size) {
    this.size = size
  }

  follow(latest: Options) {
    this.options = latest
  }

  private zoomWithin(zoom: number) {
    const [least, most] = this.options?.zooms ?? [0, 22]
    return Math.max(least, Math.min(most, zoom))
  }

  private within({ x, y, zoom }: Camera): Camera {
    const inside = (value: number) => Math.max(0, Math.min(1, value))
    return { x: inside(x), y: inside(y), zoom: this.zoomWithin(zoom) }
  }

  /** This camera so many points further on. */
  shifted(way: Spot, from = this.now): Camera {
    return { ...spotAt(way, from), zoom: from.zoom }
  }

  /** This camera closer by so many levels; what lies under `offset` stays there. */
  zoomed(levels: number, offset: Spot = { x: 0, y: 0 }, from = this.now): Camera {
    return zoomAround(from, offset, this.zoomWithin(from.zoom + levels))
  }

  put(camera: Camera) {
    this.moves += 1
    this.show(camera)
  }

  private show(camera: Camera) {
    const { zoom } = this.now
    this.now = this.within(camera)
    const { base } = this.layer
    const way = offsetOf(this.now, base)
    const isFar =
      Math.abs(way.x) > this.size.width / 3 ||
      Math.abs(way.y) > this.size.height / 3 ||
      Math.abs(this.now.zoom - base.zoom) > 0.5
    if (isFar) this.draw()
    this.place(this.now.zoom !== zoom)
  }

  /** Each marker follows the scale by itself, so it is only set when it may have changed. */
  private place(isScaled: boolean) {
    for (const { base, shift, scale } of this.layers) {
      shift.setValue(offsetOf(base, this.now))
      if (isScaled) scale.setValue(2 ** (this.now.zoom - base.zoom))
    }
  }

  private draw() {
    const next = layerAt(this.now)
    this.layers.push(next)
    this.options?.onDraw(next)
  }

  /**
   * To be called once a new layer has been drawn. Where React draws the same transform as last time, phones leave the view
   * where it was moved to since: so all layers are placed again. Those before `oldest` are gone.
   */
  settle(oldest = this.layers[0]) {
    const isScaled = this.layers.some(({ base }) => base.zoom !== this.now.zoom)
    this.layers = this.layers.slice(
      Math.max(
        0,
        this.layers.findIndex((layer) => layer === oldest),
      ),
    )
    this.place(isScaled)
  }

  /** To be called whenever the user, not the program, moves the map. */
  grab() {
    this.options?.onGrab?.()
  }

  stop() {
    this.flight?.stopAnimation()
    this.flight?.removeAllListeners()
    this.flight = undefined
    this.isGliding = false
  }

  /** Ends in `rest`, also when the camera is there already. */
  fly(target: Camera, duration: number, easing = Easing.inOut(Easing.quad)) {
    this.stop()
    this.moves += 1
    const [from, to] = [this.now, this.within(target)]
    const way = offsetOf(to, from)
    const isFar = Math.hypot(way.x, way.y) > 3 * Math.hypot(this.size.width, this.size.height)
    if (isFar || duration <= 0 || wantsLessMotion()) {
      this.show(to)
      return this.rest()
    }
    const flight = new Animated.Value(0)
    const between = (one: number, other: number, share: number) => one + (other - one) * share
    flight.addListener(({ value }) =>
      this.show({
        x: between(from.x, to.x, value),
        y: between(from.y, to.y, value),
        zoom: between(from.zoom, to.zoom, value),
      }),
    )
    this.flight = flight
    Animated.timing(flight, { toValue: 1, duration, easing, useNativeDriver: false }).start(
      ({ finished }) => finished && this.flight === flight && this.rest(),
    )
  }

  /** Goes on by itself with the speed of the finger that has left it, in points a millisecond. */
  glide({ x, y }: Spot) {
    this.fly(this.shifted({ x: -x * 180, y: -y * 180 }), 500, Easing.out(Easing.cubic))
    this.isGliding = this.flight !== undefined
  }

  rest() {
    this.stop()
    const { base } = this.layer
    if (base.x !== this.now.x || base.y !== this.now.y || base.zoom !== this.now.zoom) this.draw()
    const corner = { x: this.size.width / 2, y: this.size.height / 2 }
    this.options?.onRest({
      position: unproject(this.now),
      zoom: this.now.zoom,
      bounds: {
        southwest: unproject(spotAt({ x: -corner.x, y: corner.y }, this.now)),
        northeast: unproject(spotAt({ x: corner.x, y: -corner.y }, this.now)),
      },
    })
  }
}

/** Where the map opens when nobody says where. */
const capital = { latitude: 39.90923, longitude: 116.397428 }

export const cameraAt = (position = capital, zoom: number): Camera => ({ ...project(position), zoom })
