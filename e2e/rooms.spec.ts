// The rooms people live in: their tabs and menus, their messages, and how these stay in step.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  followLink,
  type Kind,
  leaveSent,
  login,
  loseCall,
  openFromPage,
  pressFor,
  test,
  touchQuickly,
  webPage,
  write,
} from './app'
import { swipe } from './yard'

/**
 * The name may be part of the tab's full name, so "系统" would find the tab with and without its
 * number, while "系统 2" also checks the number.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name })
/**
 * Takes "消息" alone or with a number after a space, but not a longer name such as "消息提醒设置".
 */
const bell = (page: Page) => page.getByRole('button', { name: /^消息( |$)/ })

/**
 * Role, its tab labels joined by spaces, and its entries on the workbench. The empty list means
 * that the role has no workbench tab to open.
 */
const people: [Kind, string, string[]][] = [
  ['manager', '待办 订单 工作台 设备 我的', ['客户管理', '商机签约', '陪访管理', '数据看板', '调拨']],
  ['sales', '待办 订单 工作台 我的', ['客户管理', '商机签约']],
  ['warehouse', '待办 订单 工作台 设备 我的', ['调拨']],
  ['driver', '首页 订单 我的', []],
]
/**
 * Five entries, without repeats. A role is checked against all five, so the warehouse must show
 * one and lack four. A new entry is looked for as soon as it stands in one of the rows above.
 */
const everyEntry = [...new Set(people.flatMap(([, , entries]) => entries))]

for (const [kind, tabs, entries] of people) {
  test(`the ${kind} sees only his tabs and menus`, async ({ page }) => {
    await login(page, kind)
    // Reading the texts below doesn't wait for them, so the tabs must be there first.
    await expect(tab(page, '我的')).toBeVisible()
    const labels = await page.getByRole('tablist').last().getByRole('tab').allInnerTexts()
    // Badge numbers and spaces are taken out, so that "待办 3" compares as "待办" and the number of
    // open tasks doesn't matter.
    expect(labels.map((text) => text.replace(/[\d\s]/g, '')).join(' ')).toBe(tabs)
    if (!entries.length) return
    await tab(page, '工作台').click()
    for (const entry of everyEntry) {
      await expect(page.getByText(entry, { exact: true })).toHaveCount(entries.includes(entry) ? 1 : 0)
    }
  })
}

test('whatever is read, the bell, the cards and the message centre agree', async ({ page }) => {
  await login(page, 'carrier')
  await expect(bell(page)).toHaveText('4')
  await expect(bell(page)).toHaveAccessibleName('消息 4') // screen readers read nothing else of it

  await page.getByText('雨天行车提醒').click()
  await expect(page.getByText('装卸设备前请检查绑带和坡板').last()).toBeVisible()
  await page.goBack()
  await expect(bell(page)).toHaveText('3')

  // Collects the notice lists asked for from here on. Compared below with itself without repeats:
  // [a, b, a] differs from [a, b], so a list that is fetched again after reading fails the test.
  const lists: string[] = []
  page.on('request', (request) => {
    if (request.url().includes(Apis.message.noticeList.url)) lists.push(request.url())
  })
  await bell(page).click()
  // One unread transport message and two system ones make up the bell's 3.
  await expect(tab(page, '运输 1')).toBeVisible()
  await tab(page, '系统 2').click()
  // The same text can also lie on a hidden screen, and two matches would make the press fail.
  await page.getByText('欢迎使用').filter({ visible: true }).click()
  await page.goBack()
  await expect(tab(page, '系统 1')).toBeVisible()
  await page.goBack()
  await expect(bell(page)).toHaveText('2')
  expect(lists, 'what was read changes no list').toEqual([...new Set(lists)])

  const card = page.getByRole('button', { name: /系统维护通知/ })
  await card.getByRole('button', { name: '关闭' }).click()
  await expect(card).toHaveCount(0)
  await expect(bell(page)).toHaveText('1')
  // The count must survive a fresh start, so it can't rest on what the page kept in memory.
  await page.reload()
  await expect(bell(page)).toHaveText('1')
  // Waits for the message that is still unread; without it, the check that the others are gone
  // could pass on a home that is still empty.
  await expect(page.getByText('消息提醒设置')).toBeVisible()
  await expect(page.getByText(/雨天行车提醒|欢迎使用|系统维护通知/)).toHaveCount(0)
})

