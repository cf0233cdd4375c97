// Opens every screen of the app by its link, whatever the server answers: none may crash. New screens come in by
// themselves, from the route tables.
import { expect, type Page } from '@playwright/test'
import { routeTable } from '@/app/routeTable'
import { isOpenToLinks } from '@/services/linkRules'
import type { RouteEntry } from '@/services/routes'
import { followLink, type Kind, login, test } from './app'

const screensAtOnce = 15

const success = (data: unknown) => ({ json: { code: 200, success: true, desc: '', data } })

const replies = {
  'an empty record': success({}),
  nothing: success(null),
  'rows without fields': success({ records: [{}, null], list: [{}, null], totalElements: 'two', last: null }),
  'a list': success([{}, null]),
  'a refusal': { json: { code: 500, success: false, desc: '服务繁忙，请稍后再试', data: null } },
  'an error page': { status: 502, contentType: 'text/html', body: '<h1>Bad Gateway</h1>' },
}

const all = Object.entries<RouteEntry>(routeTable)
  .map(([name, entry]) => ({ name, ...entry }))
  // The home is always open; opening it again starts nothing.
  .filter(({ name }) => !['/', '/init-screen'].includes(name) && isOpenToLinks({ route: name }, () => false))

const screensOf: Partial<Record<Kind, string[]>> = {
  manager: all.map(({ name }) => name),
  excavator: all.filter(({ excavator }) => excavator).map(({ name }) => name),
}

/** The analytics program hears which pages open, from its own start on. */
const listenToPages = () => {
  const heard = window as { openPages?: string[]; devicePrograms?: object }
  const onPageStart = (page: string) => void heard.openPages?.push(page)
  const initSDK = async () => void (heard.openPages = [])
  heard.devicePrograms = { analyticsSdk: { initSDK, onPageStart } }
}

const openPages = (page: Page) => page.evaluate(() => (window as { openPages?: string[] }).openPages)

/** Waits until the screen has asked for all that it wants and has drawn the replies. */
async function settle(page: Page, requests: () => number) {
  let before = -1
  while (requests() !== before) {
    before = requests()
    await page.evaluate(() => new Promise((done) => setTimeout(() => requestAnimationFrame(done), 60)))
  }
}

async function openAll(
  page: Page,
  kind: Kind,
  screens: string[],
  reply: (typeof replies)[keyof typeof replies],
) {
  const faults: string[] = []
  let screen = 'the start'
  let requests = 0
  page.on('pageerror', (error) => faults.push(`${screen}: ${error.stack ?? error.message}`))
  await page.addInitScript(listenToPages)

  const start = async () => {
    await page.unrouteAll()
    await login(page, kind)
    await expect.poll(() => openPages(page)).toBeDefined()
    await page.route(/\/api\//, (route) => {
      requests += 1
      return route.fulfill(reply)
    })
  }

  await start()
  for (screen of screens) {
    const before = (await openPages(page))?.length
    await followLink(page, screen)
    await expect
      .poll(async () => (await openPages(page))?.slice(before), {
        message: `${screen} opens`,
        intervals: [20],
      })
      .toContain(screen)
    await settle(page, () => requests)
    if (await page.getByText('页面出错了，请重试').isVisible()) {
      // The error page's first button shows the error.
      faults.push(`${screen}: ${await page.getByRole('button').first().innerText()}`)
      await start()
    }
  }
  expect(faults).toEqual([])
}

for (const [kind, screens] of Object.entries(screensOf) as [Kind, string[]][]) {
  for (const [answer, reply] of Object.entries(replies)) {
    for (let first = 0; first < screens.length; first += screensAtOnce) {
      const some = screens.slice(first, first + screensAtOnce)
      test(`the ${kind}'s screens ${some[0]} to ${some.at(-1)} bear ${answer}`, ({ page }) =>
        openAll(page, kind, some, reply))
    }
  }
}
