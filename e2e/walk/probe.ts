// What runs inside the page for journeys that look at everything: it hears of calls and pages, spoils replies and finds
// what can be pressed.

/** What a gateway says only to a call that the app should not have made. */
export const wrongCall = /没有这个接口|缺少参数|本地网关出错/

export type Call = {
  line: string
  /** Whether it has changed records. */
  changed: boolean
  /** After which tap of two it was sent. */
  tap: number
  code?: number
  desc?: string
}

/** Something that answers presses. */
export type Control = {
  index: number
  role: string
  name: string
  /** A mark of the element's structure, which the rows of one list share. */
  make: string
  /** Chosen already, as a tab or one of several options: another press need not do anything. */
  isChosen: boolean
  /** A field of a form that still wants an answer. */
  isOpen: boolean
  /** In the bar at the bottom of the home. */
  inBar: boolean
  /** What can be written into, what it holds and expects. */
  input?: { value: string; hint: string; mode: string; most: number; isLong: boolean }
}

/** What stands in an input just now. */
export type Written = { value: string; hasFocus: boolean }

export type Place = {
  route: string
  /** What the open dialogs are called, the top one last. */
  dialogs: string[]
}

export type Sight = Place & {
  /** The bar's title. */
  title: string
  controls: Control[]
  /** Whether a web page is shown, which has its own way back. */
  isWeb: boolean
  /** Words that only a fault in the code can have written, with what stands around them. */
  oddWords: string[]
  crashed: boolean
  /** A toast, and what a form says is missing. */
  complaints: string[]
}

/**
 * Members missing or null and lists with empty places, texts in place of numbers, or refusals; then refusals alone, and
 * calls that never arrive where they would have written something.
 */
export type Spoiling = 'holes' | 'texts' | 'refusals' | 'busy' | 'lost'

export type Probe = {
  /** How replies are spoilt, for as long as this is set. */
  spoiling?: Spoiling
  look(): Sight
  /** Brings a control into sight and tells where to press it, or what lies over it. */
  aim(index: number): { x: number; y: number; cover?: string } | undefined
  /** What can be pressed but lies, however the screen is scrolled, under bars of this height at its top and bottom. */
  underBars(height: number): string[]
  /** What stands in an input that was looked at; nothing once it has gone. */
  read(index: number): Written | undefined
  /** What was written and chosen on all screens that are open. */
  contents(): string[]
  /** Whether any call since the last start has sent this text. */
  hasSent(text: string): boolean
  /** The screen and dialogs in sight; calls from now on count as sent after this tap. */
  place(taps: number): Place
  /** Milliseconds between the last two presses, as the page has felt them. */
  gap(): number
  /** The screen and dialogs once a press has opened or closed some; undefined when none did in that time. */
  opened(from: Place, within: number): Promise<Place | undefined>
  /** From here on `report` counts. */
  start(): void
  /** The calls since the start, whether anything else has come of the press, and what notes have said meanwhile. */
  report(): { calls: Call[]; changed: boolean; said: string[] }
  /** Until nothing is on its way and the screen stands still. */
  settle(): Promise<'calm' | 'busy'>
}

