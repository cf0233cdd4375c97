// The app as its staff use it all day, on a gateway with a large fleet: its heaviest screens and its long lists.
// Takes the addresses of the app and of the one with the navigator alone, and prints what it found as JSON.
import { chromium, type BrowserContext, type Page } from '@playwright/test'
import { followLink, login, openLink } from '../../e2e/app'

const rounds = 20

type Opening = {
  start(page: Page): Promise<unknown>
  press(page: Page): Promise<unknown>
  /** A text that is on the screen once the gateway's answer is drawn. */
  reply: string
  leave?(page: Page): Promise<unknown>
}

const pressOn = (name: string | RegExp) => (page: Page) => page.getByRole('button', { name }).last().click()

const plainScreen: Opening = {
  start: (page) => page.goto(process.argv[2]!),
  press: pressOn('Open'),
  reply: 'Reply 200',
  leave: pressOn('Close'),
}

const heavyScreens: Record<string, Opening> = {
  'opportunity form': {
    async start(page) {
      await openLink(page, '/business')
      await page.getByRole('button', { name: '完善商机' }).first().click()
      await page.getByText('设备需求').waitFor()
    },
    press: pressOn('完善商机'),
    reply: '客户信息',
  },
  'order detail': {
    start: (page) => openLink(page, '/order/list'),
    press: (page) => page.getByText('租赁设备：').first().click(),
    reply: '进退场信息',
  },
  'work list': {
    start: (page) => page.goto('/'),
    press: (page) => followLink(page, '/order/enter-exit-list'),
    reply: '备注信息',
  },
  'search in the fleet': {
    async start(page) {
      await page.goto('/')
      await page.getByRole('tab', { name: '设备' }).click()
    },
    press: pressOn(/ 待租$/),
    reply: '符合条件的设备共',
  },
}

declare global {
  /** From the press to the drawn reply, in ms. */
  var replyTime: Promise<number>
}

function watchReply(text: string) {
  let pressedAt: number | undefined
  for (const press of ['click', 'link'])
    addEventListener(press, () => (pressedAt ??= performance.now()), { capture: true, once: true })
  globalThis.replyTime = new Promise((resolve) => {
    const observer = new MutationObserver(() => {
      const since = pressedAt
      if (since === undefined || !document.body.textContent?.includes(text)) return
      observer.disconnect()
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - since)))
    })
    observer.observe(document.body, { childList: true, subtree: true, characterData: true })
  })
}

async function timeScreens(context: BrowserContext) {
  const screens = []
  for (const [name, opening] of Object.entries({ 'plain screen': plainScreen, ...heavyScreens })) {
    const page = await context.newPage()
    await opening.start(page)
    screens.push({ name, page, ...opening, times: [] as number[] })
  }
  await screens[0]?.page.waitForTimeout(1500)
  // The screens take turns, so that other programs on the machine slow them alike.
  for (let round = 0; round <= rounds; round++) {
    for (const { page, press, reply, leave = () => page.goBack(), times } of screens) {
      await page.bringToFront()
      await page.evaluate(watchReply, reply)
      await press(page)
      times.push(await page.evaluate(() => replyTime))
      // Leaves time for the screen's other calls. On its first visit it may look up the position, and can't be left meanwhile.
      await page.waitForTimeout(round === 0 ? 1000 : 150)
      await leave(page)
    }
  }
  for (const { page } of screens) await page.close()
  return screens.map(({ name, times: [first, ...later] }) => ({ name, first, later }))
}

const lists: Record<string, Parameters<typeof openLink>[1]> = {
  machines: '/device/filter-search',
  orders: '/order/list',
  opportunities: '/business',
  customers: '/customer',
  notices: '/order/enter-exit-list',
  repairs: '/repair/repair-list',
}

/** Scrolls the list in sight, or goes to its end as fast as more rows come; tells the longest time between frames. */
async function scrollRows(toEnd: boolean) {
  const frame = () => new Promise(requestAnimationFrame)
  const find = () =>
    [...document.querySelectorAll('div')].findLast(
      (box) =>
        box.clientHeight > 300 &&
        box.scrollHeight > box.clientHeight + 50 &&
        /auto|scroll/.test(getComputedStyle(box).overflowY) &&
        box.checkVisibility({ visibilityProperty: true }),
    )
  // On a busy machine the network may be idle before the screen has even asked for its rows.
  const opened = await frame()
  while (!find() && (await frame()) - opened < 10_000);
  const area = find()
  if (!area) return { longest: 0, way: 0 }
  const start = await frame()
  let longest = 0
  for (let last = start; last - start < 1500;) {
    area.scrollTop += toEnd ? area.scrollHeight : 100
    const now = await frame()
    longest = Math.max(longest, now - last)
    last = now
  }
  return { longest, way: area.scrollTop }
}

async function scrollLists(context: BrowserContext) {
  const page = await context.newPage()
  const found = []
  for (const [name, route] of Object.entries(lists)) {
    const frames = []
    for (let round = 0; round < 3; round++) {
      await openLink(page, route)
      await page.waitForLoadState('networkidle')
      const { longest, way } = await page.evaluate(scrollRows, name === 'machines')
      if (way < 500) throw new Error(`The list of ${name} has too few rows to scroll`)
      frames.push(longest)
    }
    found.push({ name, frames })
  }
  return found
}

async function main() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH })
  try {
    const context = await browser.newContext({
      baseURL: process.env.APP_URL,
      viewport: { width: 375, height: 812 },
      locale: 'zh-CN',
      reducedMotion: 'reduce', // the plain screen does not slide in either
    })
    // The compiler wraps functions in calls of `__name`, which the page lacks.
    await context.addInitScript('globalThis.__name = (marked) => marked')
    const page = await context.newPage()
    await login(page, 'manager')
    await page.close()
    console.log(JSON.stringify({ screens: await timeScreens(context), lists: await scrollLists(context) }))
  } finally {
    await browser.close()
  }
}

void main()