test('the feed loads anew when it was last loaded 301 seconds ago, not 300', async ({ page }) => {
  // The server refuses calls whose time is far from its own: the test's clock runs around it.
  const start = Date.now() - 150_000
  // Only the date stands still; timers go on running, so the app still works.
  await page.clock.setFixedTime(start)
  let loads = 0
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url())
    // The calls with realTimeCheck are the look for news on coming back, not a load of the feed,
    // and are left out.
    if (pathname.endsWith(Apis.message.list.url) && !searchParams.has('realTimeCheck')) loads++
  })
  await login(page, 'driver')
  await expect(page.getByText('没有更多了')).toBeVisible()
  expect(loads).toBe(1)

  // The seconds count from the start, not from the visit before. The return at 300 loads nothing,
  // so at 301 the last load is still the one from the login.
  const comeBackAfter = async (seconds: number) => {
    await tab(page, '我的').click()
    await page.clock.setFixedTime(start + seconds * 1000)
    // Listens before the tab is pressed, or a quick request would be missed. Its coming shows that
    // the home has noticed the return, which gives the unchanged count after it a meaning.
    const checked = page.waitForRequest(/realTimeCheck=true/)
    await tab(page, '首页').click()
    await checked
  }
  await comeBackAfter(300)
  expect(loads).toBe(1)
  await comeBackAfter(301)
  await expect.poll(() => loads).toBe(2)
})

/** Up and down along the given heights. */
const drag = (page: Page, ...heights: number[]) =>
  swipe(
    page,
    heights.map((y) => ({ x: 180, y })),
  )

test('pulling the feed down loads it anew, from its top only', async ({ page }) => {
  await login(page, 'sales')
  await expect(page.getByText('去转化').first()).toBeVisible()
  // Counts calls for the first page alone; further pages that scrolling brings in must not pass
  // for a reload.
  let loads = 0
  page.on(
    'request',
    (request) => void (loads += Number(request.url().includes(`${Apis.message.list.url}?page=1`))),
  )
  await drag(page, 300, 330, 380, 450, 520)
  await expect.poll(() => loads).toBe(1)
  // The finger goes up by 400 and then down by 220, so the feed is still away from its top and the
  // second pull must load nothing.
  await drag(page, 500, 450, 350, 200, 100)
  await drag(page, 300, 330, 380, 450, 520)
  // A pull of 200 in one move. Ended by touchcancel, as when the system takes the gesture over, it
  // must not load; ended by touchend at the top, it must.
  const pull = (end: 'touchend' | 'touchcancel') =>
    touchQuickly(page, { x: 180, y: 300 }, ['touchstart', 0, 0], ['touchmove', 0, 200], [end, 0, 200])
  await pull('touchcancel')
  // A load that must not happen can't be waited for, so the test gives it some time to show
  // itself.
  await page.waitForTimeout(300)
  expect(loads).toBe(1)
  const task = page.getByText('去转化').first()
  // The wheel turns whatever lies under the mouse, so the mouse must be over the feed first.
  await task.hover()
  await page.mouse.wheel(0, -2000)
  // Climbs from the task to the nearest element that is scrolled. With the feed at its top there
  // is none, at ends as null and the result is undefined.
  const scrolled = () =>
    task.evaluate((at: Element | null) => {
      while (at && !at.scrollTop) at = at.parentElement
      return at?.scrollTop
    })
  await expect.poll(scrolled).toBeUndefined() // a busy machine scrolls late
  await pull('touchend')
  await expect.poll(() => loads).toBe(2)
})

test('a task that is done has gone from the home when its user comes back', async ({ page }) => {
  await login(page, 'manager')
  await button(page, '去确认').click()
  const confirm = webPage(page).getByRole('button', { name: '确认报停' })
  await confirm.click()
  // After the first press one request is confirmed and the button is still there for the next; the
  // second press makes it go.
  await expect(webPage(page).getByText(/已确认/)).toHaveCount(1)
  await confirm.click()
  await expect(confirm).toBeHidden()
  await leaveSent(page)
  // Another task must be on the screen first: on a home not yet drawn, the finished one would be
  // hidden as well.
  await expect(page.getByText('设备待整备').first()).toBeVisible()
  await expect(page.getByText('报停申请待确认')).toBeHidden()
})

