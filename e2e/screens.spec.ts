// Opens every screen of the app by its link, whatever the server answers: none may crash. New screens come in by
// themselves, from the route tables.
import { expect, type Page } from '@playwright/test'
import { type Kind, login, openScreen, refusal, test } from './app'
import { paramsFor, paramsForShop } from './records'
import { installProbe, wrongCall, type Probe, type Sight, type Spoiling } from './walk/probe'
import { screensOf, shopScreens } from './walk/screens'

const screensAtOnce = 30

const success = (data: unknown) => ({ json: { code: 200, success: true, desc: '', data } })

const replies = {
  'an empty record': success({}),
  nothing: success(null),
  'rows without fields': success({ records: [{}, null], list: [{}, null], totalElements: 'two', last: null }),
  'a list': success([{}, null]),
  'a refusal': refusal('服务繁忙，请稍后再试'),
  'an error page': { status: 502, contentType: 'text/html', body: '<h1>Bad Gateway</h1>' },
}

const records: Record<string, Spoiling | undefined> = {
  'a record': undefined,
  'a record with holes': 'holes',
  'a record with texts for numbers': 'texts',
}

/** What the phone's own bars take at the top and the bottom. */
const bars = 48

/** Pages that are loaded from now on reach under the phone's bars. */
async function showBars(page: Page) {
  const phone = await page.context().newCDPSession(page)
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: bars, bottom: bars } })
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

/** Opens screen after screen. `begin` makes sure of the replies once the home stands, `look` tells what is wrong. */
async function openAll(page: Page, kind: Kind, screens: string[], { begin, paramsOf, look }: Way) {
  const faults: string[] = []
  let screen = 'the start'
  page.on('pageerror', (error) => faults.push(`${screen}: ${error.stack ?? error.message}`))
  await page.addInitScript(listenToPages)

  const start = async () => {
    await page.unrouteAll()
    await login(page, kind)
    await expect.poll(() => openPages(page)).toBeDefined()
    await begin()
  }

  await start()
  for (screen of screens) {
    const params = paramsOf?.(screen)
    if (paramsOf && !params) continue
    const before = (await openPages(page))?.length
    await openScreen(page, screen, params)
    await expect
      .poll(async () => (await openPages(page))?.slice(before), {
        message: `${screen} opens`,
        intervals: [20],
      })
      .toContain(screen)
    for (const fault of await look()) faults.push(`${screen}: ${fault}`)
    if (await page.getByText('页面出错了，请重试').isVisible()) {
      // The error page's first button shows the error.
      faults.push(`${screen}: ${await page.getByRole('button').first().innerText()}`)
      await start()
    }
  }
  expect(faults).toEqual([])
}

type Way = {
  begin: () => Promise<unknown>
  /** A screen's params; undefined when there is no record that it could show. */
  paramsOf?: (screen: string) => object | undefined
  look: () => Promise<string[]>
}

/** Every call gets the same reply. */
function answeredBy(page: Page, reply: (typeof replies)[keyof typeof replies]): Way {
  let requests = 0
  return {
    begin: () =>
      page.route(/\/api\//, (route) => {
        requests += 1
        return route.fulfill(reply)
      }),
    async look() {
      await settle(page, () => requests)
      return []
    },
  }
}

/** The gateway answers, and its replies are spoilt on their way. */
function withRecords(page: Page, paramsOf: Way['paramsOf'], spoiling?: Spoiling): Way {
  const ask = <Result>(code: string) => page.evaluate(code) as Promise<Result>
  return {
    begin: () => ask(`probe.spoiling = ${JSON.stringify(spoiling)}; probe.start()`),
    paramsOf,
    async look() {
      const state = await ask<Awaited<ReturnType<Probe['settle']>>>('probe.settle()')
      const { oddWords, controls } = await ask<Sight>('probe.look()')
      const { calls } = await ask<ReturnType<Probe['report']>>('probe.report()')
      const underBars = await ask<string[]>(`probe.underBars(${bars})`)
      await ask('probe.start()')
      return [
        ...(state === 'busy' ? ['loads for ever'] : []),
        ...oddWords.map((words) => `shows "${words}"`),
        ...controls
          .filter(({ name }) => !spoiling && !name)
          .map(({ role }) => `has a ${role} without a name`),
        ...underBars.map((name) => `has "${name}" under the phone's bars`),
        ...calls
          .filter(({ desc = '' }) => !spoiling && (wrongCall.test(desc) || desc.includes('不存在')))
          .map(({ line, desc }) => `${line} answers "${desc}"`),
      ]
    },
  }
}

for (const [kind, screens] of Object.entries(screensOf) as [keyof typeof screensOf, string[]][]) {
  for (let first = 0; first < screens.length; first += screensAtOnce) {
    const some = screens.slice(first, first + screensAtOnce)
    const names = `the ${kind}'s screens ${some[0]} to ${some.at(-1)}`
    for (const [answer, reply] of Object.entries(replies)) {
      test(`${names} bear ${answer}`, ({ page }) => openAll(page, kind, some, answeredBy(page, reply)))
    }
    for (const [record, spoiling] of Object.entries(records)) {
      test(`${names} show ${record}`, async ({ page }) => {
        await page.addInitScript(installProbe)
        await showBars(page)
        await openAll(page, kind, some, withRecords(page, await paramsFor(kind), spoiling))
      })
    }
  }
}

for (const [record, spoiling] of Object.entries(records)) {
  test(`a shop's screens show ${record}`, async ({ page }) => {
    await page.addInitScript(installProbe)
    await showBars(page)
    await openAll(page, 'merchant', shopScreens, withRecords(page, await paramsForShop(), spoiling))
  })
}
