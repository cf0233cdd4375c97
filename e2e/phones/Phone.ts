// A phone in somebody's hand: what he sees, presses and types.
import { expect } from '@playwright/test'
import { setTimeout as sleep } from 'node:timers/promises'
import { isHandedOver } from '@/services/linkRules'
import { deploymentOn } from '../../gateway/deployment'
import { contrast, LEAST_CONTRAST } from '../../scripts/tools/contrast'
import { linkTo, storedLogin, tokenOf, type Who } from '../app'
import { at, size, type Owner, type Platform } from './native'
import { loadLayout } from './Layout'
import { startApp } from './startApp'
import { Storage } from './storage'
import { isField, isForNumbers, pathTo, textIn, textOf, type View } from './views'

const isScreen = ({ kind }: View) => /^RNS(Modal)?Screen$/.test(kind)

const isHidden = ({ props }: View) =>
  props.importantForAccessibility === 'no-hide-descendants' ||
  props.accessibilityElementsHidden === true ||
  props.display === 'none' ||
  props.activityState === 0

/** On iPhones those at the bottom of a home are buttons, which show their names large. */
const isTab = ({ props }: View) =>
  (props.role ?? props.accessibilityRole) === 'tab' || props.accessibilityShowsLargeContentViewer === true

/** As the app hands a colour over to Android. */
const hexOf = (color: unknown) => `#${(Number(color) & 0xffffff).toString(16).padStart(6, '0')}`

/** Android lays the colour of what is marked under the letters as it is. */
const isReadableMarked = ({ props }: View) =>
  contrast(hexOf(props.color), hexOf(props.selectionColor)) >= LEAST_CONTRAST

/** Android may measure a text that names no font in another one than it draws. */
const isMeasured = (view: View) =>
  !(view.kind === 'RCTText' || isField(view)) || !textOf(view) || Boolean(view.props.fontFamily)

/** A view with all that it holds, as far as it can be seen. */
const within = (view: View): View[] => (isHidden(view) ? [] : [view, ...view.children.flatMap(within)])

const all = (view: View): View[] => [view, ...view.children.flatMap(all)]

export class Phone {
  /** What nobody in the app has caught. */
  private readonly failures: string[] = []
  private readonly pages: string[] = []
  private calls = 0
  /** Whom the app has called, the newest last. */
  readonly called: string[] = []
  /** The last touch. */
  private last = { pageX: 0, pageY: 0, time: 0 }
  readonly owner: Owner = {
    permissions: 'granted',
    copied: '',
    photo: 'a photo',
    brokenKeys: [],
    pictures: [],
    handedOver: [],
    heard: [],
  }
  readonly storage = new Storage()
  private readonly device: Parameters<typeof startApp>[0]
  private app: ReturnType<typeof startApp>

  private constructor(
    readonly platform: Platform,
    kept: Record<string, string>,
  ) {
    this.device = {
      platform,
      kept: new Map(Object.entries(kept)),
      secrets: new Map(),
      shell: {
        deployment: deploymentOn(Number(new URL(process.env.APP_URL!).port)),
        devicePrograms: {
          analyticsSdk: {
            initSDK: async () => undefined,
            onPageStart: (page: string) => void this.pages.push(page),
          },
        },
      },
      send: (url, options) => {
        this.calls++
        this.called.push(url)
        return fetch(url, options).finally(() => setTimeout(() => this.calls--))
      },
      owner: this.owner,
      storage: this.storage,
      report: (fault) => void this.failures.push(fault),
    }
    this.app = startApp(this.device)
  }

  /** The phone of somebody who logged in earlier, at his first screen; without a name a new one. */
  static async of(who: Who | undefined, platform: Platform) {
    await loadLayout()
    const phone = new Phone(platform, who ? storedLogin(await tokenOf(who)) : {})
    await phone.until(`the first screen of ${who} is there`, () => phone.text() !== '')
    await phone.settle()
    return phone
  }

  stop() {
    this.app.stop()
  }

  /** The system ends the app, and its owner opens it again. */
  async restart() {
    this.stop()
    this.app = startApp(this.device)
    await this.until('the first screen is there again', () => this.text() !== '')
    await this.settle()
  }

  /** What lies on top: the newest screen, and all that is drawn after it. */
  private inSight() {
    const all = this.app.screen.views.flatMap(within)
    return all.slice(Math.max(0, all.findLastIndex(isScreen)))
  }

  text() {
    return this.inSight()
      .flatMap(({ kind, props }) => (kind === 'RCTRawText' ? [props.text] : []))
      .join(' ')
  }

  /** Waits for it. If it doesn't come, the test tells what stands on the screen instead, and what has failed. */
  private async until(what: string, isSo: () => boolean) {
    const look = () => isSo() || [this.text(), ...this.failures].join('\n')
    await expect.poll(look, { message: what, intervals: [20] }).toBe(true)
  }

  /** Whether the clock at the top is drawn light or dark. */
  clock() {
    if (this.platform === 'android') return this.owner.clock
    const screens = this.app.screen.views.flatMap(within).filter(isScreen)
    return screens.findLast(({ props }) => props.statusBarStyle)?.props.statusBarStyle
  }

