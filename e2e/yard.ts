// What a journey meets in a yard: a hurried thumb and a weak network.
import type { Page } from '@playwright/test'

/** The second half of a double click, which only the browser's own count tells from a click of its own. */
export async function clickAgain(page: Page, x: number, y: number) {
  await page.mouse.move(x, y)
  // Sent in one go: a busy machine would else hold the button down for long.
  await Promise.all([page.mouse.down({ clickCount: 2 }), page.mouse.up({ clickCount: 2 })])
}

/** Two taps of a finger, sent in one go: on a busy machine they would else be far apart. */
export async function doubleTap(page: Page, x: number, y: number) {
  const finger = await page.context().newCDPSession(page)
  const press = () => finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] })
  const lift = () => finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await Promise.all([press(), lift(), press(), lift()])
}

type Point = { x: number; y: number }

/** A finger that goes along these points. A "touchCancel" at their end tells that the phone itself takes the swipe. */
export async function swipe(page: Page, way: Point[], end: 'touchEnd' | 'touchCancel' = 'touchEnd') {
  const finger = await page.context().newCDPSession(page)
  for (const [step, point] of way.entries()) {
    const type = step ? 'touchMove' : 'touchStart'
    await finger.send('Input.dispatchTouchEvent', { type, touchPoints: [point] })
    await page.waitForTimeout(16)
  }
  await finger.send('Input.dispatchTouchEvent', { type: end, touchPoints: [] })
}

type Thumb = {
  /** Each answer takes its own time, so that later calls may be answered first. */
  isNetworkWeak?: boolean
  pressAgain(x: number, y: number): Promise<void>
  tellTwice(line: string): Promise<void>
}

/** Presses again whatever sends something. The page gets it as a text, so it can use nothing from outside. */
function installThumb() {
  if (window !== window.top) return
  const { isNetworkWeak, pressAgain, tellTwice } = window as unknown as Thumb
  const wait = (ms: number) => new Promise((done) => setTimeout(done, ms))
  const buttonAt = (x: number, y: number) =>
    document.elementFromPoint(x, y)?.closest('button, [role], [tabindex]') ?? undefined

  type Press = { x: number; y: number; at: number; button?: Element }
  let press: Press | undefined
  const notePress = ({ clientX: x, clientY: y, timeStamp: at }: PointerEvent) =>
    (press = { x, y, at, button: buttonAt(x, y) })
  document.addEventListener('pointerdown', notePress, true)
  /** Whether the button stays until the answer has come, and until it would take a second press. */
  async function stays({ x, y, at, button }: Press, answer: Promise<unknown>) {
    let isAnswered = false
    const end = () => (isAnswered = true)
    answer.then(end, end)
    while (button && buttonAt(x, y) === button) {
      if (isAnswered && performance.now() > at + 550) return true
      await wait(30)
    }
    return false
  }

  /** Calls that wait for what the second press brings. */
  const held = new Set<string>()
  const times = new Map<string, number>()
  const delayOf = (line: string) => {
    const time = (times.get(line) ?? 0) + 1
    times.set(line, time)
    return (
      ([...`${line}${time}`].reduce((lot, letter) => (lot * 31 + letter.charCodeAt(0)) % 9973, 7) % 10) * 130
    )
  }
  const send = window.fetch.bind(window)
  window.fetch = async (input, init) => {
    const { pathname } = new URL(input instanceof Request ? input.url : input, location.href)
    if (!pathname.includes('/api/')) return send(input, init)
    const line = `${init?.method ?? 'GET'} ${pathname}`
    if (held.has(line)) void tellTwice(`${line} by "${press?.button?.textContent}"`)
    const cause = press && performance.now() - press.at < 1000 ? press : undefined
    const answer = (async () => {
      if (isNetworkWeak) await wait(delayOf(line))
      return send(input, cause ? { ...init, headers: { ...init?.headers, 'x-tell-changes': 'yes' } } : init)
    })()
    const canPress = cause && stays(cause, answer)
    const reply = await answer
    if (cause && reply.headers.has('x-changed') && (await canPress) && press === cause) {
      held.add(line)
      await pressAgain(cause.x, cause.y)
      press = undefined // it is pressed again for one call only
      await wait(200)
      held.delete(line)
    }
    return reply
  }
}

/** Presses again whatever sends something, before the answer comes, and notes what was sent twice. */
export async function hurry(page: Page, twice: string[]) {
  await page.exposeFunction('pressAgain', (x: number, y: number) =>
    clickAgain(page, x, y).catch(() => undefined),
  )
  await page.exposeFunction('tellTwice', (line: string) => void twice.push(line))
  if (process.env.WEAK_NETWORK) await page.addInitScript('window.isNetworkWeak = true')
  await page.addInitScript(installThumb)
}
