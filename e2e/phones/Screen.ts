// The phone's side of React Native's renderer: keeps what is drawn, and tells of what happens to it.
import type { Engine } from './engine'
import { Fingers } from './Fingers'
import { Keyboard } from './Keyboard'
import { Layout } from './Layout'
import type { Platform } from './native'
import { NativeFields } from './NativeFields'
import { isField, pathTo, textIn, touched, type View } from './views'

type Hear = (handle: object, event: string, data: object) => void
type Tell = (...numbers: number[]) => void
/**
 * `asked` is the view that a command is meant for. A new tree leaves it out, and so never
 * overtakes other steps.
 */
type Step = { run: () => void; asked?: View }

/**
 * Gives a new view with the same tag and handle, so a clone still counts as the view it came from.
 * New props lie over the old ones: a prop that `props` doesn't name keeps its value.
 */
const change = (view: View, props: object | undefined, children: View[]): View => ({
  ...view,
  props: props ? { ...view.props, ...props } : view.props,
  children,
})

export class Screen {
  /** The outermost views. */
  views: View[] = []
  /** How often it has changed. */
  changes = 0
  /** What the next frame brings: other views, and what the app asks of one. */
  private steps: Step[] = []
  /**
   * Missing until the renderer registers; what happens before that is told to nobody.
   */
  private hear?: Hear
  /**
   * Tags, not views: each clone is another object, but keeps its tag.
   */
  private readonly known = new Set<number>()

  readonly layout = new Layout()
  readonly fields = new NativeFields()
  readonly keyboard: Keyboard
  readonly fingers: Fingers

