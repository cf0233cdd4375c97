// A phone in somebody's hand: what he sees, presses and types.
import { expect } from '@playwright/test'
import { setTimeout as sleep } from 'node:timers/promises'
import { deploymentOn } from '../../gateway/deployment'
import { linkTo, storedLogin, tokenOf, type Who } from '../app'
import type { Platform } from './native'
import type { View } from './Screen'
import { startApp } from './startApp'

const isScreen = ({ kind }: View) => /^RNS(Modal)?Screen$/.test(kind)

const isHidden = ({ props }: View) =>
  props.importantForAccessibility === 'no-hide-descendants' ||
  props.accessibilityElementsHidden === true ||
  props.display === 'none' ||
  props.activityState === 0

/** On iPhones those at the bottom of a home are buttons, which show their names large. */
const isTab = ({ props }: View) =>
  (props.role ?? props.accessibilityRole) === 'tab' || props.accessibilityShowsLargeContentViewer === true

/** A view with all that it holds, as far as it can be seen. */
const within = (view: View): View[] => (isHidden(view) ? [] : [view, ...view.children.flatMap(within)])

const textIn = ({ kind, props, children }: View): string =>
  kind === 'RCTRawText' ? String(props.text) : children.map(textIn).join('')

export class Phone {
  /** What nobody in the app has caught. */
  private readonly failures: string[] = []
  private readonly pages: string[] = []
  private calls = 0
  private touches = 0
  private readonly app: ReturnType<typeof startApp>

  constructor(
    readonly platform: Platform,
    kept: Record<string, string> = {},
  ) {
    this.app = startApp({
      platform,
      kept: new Map(Object.entries(kept)),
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
        return fetch(url, options).finally(() => setTimeout(() => this.calls--))
      },
      report: (fault) => void this.failures.push(fault),
    })
  }

  /** The phone of somebody who logged in earlier, at his first screen. */
  static async of(who: Who, platform: Platform) {
    const phone = new Phone(platform, storedLogin(await tokenOf(who)))
    await phone.until(`the first screen of ${who} is there`, () => phone.text() !== '')
    await phone.settle()
    return phone
  }

  stop() {
    this.app.stop()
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

  /** What has gone wrong since the last look. */
  faults() {
    const text = this.text()
    const isOdd = /页面出错了|undefined|\bNaN|Invalid Date|\[object/.test(text)
    return [...new Set([...this.failures.splice(0), ...(isOdd ? [text] : [])])]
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

  /** A short touch; what takes presses there hears of it. */
  async touch(view: View) {
    // Not where the last one was: that would be a double tap.
    const place = { pageX: 40 * (this.touches++ % 9), pageY: 400 }
    const touch = { identifier: 0, target: view.tag, timestamp: performance.now(), ...place }
    this.app.screen.happen(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] })
    await sleep(30)
    this.app.screen.happen(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] })
    await this.settle()
  }

  /** What bears this name, as a label or as its text: the last one, which lies above others. */
  async find(name: string) {
    const isIt = (view: View) =>
      [view.props.accessibilityLabel, view.props.placeholder].includes(name) ||
      (view.kind === 'RCTText' && textIn(view) === name)
    await this.until(`"${name}" is there`, () => this.inSight().some(isIt))
    return this.inSight().findLast(isIt)!
  }

  async press(name: string) {
    await this.touch(await this.find(name))
  }

  /** Key by key, where the keyboard writes; "<" deletes. */
  async type(keys: string) {
    const { keyboard } = this.app.screen
    await this.until('a field has the focus', () => Boolean(keyboard.focused))
    await keyboard.type(keys)
    await this.settle()
  }

  /** What stands in a field. */
  async read(name: string) {
    return this.app.screen.keyboard.fieldOf(await this.find(name)).text
  }

  async write(name: string, text: string) {
    await this.press(name)
    await this.type(text)
  }

  /** Opens a screen by its link, and tells whether it has got all that it asks for. */
  async open(route: string, params: object) {
    this.pages.length = 0
    this.app.tell('url', { url: linkTo(route, params) })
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
