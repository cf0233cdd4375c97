// What journeys do again and again: log in, follow links, choose files, call the gateway.
import {
  expect,
  test as baseTest,
  type FileChooser,
  type Locator,
  type Page,
  type Route,
} from '@playwright/test'
import { randomUUID } from 'node:crypto'
import { Apis } from '@/services/apis'
import { encoder } from '@/services/encoder'
import { isHandedOver } from '@/services/linkRules'
import type { Endpoint } from '@/services/request/endpoint'
import { sign } from '@/services/request/signature'
import settings from '../settings/deployment.json'
import { playPhone } from './browsers'
import { clickAgain, hurry } from './yard'

/** One phone for each kind of user; the gateway's start prints them too. */
const phones = {
  manager: '13800000001',
  sales: '13800000002',
  warehouse: '13800000003',
  repairer: '13800000004',
  driver: '13800000005',
  carrier: '13800000006',
  excavator: '13800000007',
  merchant: '13800000008',
  newMerchant: '13800000009',
  closedMerchant: '13800000010',
}

export type Kind = keyof typeof phones
/** A kind of user, or any other phone, which becomes a merchant who has still to settle in. */
export type Who = Kind | `1${string}`
export const phoneOf = (who: Who) => new Map<string, string>(Object.entries(phones)).get(who) ?? who
export const SMS_CODE = '246810'

type Journey = {
  /** Every journey begins with the gateway's first records, whatever others did before, and sends nothing twice. */
  sentTwice: string[]
  /** Another person's phone, at his first screen. */
  takePhone: (who: Who) => Promise<Page>
}

export const test = baseTest.extend<Journey>({
  sentTwice: [
    async ({ baseURL }, run) => {
      await fetch(`${baseURL}/reset`, { method: 'POST' })
      const sentTwice: string[] = []
      await run(sentTwice)
      expect(sentTwice, 'sent twice').toEqual([])
    },
    { auto: true },
  ],
  // Chromium loses calls under way when the last route is removed: this one matches nothing and stays to the end.
  page: async ({ page, sentTwice }, run) => {
    const route = page.route.bind(page)
    let isHeld: Promise<unknown> | undefined
    page.route = async (...given) => {
      isHeld ??= page.context().route(/^never:/, (call) => call.continue())
      await isHeld
      return route(...given)
    }
    await playPhone(page)
    await hurry(page, sentTwice)
    await run(page)
    await page.unrouteAll({ behavior: 'ignoreErrors' }) // the journey's end cuts some calls off
  },
  takePhone: ({ browser, sentTwice }, run) =>
    run(async (who) => {
      const page = await (await browser.newContext()).newPage()
      await playPhone(page)
      await hurry(page, sentTwice)
      await login(page, who)
      return page
    }),
})

/** Calls an endpoint as the app does, to prepare or to check what a journey needs. */
export async function call<Reply>(endpoint: Endpoint<Reply>, data: object = {}, token = ''): Promise<Reply> {
  const method = endpoint.method.toUpperCase()
  const hasBody = method === 'POST' || method === 'PUT'
  const query = hasBody
    ? ''
    : new URLSearchParams(Object.entries(data).map(([name, value]) => [name, `${value}`]))
  const body = hasBody ? JSON.stringify(data) : ''
  const address = new URL(`${process.env.APP_URL}/dev/api${endpoint.url}?${query}`)
  const timestamp = String(Date.now())
  const nonce = randomUUID()
  const salt = settings.environments.dev.SALT
  const signed = { salt, method, path: address.pathname, query: `${query}`, body, timestamp, nonce }
  const response = await fetch(address, {
    method,
    body: hasBody ? body : undefined,
    headers: {
      'Content-Type': 'application/json',
      'x-timestamp': timestamp,
      'x-nonce': nonce,
      'x-sign': sign(signed),
      ...(token && { Authorization: `Bearer ${token}` }),
    },
  })
  const reply = (await response.json()) as { success: boolean; data: Reply; desc: string }
  if (!reply.success) throw new Error(`${method} ${endpoint.url}: ${reply.desc}`)
  return reply.data
}

export async function tokenOf(who: Who) {
  const reply = await call(Apis.user.loginByCode, {
    phone: phoneOf(who),
    captcha: SMS_CODE,
    identity: 'MERCHANT',
  })
  return reply?.access_token ?? ''
}

/** What the app keeps of a user who logged in earlier. */
export function storedLogin(token: string): Record<string, string> {
  const values = {
    TOKEN_KEY: token,
    TOKEN_TYPE_KEY: 'Bearer',
    HAS_READ_AND_AUTHORIZE_KEY: true,
    'store:firstLaunched': true,
  }
  return Object.fromEntries(Object.entries(values).map(([key, value]) => [key, JSON.stringify({ value })]))
}

/** Opens the app as a user who logged in earlier, at his first screen. */
export async function login(page: Page, who: Who) {
  const token = await tokenOf(who)
  // Any address of the app's origin will do to fill its storage before the app runs.
  await page.goto('/nothing.txt')
  await page.evaluate((stored) => {
    localStorage.removeItem('USER_INFO_KEY') // of whoever was logged in before
    Object.assign(localStorage, stored)
  }, storedLogin(token))
  await page.goto('/')
  return token
}

