// What a journey meets in a yard: a hurried thumb and a weak network.
import type { Locator, Page } from '@playwright/test'

type Thumb = {
  /** Each answer takes its own time, so that later calls may be answered first. */
  isNetworkWeak?: boolean
  pressAgain(x: number, y: number): Promise<void>
  tellTwice(line: string): Promise<void>
  /** Waits until a hand can have seen what it is about to press. */
  see(find: () => Element | null): Promise<void>
}

/** What a hand sees. A page's first scripts are handed over as texts, so they can use nothing from outside. */
function installEyes() {
  if (window !== window.top || 'see' in window) return
  // When it was that something else came under the finger: a screen, a sheet, a tab, a row.
  const arrivals = new WeakMap<Node, number>()
  let lastTurn = 0
  const layers = '[data-testid="backdrop"], [data-testid="suggestions"]'
  const isLayer = (node: Node) => node instanceof Element && !!node.querySelector(layers)
  const note = ({ type, target, attributeName, addedNodes, removedNodes }: MutationRecord) => {
    const now = performance.now()
    if (attributeName === 'aria-selected') lastTurn = now
    else
      for (const node of [target, ...addedNodes].slice(type === 'attributes' ? 0 : 1)) arrivals.set(node, now)
    if ([...removedNodes].some(isLayer)) lastTurn = now
  }
  new MutationObserver((changes) => changes.forEach(note)).observe(document, {
    subtree: true,
    childList: true,
    attributeFilter: ['inert', 'aria-hidden', 'aria-selected'],
  })
  let pressed: { button?: Element | null; at: number } | undefined
  const notePress = ({ target, timeStamp: at }: PointerEvent) =>
    (pressed = { button: (target as Element).closest('button, [role], [tabindex]'), at })
  document.addEventListener('pointerdown', notePress, true)
  const ageOf = (target: Node) => {
    // A button takes no second press at once.
    let arrival = Math.max(lastTurn, pressed?.button?.contains(target) ? pressed.at : 0)
    for (let node: Node | null = target; node; node = node.parentNode)
      arrival = Math.max(arrival, arrivals.get(node) ?? 0)
    return performance.now() - arrival
  }
  /** Nothing lies over it; what has still to be scrolled to is uncovered there. */
  const isFree = (target: Element) => {
    const { x, y, width, height } = target.getBoundingClientRect()
    const [top] = document.elementsFromPoint(x + width / 2, y + height / 2)
    return !top || top.contains(target) || target.contains(top)
  }
  const reaction = 300
  const see = async (find: () => Element | null) => {
    const since = performance.now()
    for (let target = find(); performance.now() - since < 5000; target = find()) {
      if (!target || (isFree(target) && ageOf(target) >= reaction)) return
      await new Promise((done) => setTimeout(done, 20))
    }
  }
  Object.assign(window, { see })
}

/** Presses again whatever sends something. */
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
      return send(input, { ...init, headers: { ...init?.headers, 'x-tell-changes': 'yes' } })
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

/** Waits until what stands at a spot can have been seen there. */
export const waitToSee = (page: Page, spot: { x: number; y: number }) =>
  page.evaluate(({ x, y }) => (window as unknown as Thumb).see(() => document.elementFromPoint(x, y)), spot)

/** A hand sees what it presses: it waits for what has just come, and for nothing else. */
function pressAsSeen(page: Page) {
  const hand = Object.getPrototypeOf(page.locator('html')) as Pick<Locator, 'click' | 'dblclick' | 'tap'> & {
    isPatient?: boolean
  }
  if (hand.isPatient) return
  hand.isPatient = true
  for (const name of ['click', 'dblclick', 'tap'] as const) {
    const press = hand[name]
    hand[name] = async function (this: Locator, options) {
      // The frames of the platform's web pages have no eyes.
      const see = (target: Element) => (window as unknown as Partial<Thumb>).see?.(() => target)
      await this.evaluate(see, undefined, { timeout: options?.timeout })
      await press.call(this, options)
    }
  }
}

/** A hand that pulls something waits until it has seen that thing, too. */
function pullAsSeen(page: Page) {
  const { mouse } = page
  const [move, down] = [mouse.move.bind(mouse), mouse.down.bind(mouse)]
  let spot = { x: 0, y: 0 }
  mouse.move = (x, y, options) => {
    spot = { x, y }
    return move(x, y, options)
  }
  mouse.down = (options) => waitToSee(page, spot).then(() => down(options))
}

/** Presses again whatever sends something, before the answer comes, and notes what was sent twice. */
export async function hurry(page: Page, twice: string[]) {
  await page.exposeFunction('pressAgain', (x: number, y: number) =>
    page.mouse.click(x, y).catch(() => undefined),
  )
  pressAsSeen(page)
  pullAsSeen(page)
  await page.exposeFunction('tellTwice', (line: string) => void twice.push(line))
  if (process.env.WEAK_NETWORK) await page.addInitScript('window.isNetworkWeak = true')
  await page.context().addInitScript(installEyes) // also for other tabs of the same browser
  await page.addInitScript(installThumb)
}
