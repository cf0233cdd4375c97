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
    await expect.poll(() => phone.pages, { message: `${platform} starts` }).not.toEqual([])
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

  /** What has gone wrong since the last look. */
  faults() {
    const text = this.text()
    const isOdd = /页面出错了|undefined|\bNaN|Invalid Date|\[object/.test(text)
    return [...new Set([...this.failures.splice(0), ...(isOdd ? [text] : [])])]
  }

  /** Presses each tab in sight, and those that come with it. The last first: above them others may swap all. */
  async pressTabs(seen = new Set<string>()) {
    const tabs = () => this.inSight().filter(({ props }) => (props.role ?? props.accessibilityRole) === 'tab')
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
    await expect
      .poll(() => this.inSight().some(isIt) || [this.text(), ...this.failures].join('\n'), {
        message: `"${name}" is there`,
      })
      .toBe(true)
    return this.inSight().findLast(isIt)!
  }

  async press(name: string) {
    await this.touch(await this.find(name))
  }

  /** Key by key, where the keyboard writes; "<" deletes. */
  async type(keys: string) {
    const { keyboard } = this.app.screen
    await expect.poll(() => keyboard.focused, { message: 'a field has the focus' }).toBeDefined()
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
    await expect.poll(() => this.pages, { message: `${route} opens`, intervals: [20] }).toContain(route)
    return this.settle()
  }

  /** Until nothing is on its way and the screen stands still. */
  async settle() {
    const isStill = () => !this.calls && performance.now() - this.app.screen.changed > 100
    for (let count = 0; count < 1000; count++) {
      await sleep(20)
      if (isStill()) return true
    }
    return false
  }
}