/** The app's own link to a screen, with any params that can be written as JSON. */
export const linkTo = (route: string, params: object = {}) =>
  `ovplinth://app${route}?data=${encoder.encode(JSON.stringify(params))}`

/** Starts the app by a link. */
export const openLink = (page: Page, route: string, params?: object) =>
  page.goto(`/?link=${encodeURIComponent(linkTo(route, params))}`)

/** Hands a link to the app that runs already. */
export const followLink = (page: Page, route: string, params?: object) =>
  page.evaluate((detail) => window.dispatchEvent(new CustomEvent('link', { detail })), linkTo(route, params))

/** Opens a screen that no link may open: by a web page of the platform, which it replaces. */
export async function openFromPage(page: Page, route: string, params?: object) {
  const uri = '/v2/pages/toolbox/ad'
  await page.getByRole('tab', { includeHidden: true }).first().waitFor({ state: 'attached' }) // the home hears links
  await followLink(page, '/single-webview', { uri })
  const find = () => page.frames().findLast((frame) => frame.url().includes(uri))
  await expect.poll(find, { intervals: [20] }).toBeDefined()
  const message = JSON.stringify({ type: 'replace', data: { ...params, routeType: 'NATIVE', uri: route } })
  const frame = find()!
  await frame.evaluate((text) => window.parent.postMessage(text, '*'), message)
  // Until it has gone, a link to the same page opens no other.
  await expect.poll(() => frame.isDetached(), { intervals: [20] }).toBe(true)
  // What is tapped at once counts as the second half of a tap in that page.
  await pause(page)
}

export const openScreen = (page: Page, route: string, params?: object) =>
  (isHandedOver(route) ? openFromPage : followLink)(page, route, params)

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })

/** What a field shows, without the blanks and commas by which the app parts digits, nor its capitals. */
const plain = (text: string) => text.replace(/[\s,]/g, '').toLowerCase()

/** What leads to the ends of a text, which Macs do by other keys. */
export const [TO_START, TO_END] =
  process.platform === 'darwin' ? ['Meta+ArrowUp', 'Meta+ArrowDown'] : ['Control+Home', 'Control+End']

/** Writes into a field as people do: taps it, deletes what stands there and presses key by key. */
export async function write(field: Locator, text: string, shown = text) {
  const { keyboard } = field.page()
  // An amount or a count selects what it holds by itself once it gets the focus.
  const selectsItself = await field.evaluate(
    (box) => (box as HTMLElement).inputMode === 'decimal' && box !== document.activeElement,
  )
  await field.tap()
  await expect(field).toBeFocused()
  await field.page().waitForTimeout(60) // no thumb is quicker at its first key
  if (await field.inputValue()) {
    if (!selectsItself) await keyboard.press('ControlOrMeta+A')
    if (!selectsItself || !text) await keyboard.press('Backspace')
  }
  await keyboard.type(text.slice(0, -1))
  // Only the last key may move the focus on, as the end of a code does.
  await expect(field).toBeFocused()
  await keyboard.type(text.slice(-1))
  await expect(async () => {
    if (await field.isVisible()) expect(plain(await field.inputValue({ timeout: 1000 }))).toBe(plain(shown))
  }).toPass()
}

/** What a keyboard shows while it composes; `page.keyboard.insertText` ends it with the finished text. */
export async function compose(page: Page, text: string) {
  const keyboard = await page.context().newCDPSession(page)
  const end = text.length
  await keyboard.send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end })
}

/** Launches an order's entry, up to the form that follows once its machines are there and chosen. */
export async function launchEntry(page: Page, id: string) {
  await openLink(page, '/order/sign-order-detail', { id })
  await button(page, '发起进场').click()
  await expect(page.getByText('进场设备', { exact: true })).toBeVisible()
  await button(page, '下一步').click()
}

/** The platform's page that the app shows last. */
export const webPage = (page: Page) => page.frameLocator('iframe').last()

/** Shows one family of the parts that screens are made of: the business's, or the kit's at "/showcase/kit". */
export async function openShowcase(page: Page, family: string, route = '/showcase') {
  await openLink(page, route)
  await button(page, family).first().click()
}

/** Holds a code before the camera. */
export const scan = (page: Page, code: string) =>
  page.evaluate((detail) => window.dispatchEvent(new CustomEvent('scan', { detail })), code)

type Files = Parameters<FileChooser['setFiles']>[0]

/** An action takes no press for half a second after it was done. */
export const pause = (page: Page) => page.waitForTimeout(700)

/** Leaves a screen on which something was sent: it lets go a moment after the outcome shows. */
export async function leaveSent(page: Page) {
  await expect(page.getByTestId('loading')).toBeHidden()
  await page.goBack()
}

/** Two taps of a hurried thumb, with a moment between them that a button takes for two presses. */
export async function tapTwice(page: Page, name: string) {
  const { x, y, width, height } = (await button(page, name).last().boundingBox())!
  const [across, down] = [x + width / 2, y + height / 2]
  await page.mouse.click(across, down)
  await page.waitForTimeout(350)
  await clickAgain(page, across, down)
}