test('a notice that is closed while the next page is on its way stays closed', async ({ page }) => {
  const pageOf = (from: number) =>
    Array.from({ length: 10 }, (_, index) => ({ id: from + index, title: `通知${from + index}号` }))
  // The promise runs its function at once, so arrive already releases the second page by the time
  // the route is set up.
  let arrive = () => {}
  const arrival = new Promise<void>((resolve) => (arrive = resolve))
  await page.route(`**${Apis.message.list.url}*`, async (route) => {
    const isFirst = new URL(route.request().url()).searchParams.get('page') === '1'
    // The first page, 10 to 19, is answered at once; the second, 20 to 29, waits until the test
    // calls arrive. Notice 18 is closed in between.
    if (!isFirst) await arrival
    const data = { records: pageOf(isFirst ? 10 : 20), last: !isFirst }
    await route.fulfill({ json: { code: 200, success: true, data } })
  })
  await login(page, 'driver')
  const asked = page.waitForRequest(/page=2/)
  await page.getByText('通知15号').hover()
  await page.mouse.wheel(0, 2000)
  await asked
  await page
    .getByRole('button', { name: /通知18号/ })
    .getByRole('button', { name: '关闭' })
    .click()
  await expect(page.getByText('通知18号')).toHaveCount(0)
  arrive()
  // Number 20 proves that the second page is in and 17 that the first is still shown. Only then
  // does the missing 18 mean that it stayed closed.
  await expect(page.getByText('通知20号')).toBeVisible()
  await expect(page.getByText('通知17号')).toBeVisible()
  await expect(page.getByText('通知18号')).toHaveCount(0)
})

test('messages with broken targets can be read, and their buttons say what is wrong', async ({ page }) => {
  // Three kinds of damage: no target (undefined is dropped from the JSON), a page that the app
  // doesn't know, and params that can't be parsed.
  const notices = {
    没有目标: undefined,
    未知页面: { pageName: '/of/a/newer/app', params: {} },
    参数损坏: { pageName: '/message/detail', params: '{"data"' },
  }
  // The index serves as id, so the first message has the id 0, which must open like the others.
  const records = Object.entries(notices).map(([title, navigate], id) => ({
    id,
    title,
    content: 'x',
    navigate,
  }))
  // A null among the buttons and a button without a target: the first must not break the card, the
  // second must explain itself when pressed.
  const task = { id: 9, messageType: 'TASK', title: '任务', buttons: [null, { buttonName: '坏按钮' }] }
  await page.route(`**${Apis.message.list.url}*`, (route) =>
    route.fulfill({ json: { code: 200, success: true, data: { records: [...records, null, task] } } }),
  )
  await login(page, 'driver')
  for (const title of Object.keys(notices)) {
    await page.getByText(title).click()
    await expect(page.getByRole('button', { name: '返回' })).toBeVisible()
    await page.goBack()
  }
  await page.getByText('坏按钮').click()
  await expect(page.getByText('服务端未配置pageName跳转页面~！')).toBeVisible()
})

test('a web page three screens deep leads to a tab, and only closes what lies above it for an unknown one', async ({
  page,
}) => {
  const selected = page.getByRole('tab', { selected: true })
  const emit = async (url: string) => {
    // Lays a message and a web page over the tabs, so the event has to close two screens before
    // the tab can be seen.
    await openFromPage(page, '/message/detail')
    await followLink(page, '/single-webview', { uri: '/v2/pages/toolbox/ad' })
    const web = webPage(page)
    await web.getByText('触发事件').click()
    const form = web.locator('form[data-type="eventEmit"]')
    await write(form.getByRole('textbox'), JSON.stringify({ key: 'SWITCH_TAB', data: { url } }))
    await form.getByRole('button').click()
    // The web page must be gone in both cases, whether the tab is known or not.
    await expect(page.locator('iframe')).toHaveCount(0)
  }
  await login(page, 'driver')
  await expect(selected).toHaveText('首页')
  await emit('tab-me')
  await expect(selected).toHaveText('我的')
  // The driver has no such tab. As "我的" was chosen just before, staying there differs from falling
  // back to the first tab.
  await emit('tab-crm')
  await expect(selected).toHaveText('我的')
})

