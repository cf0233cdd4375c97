// Where a phone's views stand: placed by the engine that phones have.
import { Direction, Errata, loadYoga, type Node } from 'yoga-layout/load'
import { dress, fill } from '../../scripts/tools/yogaStyles'
import { size } from './native'
import { isField, textOf, type View } from './views'

type Place = { x: number; y: number; width: number; height: number }
/** `scrolled` tells how far its content was moved. */
type Box = { view: View; node: Node; parent?: Box; children: Box[]; scrolled: { x: number; y: number } }

const isText = (view: View) => view.kind === 'RCTText' || isField(view)
const isDrawing = ({ kind }: View) => kind.startsWith('RNSVG')

/** How far a view is drawn from its place, as the panels of tabs are. */
function movedBy({ props }: View) {
  const moves = Array.isArray(props.transform) ? (props.transform as Record<string, unknown>[]) : []
  const by = (name: string) => moves.reduce((sum, move) => sum + (Number(move[name]) || 0), 0)
  return { x: by('translateX'), y: by('translateY') }
}

let engine: Awaited<ReturnType<typeof loadYoga>>
/** To be awaited before the first phone is used. */
export const loadLayout = async () => void (engine ??= await loadYoga())

export class Layout {
  private readonly boxes = new Map<number, Box>()
  private readonly told = new Map<number, string>()
  private readonly config = engine.Config.create()
  private readonly window: Box
  private isOver = false

  constructor() {
    this.config.setErrata(Errata.All) // as React Native does
    const view = { tag: 0, kind: 'RCTView', props: size, handle: {}, children: [] }
    this.window = { view, node: this.nodeOf(view), children: [], scrolled: { x: 0, y: 0 } }
  }

  private nodeOf(view: View, around?: View) {
    const node = engine.Node.create(this.config)
    dress(engine, node, view.props, around?.props)
    if (isText(view)) fill(node, textOf(view), view.props)
    return node
  }

  private boxOf(view: View, parent: Box): Box {
    const known = this.boxes.get(view.tag)
    if (known?.view === view) return known
    const box = known ?? {
      view,
      node: this.nodeOf(view, parent.view),
      parent,
      children: [],
      scrolled: { x: 0, y: 0 },
    }
    this.boxes.set(view.tag, box)
    if (known && (known.view.props !== view.props || isText(view))) {
      known.node.free()
      known.node = this.nodeOf(view, parent.view)
    }
    box.view = view
    this.hold(box, isText(view) || isDrawing(view) ? [] : view.children)
    return box
  }

  private hold(box: Box, views: View[]) {
    const children = views.map((view) => this.boxOf(view, box))
    const staying = new Set(children)
    for (const child of box.children) {
      if (staying.has(child)) box.node.removeChild(child.node)
      else this.drop(child)
    }
    children.forEach(({ node }, index) => box.node.insertChild(node, index))
    box.children = children
  }

  private drop({ view, node, children }: Box) {
    this.boxes.delete(view.tag)
    node.free()
    children.forEach((child) => this.drop(child))
  }

  /** Takes over what is drawn. Only what has changed is placed anew. */
  lay(views: View[]) {
    if (this.isOver) return // what the app still awaited when its phone was put away may draw once more
    this.hold(this.window, views)
    this.window.node.calculateLayout(size.width, size.height, Direction.LTR)
  }

  free() {
    this.isOver = true
    this.drop(this.window)
  }

  /** In the window. */
  placeOf({ tag }: View): Place {
    const place = { x: 0, y: 0, width: 0, height: 0 }
    const own = this.boxes.get(tag)
    if (!own) return place
    Object.assign(place, { width: own.node.getComputedWidth(), height: own.node.getComputedHeight() })
    for (let box: Box | undefined = own; box; box = box.parent) {
      const moved = movedBy(box.view)
      place.x += box.node.getComputedLeft() + moved.x - (box.parent?.scrolled.x ?? 0)
      place.y += box.node.getComputedTop() + moved.y - (box.parent?.scrolled.y ?? 0)
    }
    return place
  }

  placeIn(around: View, view: View): Place {
    const [own, area] = [this.placeOf(view), this.placeOf(around)]
    return { ...own, x: own.x - area.x, y: own.y - area.y }
  }

  /** Scrolls until the middle of a view can be seen. */
  show(view: View) {
    for (let box = this.boxes.get(view.tag)?.parent; box; box = box.parent) {
      if (box.view.props.overflow !== 'scroll') continue
      const [own, area] = [this.placeIn(box.view, view), this.placeOf(box.view)]
      for (const [side, length] of [
        ['x', 'width'],
        ['y', 'height'],
      ] as const) {
        const far = own[side] + own[length] / 2 - area[length] / 2
        if (Math.abs(far) >= area[length] / 2) box.scrolled[side] += far
      }
    }
  }

  /** The views whose `onLayout` has yet to hear of their new layout. */
  moved() {
    return [...this.boxes.values()].flatMap(({ view, node }) => {
      if (!view.props.onLayout) return []
      const { left: x, top: y, width, height } = node.getComputedLayout()
      const layout = { x, y, width, height }
      if (this.told.get(view.tag) === JSON.stringify(layout)) return []
      this.told.set(view.tag, JSON.stringify(layout))
      return [{ view, layout }]
    })
  }
}