/** Chooses the row that stands so far down on the wheel of a field's sheet. */
export async function turnWheel(page: Page, field: string, row = 1) {
  await page.getByRole('button', { name: new RegExp(`^${field}：`) }).click()
  const wheel = page.getByRole('slider').last()
  for (let turned = 0; turned < row; turned++) await wheel.press('ArrowDown')
  await button(page, '确定').click()
  await expect(wheel).toBeHidden()
}

/** Turns the open wheels to the next or the previous day, across the end of a month or year too. */
export async function turnDay(page: Page, way: 'ArrowDown' | 'ArrowUp' = 'ArrowDown') {
  for (const index of [2, 1, 0]) {
    const wheel = page.getByRole('slider').nth(index)
    const before = await wheel.getAttribute('aria-valuetext')
    await wheel.press(way)
    if ((await wheel.getAttribute('aria-valuetext')) !== before) return
  }
}

/** Pulls the knob of a slide to its end. */
export async function slide(page: Page, label: string) {
  const knob = page.getByLabel(`右滑${label}`, { exact: true })
  await expect(knob).toBeVisible()
  const { x, y, width, height } = (await knob.boundingBox())!
  await page.mouse.move(x + width / 2, y + height / 2)
  await page.mouse.down()
  await page.mouse.move(x + width * 4, y + height / 2, { steps: 4 })
  await page.mouse.up()
}

type Address = Pick<Endpoint, 'url'>

/** What the gateway answers when it refuses. */
export const refusal = (desc: string) => ({ json: { code: 400, success: false, data: null, desc } })

/** Counts what is sent to an endpoint, which answers slowly, and refuses the first call when there is a reason. */
export async function watch(page: Page, { url }: Address, reason?: string) {
  const sent = { count: 0 }
  await page.route(`**${url}`, async (route) => {
    sent.count++
    await page.waitForTimeout(600)
    return sent.count > 1 || !reason ? route.fallback() : route.fulfill(refusal(reason))
  })
  return sent
}

/** Settles the next call to an endpoint, whatever it asks. */
const meetNext = (page: Page, { url }: Address, meet: (route: Route) => Promise<void>) =>
  page.route(new RegExp(`${url}(\\?|$)`), meet, { times: 1 })

/** The next call to an endpoint is refused. */
export const refuse = (page: Page, endpoint: Address, reason: string) =>
  meetNext(page, endpoint, (route) => route.fulfill(refusal(reason)))

/** The next call to an endpoint gets lost on its way. */
export const loseCall = (page: Page, endpoint: Address) => meetNext(page, endpoint, (route) => route.abort())

/** The next call to an endpoint does its work, but its answer gets lost on its way. */
export const loseAnswer = (page: Page, endpoint: Address) =>
  meetNext(page, endpoint, (route) => route.fetch().then(() => route.abort()))

/** Keeps the replies from an address back until the function that it hands back is called. */
export async function holdBack(
  page: Page,
  address: string | RegExp,
  reply = (route: Route) => route.continue(),
) {
  let release = () => {}
  const isReleased = new Promise<void>((resolve) => (release = resolve))
  await page.route(address, (route) => isReleased.then(() => reply(route)))
  return release
}

/** Presses until what the button opens is in sight: a button ignores a second press for a moment. */
export const pressFor = (trigger: Locator, opened: Locator) =>
  expect(async () => {
    if (await opened.isVisible()) return
    await trigger.click({ timeout: 3000 }) // the last press may have worked late and removed the button
    await expect(opened).toBeVisible({ timeout: 1500 })
  }).toPass()

/** Chooses files once the app has asked where to take them from. */
export async function chooseFiles(page: Page, trigger: Locator, source: string, files: Files) {
  const choice = page.getByText(source, { exact: true })
  await pressFor(trigger, choice)
  const choosing = page.waitForEvent('filechooser')
  await choice.click()
  await (await choosing).setFiles(files)
}

/** A picture of a single point. */
export const photo = {
  name: 'site.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
}

type Touch = 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel'

/** A finger that is quicker than the page draws. It begins at the first place, each step tells how far from there it is. */
export const touchQuickly = (
  page: Page,
  from: { x: number; y: number },
  ...steps: [Touch, number, number][]
) =>
  page.evaluate(
    ({ from, steps }) => {
      const target = document.elementFromPoint(from.x, from.y)!
      for (const [type, right, down] of steps) {
        const [clientX, clientY] = [from.x + right, from.y + down]
        const place = { clientX, clientY, pageX: clientX, pageY: clientY }
        const touch = new Touch({ identifier: 1, target, ...place })
        const touches = type === 'touchstart' || type === 'touchmove' ? [touch] : []
        const event = {
          touches,
          targetTouches: touches,
          changedTouches: [touch],
          bubbles: true,
          cancelable: true,
        }
        target.dispatchEvent(new TouchEvent(type, event))
      }
    },
    { from, steps },
  )
