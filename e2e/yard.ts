// What a journey meets in a yard: a hurried thumb and a weak network.
import type { Locator, Page } from '@playwright/test'

type Thumb = {
  /** Each answer takes its own time, so that later calls may be answered first. */
  isNetworkWeak?: boolean
  pressAgain(x: number, y: number): Promise<void>
  tellTwice(line: string): Promise<void>
  /** Whether no view has heard of the last click. */
  isPassedOver(): boolean
}

/** The page's first script; it is handed over as a text, so it can use nothing from outside. */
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
  /** Whether it can be pressed from now until the answer has come, and longer than buttons pass over a second press. */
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

  let [last, heard]: Event[] = []
  window.addEventListener('click', (click) => void (last = click.detail === 1 ? click : last), true)
  document.addEventListener('click', (click) => void (heard = click.detail === 1 ? click : heard), true)
  ;(window as unknown as Thumb).isPassedOver = () => last !== heard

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
      return send(input, { ...init, headers: { ...init?.headers, 'x-tell-changes': 'yes' } })
    })()
    const canPress = cause && stays(cause, answer)
    const reply = await answer
    if (cause && reply.headers.has('x-changed') && (await canPress) && press === cause) {
      held.add(line)
      await pressAgain(cause.x, cause.y)
      press = undefined // one answer to it is enough
      await wait(200)
      held.delete(line)
    }
    return reply
  }
}

/** Who aims at what he sees, and meets a screen that has just come, presses once more. */
function pressAsSeen(page: Page) {
  const hand = Object.getPrototypeOf(page.locator('html')) as Pick<Locator, 'click' | 'dblclick' | 'tap'> & {
    isPatient?: boolean
  }
  if (hand.isPatient) return
  hand.isPatient = true
  const isPassedOver = () => (window as unknown as Partial<Thumb>).isPassedOver?.()
  for (const name of ['click', 'dblclick', 'tap'] as const) {
    const press = hand[name]
    hand[name] = async function (this: Locator, options) {
      await press.call(this, options)
      const its = this.page()
      if (!(await its.evaluate(isPassedOver).catch(() => false))) return // it may have led to another page
      await its.waitForTimeout(500)
      await press.call(this, options)
    }
  }
}

/** Presses again whatever sends something, before the answer comes, and notes what was sent twice. */
export async function hurry(page: Page, twice: string[]) {
  await page.exposeFunction('pressAgain', (x: number, y: number) =>
    page.mouse.click(x, y).catch(() => undefined),
  )
  pressAsSeen(page)
  await page.exposeFunction('tellTwice', (line: string) => void twice.push(line))
  if (process.env.WEAK_NETWORK) await page.addInitScript('window.isNetworkWeak = true')
  await page.addInitScript(installThumb)
}