  constructor(
    private readonly engine: Engine,
    private readonly platform: Platform,
    private readonly startsCamera: () => boolean,
  ) {
    // The fields above are set by now, but `fingers` isn't there yet while the keyboard is made.
    this.keyboard = new Keyboard(this, platform)
    this.fingers = new Fingers(this, platform)
  }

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
      cloneNodeWithNewChildren: (view: View) => change(view, undefined, []),
      cloneNodeWithNewProps: (view: View, props: object) => change(view, props, view.children),
      cloneNodeWithNewChildrenAndProps: (view: View, props: object) => change(view, props, []),
      createChildSet: () => [],
      appendChild: (parent: View, child: View) => void parent.children.push(child),
      appendChildToSet: (set: View[], child: View) => void set.push(child),
      // The layout is worked out at once, but `views` stays the former tree until the frame runs
      // `mount`.
      completeRoot: (_root: number, set: View[]) => {
        this.changes++
        this.layout.lay(set)
        this.plan({ run: () => this.mount(set) })
      },
      registerEventHandler: (hear: Hear) => void (this.hear = hear),
      dispatchCommand: (view: View, name: string, data: unknown[]) =>
        this.plan({ run: () => isField(view) && this.keyboard.obey(view, name, data), asked: view }),
    },
    { get: (own, name) => own[String(name)] ?? (() => undefined) },
  )

  /** What the app asks about places. */
  places = {
    linkRootNode: () => ({}),
    // The place on the screen comes last: a view of 50 by 40 at (10, 200) tells 0, 0, 50, 40, 10,
    // 200.
    measure: (view: View, tell: Tell) => {
      const { x, y, width, height } = this.layout.placeOf(view)
      tell(0, 0, width, height, x, y)
    },
    measureInWindow: (view: View, tell: Tell) => tell(...this.places.getBoundingClientRect(view)),
    measureLayout: (view: View, around: View, _fail: unknown, tell: Tell) => {
      const { x, y, width, height } = this.layout.placeIn(around, view)
      tell(x, y, width, height)
    },
    getBoundingClientRect: (view: View) => {
      const { x, y, width, height } = this.layout.placeOf(view)
      return [x, y, width, height] as const
    },
    /** The app moves a view frame by frame, and draws it there once it stands still. */
    setNativeProps: () => void this.changes++,
  }

  private plan(step: Step) {
    this.steps.push(step)
    // Only the first step sets the timer; those that follow within 16 ms join its frame. It is the
    // engine's timer, so what a step throws is reported, and a stopped engine starts no more
    // frames.
    if (this.steps.length === 1) this.engine.global.setTimeout(this.drawFrame, 16)
  }

  /** Android asks views before it changes them (`MountItemDispatcher.kt`), unless they are new; iPhones keep the order. */
  private drawFrame = () => {
    // Emptied before anything runs, so a step planned meanwhile counts as the first again and gets
    // a frame of its own.
    const steps = this.steps.splice(0)
    const isFirst = ({ asked }: Step) =>
      this.platform === 'android' && asked !== undefined && pathTo(asked.tag, this.views).length > 0
    // Chosen before any step runs, while `views` is still the former tree. Of a new tree and then
    // a command, Android runs the command first if its view was already drawn; a view that comes
    // with that tree is not found, and its command waits for it. Within both groups the order
    // stays.
    const first = new Set(steps.filter(isFirst))
    for (const { run } of [...first, ...steps.filter((step) => !first.has(step))]) run()
  }

  /** What a touch meets. */
  at(x: number, y: number) {
    const isAt = (view: View) => {
      const place = this.layout.placeOf(view)
      const { hitSlop } = view.props as { hitSlop?: number | Partial<Record<string, number>> | null }
      // A number widens all four sides, an object only those it names; null adds nothing. With
      // `hitSlop` 10, a view at x 100 that is 50 wide is met from 90 up to, but not including,
      // 160.
      const reach = (side: string) => (typeof hitSlop === 'object' ? hitSlop?.[side] : hitSlop) ?? 0
      return (
        x >= place.x - reach('left') &&
        x < place.x + place.width + reach('right') &&
        y >= place.y - reach('top') &&
        y < place.y + place.height + reach('bottom')
      )
    }
    // Joins the outermost views under one root for the search. A touch that ends at this root has
    // met no view, hence undefined below.
    const window = { tag: 0, kind: 'window', props: {}, handle: {}, children: this.views }
    const target = touched(window, this.platform, isAt)
    return target === window ? undefined : target
  }

  /**
   * `views` is replaced first, so whatever is told or looked up from here on finds the new tree.
   * Fields are taken in before `greet` may focus one of them.
   */
  private mount(views: View[]) {
    this.views = views
    for (const { view, layout } of this.layout.moved()) this.happen(view, 'topLayout', { layout })
    this.fields.take(views)
    this.keyboard.look()
    views.forEach(this.greet)
  }

  /**
   * Runs through the whole tree at each mount, parents before children. The camera's start and
   * `autoFocus` count only when a tag is first seen, so drawing a view again doesn't focus it
   * again; the check for busy views is made every time.
   */
  private greet = (view: View) => {
    if (!this.known.has(view.tag)) {
      this.known.add(view.tag)
      if (view.kind.includes('ExpoCamera'))
        this.happen(view, this.startsCamera() ? 'topCameraReady' : 'topMountError')
      if (isField(view) && view.props.autoFocus) this.keyboard.focus(view)
    }
    // Android writes it into the view's name, and never takes it out (`BaseViewManager.java`).
    if (
      this.platform === 'android' &&
      (view.props.accessibilityState as { busy?: boolean } | undefined)?.busy
    )
      this.engine.report(`"${textIn(view)}" is read as busy for good`)
    view.children.forEach(this.greet)
  }

  happen(view: View, event: string, data: object = {}) {
    // `data` comes last, so it may replace the target or the time.
    const all = { target: view.tag, timestamp: performance.now(), ...data }
    // What the app's handler throws is reported as a fault of the app, and doesn't break off the
    // mount or touch that told of the event.
    this.engine.guard(() => this.hear?.(view.handle, event, all))
  }
}