/** The page's first script; it is handed over as a text, so it can use nothing from outside. */
export function installProbe() {
  if (window !== window.top) return
  const pages: string[] = []
  let calls: Call[] = []
  let sent = ''
  let taps = 1
  let deeds = 0
  const deed = () => void deeds++
  let [last, gap] = [0, 0]
  const notePress = ({ timeStamp }: PointerEvent) => void ([last, gap] = [timeStamp, timeStamp - last])
  window.addEventListener('pointerdown', notePress, true)
  Object.assign(window, {
    devicePrograms: {
      analyticsSdk: { initSDK: async () => undefined, onPageStart: (page: string) => void pages.push(page) },
      links: { canOpen: () => true, open: deed },
    },
  })
  window.open = () => {
    deed()
    return null
  }
  // The browser's error page for a foreign address has no clipboard.
  if (isSecureContext) {
    navigator.clipboard.writeText = async () => deed()
    // The walks' browser has no camera: to ask for it once more is all that comes of a press.
    const askForCamera = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices)
    navigator.mediaDevices.getUserMedia = (wishes) => {
      deed()
      return askForCamera(wishes)
    }
  }
  HTMLAnchorElement.prototype.click = deed // a download

  // Drawn from the text, so that the same member is always spoilt in the same way.
  const lotOf = (text: string) =>
    [...text].reduce((lot, letter) => (lot * 31 + letter.charCodeAt(0)) % 9973, 7) % 10
  const spoil = (value: unknown, path: string): unknown => {
    const withHoles = probe.spoiling === 'holes'
    if (Array.isArray(value)) {
      const rows = value.map((row, index) => spoil(row, path + index))
      return withHoles ? [...rows.slice(0, 2), null, ...rows.slice(2)] : rows
    }
    if (value && typeof value === 'object') {
      const members = Object.entries(value).flatMap(([name, member]): [string, unknown][] => {
        const lot = withHoles ? lotOf(`${path}.${name}`) : 9
        if (lot < 3) return []
        return [[name, lot < 6 ? null : spoil(member, `${path}.${name}`)]]
      })
      return Object.fromEntries(members)
    }
    return typeof value === 'number' && probe.spoiling === 'texts' ? String(value) : value
  }

  const wait = (ms: number) => new Promise((done) => setTimeout(done, ms))
  let pending = 0
  const send = window.fetch.bind(window)

  async function ask(input: RequestInfo | URL, init: RequestInit | undefined, call: Call) {
    const { spoiling } = probe
    if (spoiling === 'busy' || (spoiling === 'refusals' && lotOf(call.line) < 7)) {
      const refusal = { code: 500, success: false, desc: '系统繁忙，请稍后再试', data: null }
      return new Response(JSON.stringify(refusal))
    }
    const wish = spoiling === 'lost' ? 'undone' : 'yes'
    const reply = await send(input, { ...init, headers: { ...init?.headers, 'x-tell-changes': wish } })
    call.changed = reply.headers.has('x-changed')
    if (spoiling === 'lost' && call.changed) throw new TypeError('Failed to fetch')
    if (!reply.headers.get('content-type')?.includes('json')) return reply
    const envelope = (await reply.json()) as { code: number; desc: string; data: unknown }
    Object.assign(call, { code: envelope.code, desc: envelope.desc })
    const data = spoiling ? spoil(envelope.data, call.line) : envelope.data
    return new Response(JSON.stringify({ ...envelope, data }), { status: reply.status })
  }

  window.fetch = async (input, init) => {
    const { pathname, search } = new URL(input instanceof Request ? input.url : input, location.href)
    if (!pathname.includes('/api/')) {
      if (!pathname.includes('/tracking/')) deed()
      return send(input, init)
    }
    const line = `${init?.method ?? 'GET'} ${pathname.replace(/^.*?\/api/, '')}`
    const call: Call = { line, changed: false, tap: taps }
    calls.push(call)
    sent += `${search}${typeof init?.body === 'string' ? init.body : ''}\n`
    pending++
    try {
      return await ask(input, init, call)
    } finally {
      setTimeout(() => pending--) // the app reads the reply first
    }
  }

  let lastChange = 0
  /** Some notes are gone before anybody looks for them. */
  const said = new Set<string>()
  const noteChange = () => {
    lastChange = performance.now()
    for (const alert of document.querySelectorAll('[role="alert"]'))
      if (alert.textContent && isInSight(alert)) said.add(alert.textContent)
  }
  new MutationObserver(noteChange).observe(document, {
    subtree: true,
    childList: true,
    characterData: true,
    attributeFilter: ['aria-label', 'aria-selected', 'aria-checked', 'inert', 'src'],
  })
  const isLoading = () => document.querySelector('[data-testid="loading"]:not([aria-hidden="true"])') !== null
  const hasSpinner = () => [...document.querySelectorAll('[role="progressbar"]')].some(isInSight)

  const isInSight = (element: Element) =>
    !element.closest('[inert], [aria-hidden="true"]') &&
    element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
    element.getBoundingClientRect().width > 0

  const nameOf = (element: Element) => {
    const { innerText = '', placeholder } = element as HTMLInputElement
    const inner = element.querySelector('[aria-label]')?.getAttribute('aria-label')
    const name = element.getAttribute('aria-label') || innerText.replace(/\s+/g, ' ').trim()
    return name || placeholder || inner || ''
  }
  const makeOf = (element: Element) => {
    // A row in another state shows other things, and so is of another kind.
    const parts = [element.querySelectorAll('*').length, element.className]
    return [...parts, element.parentElement?.className, element.parentElement?.parentElement?.className].join(
      '>',
    )
  }
  const inputOf = (element: Element) => {
    if (!element.matches('input:not([type="checkbox"]), textarea')) return undefined
    const { value, placeholder, inputMode, type, maxLength, readOnly } = element as HTMLInputElement
    if (readOnly) return undefined
    const label = element.closest('[aria-label]')?.getAttribute('aria-label') ?? ''
    const isLong = element.matches('textarea')
    return { value, hint: `${label} ${placeholder}`, mode: inputMode || type, most: maxLength, isLong }
  }

  const pressable =
    'button, a[href], input, textarea, [role="button"], [role="tab"], [role="checkbox"], [role="radio"], [role="switch"], [role="link"], [role="menuitem"], [tabindex="0"]:not([role="slider"], [role="application"], iframe)'
  /** A slide needs a drag or a key: a tap does nothing. */
  const isSlide = (element: Element) => element.matches('[aria-label^="右滑"]')
  const isOn = (element: Element) =>
    element.matches('[aria-selected="true"], [aria-checked="true"], [aria-expanded="true"]')
  const isOpen = (element: Element) => {
    if (element.matches('input:not([type="checkbox"]), textarea')) return !(element as HTMLInputElement).value
    if (element.matches('[role="radio"], [role="checkbox"]')) {
      const group = element.closest('[role="radiogroup"], [role="group"]') ?? element
      const isFirst =
        group === element || group.querySelector('[role="radio"], [role="checkbox"]') === element
      return isFirst && !group.querySelector('[aria-checked="true"]') && !isOn(element)
    }
    return /请选择|上传|添加图片/.test(nameOf(element)) && !isOn(element)
  }
  let controls: Element[] = []

  const dialogsInSight = () => [...document.querySelectorAll('[role="dialog"]')].filter(isInSight)
  const placeNow = (dialogs = dialogsInSight()): Place => ({
    route: pages.at(-1) ?? '',
    dialogs: dialogs.map((dialog) => {
      const title = dialog.getAttribute('aria-label') || dialog.querySelector('[role="heading"]')?.textContent
      return (title || '?').replace(/“.*?”/g, '').slice(0, 20)
    }),
  })

  const look = (): Sight => {
    // The debug console is no part of the app.
    document.querySelector('[aria-label="打开调试"]')?.setAttribute('style', 'display: none')
    const dialogs = dialogsInSight()
    controls = [...(dialogs.at(-1) ?? document).querySelectorAll(pressable)].filter(
      (element) =>
        isInSight(element) && !element.matches('[aria-disabled="true"], :disabled') && !isSlide(element),
    )
    const shown = `${document.body.innerText}\n${controls.map(nameOf).join('\n')}`
    return {
      ...placeNow(dialogs),
      title: [...document.querySelectorAll('[role="heading"]')].find(isInSight)?.textContent ?? '',
      controls: controls.map((element, index) => ({
        index,
        role: element.getAttribute('role')?.trim() || element.tagName.toLowerCase(),
        name: nameOf(element),
        make: makeOf(element),
        isChosen: isOn(element),
        isOpen: isOpen(element),
        inBar: element.matches('[role="tab"]') && element.getBoundingClientRect().bottom > innerHeight - 20,
        input: inputOf(element),
      })),
      isWeb: [...document.querySelectorAll('iframe')].some(isInSight),
      oddWords: shown.match(/.{0,12}(undefined|\bNaN|\bnull\b|Invalid Date|\[object Object\]).{0,8}/g) ?? [],
      crashed: shown.includes('页面出错了，请重试'),
      complaints: [...document.querySelectorAll('[role="alert"]')]
        .filter(isInSight)
        .map((alert) => (alert as HTMLElement).innerText),
    }
  }

  const aim = (index: number) => {
    const element = controls[index]
    if (!element?.isConnected) return undefined
    element.scrollIntoView({ block: 'center', inline: 'center' })
    const { left, top, width, height } = element.getBoundingClientRect()
    let cover = 'nothing'
    // The middle of a card may belong to a button inside it.
    for (const down of [0.5, 0.15, 0.85]) {
      for (const right of [0.5, 0.1, 0.9]) {
        const [x, y] = [left + width * right, top + height * down]
        const hit = document.elementFromPoint(x, y)
        if (hit && element.contains(hit) && hit.closest(pressable) === element) return { x, y }
        if (hit) cover = nameOf(hit).slice(0, 20) || hit.tagName
      }
    }
    return { x: left, y: top, cover }
  }

  const picture = () => {
    const inputs = [...document.querySelectorAll<HTMLInputElement>('input, textarea')]
    const scrolled = [...document.querySelectorAll('div')].map(
      ({ scrollTop, scrollLeft }) => scrollTop + scrollLeft,
    )
    const values = inputs.map((input) => `${input.value}${input.checked}${input === document.activeElement}`)
    return [document.body.innerHTML, ...values, ...scrolled].join()
  }
  let before = ''

  const probe: Probe = {
    look,
    aim,
    underBars(height) {
      const isHit = (element: Element, y: number) => {
        const { left, width } = element.getBoundingClientRect()
        return element.contains(document.elementFromPoint(left + width / 2, y))
      }
      const under = [...document.querySelectorAll(pressable)].filter(isInSight).filter((element) => {
        element.scrollIntoView({ block: 'center', inline: 'center' })
        const { top, bottom } = element.getBoundingClientRect()
        const end = innerHeight - height
        if (bottom - top > end - height) return false
        const isAbove = top < height - 1 && isHit(element, Math.max(top, 0) + 1)
        return isAbove || (bottom > end + 1 && isHit(element, Math.min(bottom, innerHeight) - 1))
      })
      return under.map(nameOf)
    },
    read(index) {
      const element = controls[index] as HTMLInputElement | undefined
      if (!element?.isConnected) return undefined
      return { value: element.value, hasFocus: element === document.activeElement }
    },
    contents: () => [
      ...[...document.querySelectorAll<HTMLInputElement>('input:not([type="checkbox"]), textarea')].map(
        ({ value }) => value,
      ),
      ...[...document.querySelectorAll('[role="radio"], [role="checkbox"]')].filter(isOn).map(nameOf),
    ],
    hasSent: (text) => sent.includes(text),
    place(count) {
      taps = count
      return placeNow()
    },
    gap: () => gap,
    async opened(from, within) {
      const before = JSON.stringify([from.route, from.dialogs])
      for (const since = performance.now(); performance.now() - since < within; await wait(16)) {
        const place = placeNow()
        if (JSON.stringify([place.route, place.dialogs]) !== before) return place
        // All has settled: the press opens nothing.
        if (performance.now() - since > 100 && performance.now() - lastChange > 60 && !pending)
          return undefined
      }
      return undefined
    },
    start() {
      calls = []
      said.clear()
      sent = ''
      taps = 1
      deeds = 0
      before = picture()
    },
    report: () => ({
      calls,
      changed: calls.length + deeds + said.size > 0 || before !== picture(),
      said: [...said],
    }),
    async settle() {
      const since = performance.now()
      for (let calm = 0; calm < 2;) {
        await wait(16)
        const now = performance.now()
        // Some animations never end, so waiting has a limit.
        const isStill = (now - lastChange > 30 || now - since > 1200) && (!hasSpinner() || now - since > 3000)
        calm = isStill && pending === 0 && !isLoading() ? calm + 1 : 0
        if (now - since > 15_000) return 'busy'
      }
      return 'calm'
    },
  }
  Object.assign(window, { probe })
}