  /** What has gone wrong since the last look. */
  faults() {
    const text = this.text()
    const isOdd = /页面出错了|undefined|\bNaN|Invalid Date|\[object/.test(text)
    const cut = this.platform === 'android' ? this.inSight().filter((view) => !isMeasured(view)) : []
    return [
      ...new Set([
        ...this.failures.splice(0),
        ...(isOdd ? [text] : []),
        ...cut.map((view) => `"${textOf(view)}" may be cut off`),
      ]),
    ]
  }

  /**
   * Presses each tab in sight, and those that come with it, and tells their names. The last first: above them others
   * may swap all.
   */
  async pressTabs(seen = new Set<string>()) {
    const tabs = () => this.inSight().filter(isTab)
    const nameOf = (tab: View) => textIn(tab).replace(/\d+/g, '')
    const fresh = new Set(
      tabs()
        .map(nameOf)
        .filter((name) => !seen.has(name)),
    )
    fresh.forEach((name) => seen.add(name))
    for (const name of [...fresh].reverse()) {
      const tab = tabs().find((one) => nameOf(one) === name)
      if (!tab) continue
      await this.touch(tab)
      await this.pressTabs(seen)
    }
    return [...seen]
  }

  private placeOf(view: View, where: 'middle' | 'edge' = 'middle') {
    const { layout } = this.app.screen
    layout.show(view)
    const { x, y, width, height } = layout.placeOf(view)
    return { pageX: x + (where === 'edge' ? Math.min(4, width / 2) : width / 2), pageY: y + height / 2 }
  }

  /** Lays fingers on these at once, and leaves them there. */
  async lay(...names: (string | RegExp)[]) {
    const places = []
    for (const name of names) places.push(this.placeOf(await this.find(name)))
    return this.app.screen.fingers.land(...places)
  }

  /** Lays a palm on the middle of the screen's top, beside what a sheet shows. */
  layPalm() {
    return this.app.screen.fingers.land({ pageX: size.width / 2, pageY: 20 })[0]
  }

  /** A short touch on a view's middle or edge, or a pull to the right, or with a minus to the left. What lies on top there gets it. */
  async touch(view: View, where: 'middle' | 'edge' = 'middle', pull = 0) {
    const { screen } = this.app
    const { pageX, pageY } = this.placeOf(view, where)
    // Soon after another one at the same place it would be a double tap.
    const { last } = this
    const isNear = Math.hypot(last.pageX - pageX, last.pageY - pageY) <= 30
    if (isNear) await sleep(Math.max(0, last.time + 650 - performance.now()))
    this.last = { pageX, pageY, time: performance.now() }

    const [finger] = screen.fingers.land({ pageX, pageY })
    if (finger) {
      // While the app is busy, the system keeps the last move only.
      if (pull) finger.move(pull)
      await sleep(30)
      finger.lift()
      if (isField(finger.view)) screen.keyboard.focus(finger.view)
    }
    await this.settle()
  }

  /** What bears this name, as a label or as its text: the last one, which lies above others, if no other is asked for. */
  async find(name: string | RegExp, place = -1) {
    const isNamed = (text: unknown) =>
      typeof name === 'string' ? text === name : typeof text === 'string' && name.test(text)
    const isIt = (view: View) =>
      [view.props.accessibilityLabel, view.props['aria-label'], view.props.placeholder].some(isNamed) ||
      (view.kind === 'RCTText' && isNamed(textIn(view)))
    await this.until(`"${name}" is there`, () => this.inSight().some(isIt))
    return this.inSight().filter(isIt).at(place)!
  }

  /** While the app is busy, touches wait: then it gets them all at once. */
  async pressAtOnce(...names: (string | View)[]) {
    const { screen } = this.app
    const views: View[] = []
    for (const name of names) views.push(typeof name === 'string' ? await this.find(name) : name)
    const timestamp = performance.now()
    for (const view of views) {
      const { x, y, width, height } = screen.layout.placeOf(view)
      const one = { identifier: 0, timestamp, pageX: x + width / 2, pageY: y + height / 2, target: view.tag }
      screen.happen(view, 'topTouchStart', { ...one, touches: [one], changedTouches: [one] })
      screen.happen(view, 'topTouchEnd', { ...one, touches: [], changedTouches: [one] })
    }
    await this.settle()
  }

  async press(name: string | RegExp) {
    await this.touch(await this.find(name))
  }

  /** Presses a button beside its text. */
  async pressEdge(name: string) {
    const path = pathTo((await this.find(name)).tag, this.app.screen.views)
    await this.touch(
      path.findLast(({ props }) => props.onClick)!,
      'edge',
    )
  }

  /** Turns a wheel back by a swipe, as a screen reader's user does, and tells what he hears of it then. */
  async turnBack(name: string) {
    const { role, accessibilityRole, accessibilityActions: actions } = (await this.find(name)).props
    const turns =
      this.platform === 'ios' ? accessibilityRole === 'adjustable' && !actions : role === 'slider' && actions
    if (turns)
      this.app.screen.happen(await this.find(name), 'topAccessibilityAction', { actionName: 'decrement' })
    await this.settle()
    return (await this.find(name)).props.accessibilityValue
  }

  /** Pulls the knob of a slide to its end. */
  async slide(label: string) {
    await this.touch(await this.find(`右滑${label}`), 'middle', size.width)
  }

  /** Holds a machine's label before the camera. */
  async scan(label?: string | null) {
    const cameras = () => this.inSight().filter(({ kind }) => kind.includes('ExpoCamera'))
    await this.until('the camera is on', () => cameras().length > 0)
    this.app.screen.happen(cameras()[0]!, 'topBarcodeScanned', { data: `OV:D/${label}` })
    await this.settle()
  }

  /** Its owner drives on. Tells when he came to that place. */
  move(latitude: number) {
    const reading = at(latitude)
    this.app.move(reading)
    return reading.timestamp
  }

  /** The app goes into the background, as when the phone is locked, and comes back. */
  async lookAway() {
    for (const app_state of ['inactive', 'background', 'active'])
      this.app.tell('appStateDidChange', { app_state })
    await this.settle()
  }

  /** Presses a button of the system's own alert, in whose place iPhones get one of the app. */
  async answer(name: string) {
    if (this.platform === 'ios') return this.press(name)
    await this.until(`the system's alert offers "${name}"`, () => Boolean(this.owner.alert?.[name]))
    this.owner.alert![name]!()
    await this.settle()
  }

  /** Key by key, where the keyboard writes; "<" deletes. */
  async type(keys: string) {
    const { keyboard } = this.app.screen
    await this.until('a field has the focus', () => Boolean(keyboard.focused))
    await keyboard.type(keys)
    await this.settle()
  }

  async paste(text: string) {
    this.app.screen.keyboard.paste(text)
    await this.settle()
  }

  /** Types two keys into each field in sight, and tells which of them lose the focus, or a key, or double one. */
  async tryFields() {
    const { keyboard } = this.app.screen
    const faults: string[] = []
    const fields = this.inSight().filter(
      (view) => isField(view) && view.props.editable !== false && view.props.showSoftInputOnFocus !== false,
    )
    for (const field of fields) {
      keyboard.focus(field)
      await sleep(40)
      const name = String(field.props['aria-label'] ?? field.props.placeholder)
      try {
        await (isForNumbers(field) ? keyboard.type('12') : keyboard.compose('ab'))
      } catch (error) {
        faults.push(`${name}: ${(error as Error).message}`)
      }
      const { text } = keyboard.fieldOf(field)
      const fault =
        this.platform === 'ios'
          ? this.app.screen.fields.faultOf(field)
          : !isReadableMarked(field) && 'is dark when marked'
      if (fault) faults.push(`${name} ${fault}`)
      if (keyboard.focused?.tag !== field.tag) faults.push(`${name} loses the focus`)
      else if (/^[2b]$|aab$/i.test(text)) faults.push(`${name} makes "${text}" of two keys`)
    }
    await this.settle()
    return faults
  }

  /** Whether the keyboard is open. */
  isTyping() {
    return this.app.screen.keyboard.focused !== undefined
  }

  /** What stands in a field. */
  async read(name: string) {
    return this.app.screen.keyboard.fieldOf(await this.find(name)).text
  }

  async write(name: string, text: string) {
    await this.press(name)
    await this.type(text)
  }

  /** A page of the platform, which may open what links don't. */
  private async page() {
    const uri = '/v2/pages/toolbox/ad'
    const views = () => this.app.screen.views.flatMap(all).filter(({ kind }) => kind === 'RNCWebView')
    const find = () => views().find(({ props }) => JSON.stringify([props.newSource]).includes(uri))
    this.app.tell('url', { url: linkTo('/single-webview', { uri }) })
    await this.until('a page of the platform opens', () => find() !== undefined)
    return find()!
  }

  /** Opens a screen by its link or from a page, and tells whether it has got all that it asks for. */
  async open(route: string, params: object) {
    const page = isHandedOver(route) ? await this.page() : undefined
    this.pages.length = 0
    if (page) {
      const data = JSON.stringify({ type: 'replace', data: { ...params, routeType: 'NATIVE', uri: route } })
      const { uri: url } = page.props.newSource as { uri: string }
      this.app.screen.happen(page, 'topMessage', { data, url })
    } else this.app.tell('url', { url: linkTo(route, params) })
    await this.until(`${route} opens`, () => this.pages.includes(route))
    return this.settle()
  }

  /** Until nothing is on its way and the screen stands still. */
  async settle() {
    let [still, last] = [0, 0]
    // Counted in turns, which are as long for the app on a busy machine.
    for (let turn = 0; turn < 1000 && still < 5; turn++) {
      await sleep(20)
      const { changes } = this.app.screen
      still = this.calls || changes !== last ? 0 : still + 1
      last = changes
    }
    return still === 5
  }
}