test('a merchant goes to his storefront and back', async ({ page }) => {
  // The storefront greets him with his coupons, sooner or later.
  const greeting = page.getByRole('dialog', { name: '专属权益' })
  // The handler runs whenever the greeting is in the way of a step, so the steps below needn't
  // know when it comes.
  await page.addLocatorHandler(greeting, () => greeting.getByLabel('关闭').click())
  await login(page, 'manager')
  await tab(page, 'Quarlo').click()
  await expect(tab(page, '线索')).toBeVisible()
  await expect(tab(page, '工作台')).toHaveCount(0)
  await tab(page, '我的').click()
  await tab(page, '首页').click()
  // The greeting may come under his finger.
  await pressFor(tab(page, '业务管理'), page.getByRole('heading', { name: '江城设备武汉光谷店' }))
  await expect(tab(page, '线索')).toHaveCount(0)
})

test('a screen whose file is lost on a weak network can be asked for again', async ({ page }) => {
  await login(page, 'driver')
  // The home has to be complete before scripts are cut off, so that the loss hits the next tab's
  // file alone.
  await expect(page.getByText('没有更多了')).toBeVisible()
  const files = /_expo\/static\/js/
  await page.route(files, (route) => route.abort())
  await tab(page, '我的').click()
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await page.unroute(files)
  await page.getByRole('button', { name: '重新加载' }).click()
  await expect(page.getByText('我的审批')).toBeVisible()
})

test('a screen that lost the widgets which it shares asks for them again', async ({ page }) => {
  const widgets = /\/widgets-\w+\.js/
  // Set before the login, so that the file can't have been loaded by the time the order tab wants
  // it.
  await page.route(widgets, (route) => route.abort())
  await login(page, 'manager')
  // The home works without the shared widgets; the order tab needs them.
  await tab(page, '订单').click()
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await page.unroute(widgets)
  await page.getByRole('button', { name: '重新加载' }).click()
  await expect(page.getByRole('tab', { name: /^签约订单/ })).toBeVisible()
})

test('tabs that were opened without a connection come back whole with one touch', async ({ page }) => {
  await login(page, 'manager')
  await expect(page.getByText('去确认').first()).toBeVisible()
  const calls = /\/dev\/api\//
  const lose = () => page.route(calls, (route) => route.abort())
  await lose()
  await tab(page, '设备').click()
  const again = page.getByRole('button', { name: '重新加载' })
  await expect(again).toBeVisible()
  // A dash holds the place of the unknown count; a zero would claim that there are no idle
  // machines.
  await expect(tab(page, '闲置')).toContainText('-')
  await page.unroute(calls)
  await again.click()
  await expect(tab(page, '闲置')).toContainText(/\d/)
  // The filter must work again too: one touch has to repeat the failed calls together, not just
  // the one for the counts.
  await expect(page.getByRole('button', { name: '型号' })).toBeEnabled()

  await lose()
  await tab(page, '我的').click()
  await expect(page.getByText('共-个工程')).toBeVisible()
  await page.unroute(calls)
  // This tab is brought back by pulling it down, not by a button, and both its numbers must come
  // in with that one pull.
  await drag(page, 300, 330, 380, 450, 520)
  await expect(page.getByText(/共\d+个工程/)).toBeVisible()
  await expect(page.getByText(/查看\d+条待审批/)).toBeVisible()
})

test('a home that got no answer asks again when its user comes back from a change', async ({ page }) => {
  // Must come before the login, as the home asks for its cards right after it.
  await loseCall(page, Apis.user.getHomeCard)
  await login(page, 'manager')
  await expect(page.getByText('Quarlo暂未发回消息')).toBeVisible()
  // Waits for the answer and not merely the request: the messages must be marked as read, a change
  // on the server, before the user goes back and the home asks again.
  const read = page.waitForResponse(`**${Apis.message.readAll.url}`)
  await followLink(page, '/message/newlist')
  await read
  await page.goBack()
  await expect(page.getByText('设备待整备').first()).toBeVisible()
})
