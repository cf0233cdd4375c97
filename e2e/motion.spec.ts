// How screens and overlays come and go, for users who have not asked for less movement.
import { expect, type Locator, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, followLink, holdBack, login, openLink, openShowcase, test } from './app'
import { doubleTap, swipe } from './yard'

test.use({ contextOptions: { reducedMotion: 'no-preference' } })

/** Stops every movement soon after its start, until the answer is called. */
async function hold(page: Page) {
  await page.evaluate(() => {
    // Kept to start movements with and to put back on release. A second hold before the release
    // would wrap this wrapper and leave its movements paused, so one hold has to be released
    // before the next.
    const animate = Element.prototype.animate
    const held: Animation[] = []
    Element.prototype.animate = function (...args) {
      const movement = animate.apply(this, args)
      movement.pause()
      // Sixty milliseconds in, a longer movement has begun but not arrived, so the state between
      // both ends can be measured at leisure.
      movement.currentTime = 60
      held.push(movement)
      return movement
    }
    Object.assign(window, {
      release() {
        Element.prototype.animate = animate
        held.forEach((movement) => movement.play())
      },
    })
  })
  return () => page.evaluate(() => (window as unknown as { release(): void }).release())
}

/** A header's distance from the left; it is briefly missing while a screen's file arrives and the header is replaced. */
async function left(target: Locator) {
  let x: number | undefined
  // Asks again until there is a box; the loop has no limit of its own. Rounding keeps fractions of
  // a pixel out of comparisons.
  while (x === undefined) x = (await target.boundingBox())?.x
  return Math.round(x)
}

/** How much of a part is seen, with all that it stands in. */
const opacity = (part: Locator) =>
  part.evaluate((node) => {
    let seen = 1
    // Opacities multiply: a part with 1 inside a parent with 0.5 is seen at 0.5, which its own
    // style would not tell.
    for (let box: Element | null = node; box; box = box.parentElement) seen *= +getComputedStyle(box).opacity
    return seen
  })

test('a screen slides in from the right and out again, and a double tap opens or closes only one', async ({
  page,
}) => {
  await login(page, 'manager')
  await openLink(page, '/me/settings')
  const row = button(page, '关于我们')
  const title = page.getByRole('heading', { name: '关于我们', includeHidden: true })
  const tapTwice = async (target: Locator) => {
    const { x, y, width, height } = (await target.boundingBox())!
    // Tapped by position, so the second tap hits whatever lies there by then, as a finger would.
    await doubleTap(page, x + width / 2, y + height / 2)
  }
  await expect(row).toBeVisible()

  let release = await hold(page)
  await tapTwice(row)
  await expect(title).toBeVisible()
  const start = await left(title)
  await expect(row).toHaveCount(0) // covered, though still in sight
  await release()
  await expect.poll(() => left(title)).toBeLessThan(start - 50)
  let rest = 0
  // The old value is read before the new one is assigned. From 0, a title at 16 gives false, and a
  // second look at 16 gives true; the interval of 100 ms leaves a movement time to show.
  const isStill = async () => rest === (rest = await left(title))
  await expect.poll(isStill, { intervals: [100] }).toBe(true)

  release = await hold(page)
  await tapTwice(button(page, '返回'))
  // Measured against the place of rest, which is why the title had to stand still first.
  await expect.poll(() => left(title)).toBeGreaterThan(rest + 50)
  // The settings screen has the focus back while the other still leaves, so the second tap has not
  // closed it too.
  await expect(row).toBeFocused()
  await release()
  await expect(title).toHaveCount(0)
  await expect(row).toBeVisible()
})

/**
 * The distance of the upper edge from the top of the window, not the size of the target.
 */
const heightOf = async (target: Locator) => (await target.boundingBox())?.y

test('a closing screen keeps its scrolled place and its footer while it slides out', async ({ page }) => {
  await page.setViewportSize({ width: 375, height: 400 })
  await login(page, 'manager')
  await openLink(page, '/customer/detail', { id: 7056 })
  const row = page.getByText('跑动记录')
  const footer = page.getByText('添加线索')
  await row.scrollIntoViewIfNeeded()
  const [start, rowHeight, footerHeight] = [await left(row), await heightOf(row), await heightOf(footer)]
  const release = await hold(page)
  await button(page, '返回').click()
  await expect.poll(() => left(row)).toBeGreaterThan(start)
  // Taken while the movement is held: only the distance from the left may have changed.
  expect([await heightOf(row), await heightOf(footer)]).toEqual([rowHeight, footerHeight])
  await release()
  await expect(row).toHaveCount(0)
})

test('the home stays where it is while it loads anew for who comes back', async ({ page }) => {
  await login(page, 'manager')
  const task = button(page, '去确认')
  await expect(task).toBeVisible()
  const height = await heightOf(task)
  await page.getByRole('tab', { name: '我的' }).click()
  // The clock is set 301 seconds on, after which the return to the home has to ask for the first
  // page again; the wait for that request below proves it.
  await page.clock.setFixedTime(Date.now() + 301_000)
  const loads = `**${Apis.message.list.url}?page=1*`
  const answer = await holdBack(page, loads)
  await Promise.all([page.waitForRequest(loads), page.getByRole('tab', { name: '待办' }).click()])
  // The reply is still held back, so this is the home in the middle of loading.
  expect(await heightOf(task)).toBe(height)
  answer()
})

test('two quick swipes turn two tabs', async ({ page }) => {
  await login(page, 'manager')
  await openShowcase(page, '标签页', '/showcase/kit')
  const chosen = page.getByRole('tab', { selected: true })
  await page.getByRole('tab', { name: '待处理' }).click()
  await expect(chosen).toHaveText('待处理12')
  const way = [330, 310, 270, 210, 150, 90].map((x) => ({ x, y: 500 }))
  await swipe(page, way)
  // Starts without waiting for the first turn to end, and must count from the tab that the first
  // one leads to.
  await swipe(page, way)
  await expect(chosen).toHaveText('客户')
  await expect(page.getByText('客户等级：A')).toBeInViewport({ ratio: 1 })
})

test('a swipe goes on when the row that it began on is drawn anew', async ({ page }) => {
  await login(page, 'manager')
  await openShowcase(page, '标签页', '/showcase/kit')
  const row = page.getByText('进行中', { exact: true }).last()
  await row.evaluate((element: HTMLElement) =>
    element.addEventListener('touchmove', ({ touches }) => {
      // Once the finger is past 100 pixels the row is replaced. A clone carries no listeners, so
      // this happens once, and the later touch events still go to the removed element.
      if (touches[0]!.clientX > 100) element.replaceWith(element.cloneNode(true))
    }),
  )
  const { x, y } = (await row.boundingBox())!
  await swipe(
    page,
    [5, 20, 50, 110, 170, 250].map((way) => ({ x: x + way, y: y + 5 })),
  )
  await expect(page.getByRole('tab', { selected: true })).toHaveText('待处理12')
  await expect(page.getByText('待处理', { exact: true }).last()).toBeInViewport({ ratio: 1 })
})

test('a tab stays in its place when a field in it is touched as it comes in, or the window gets narrower', async ({
  page,
}) => {
  await login(page, 'manager')
  const tab = (name: string) => page.getByRole('tab', { name })
  await tab('订单').click()
  await tab('进场').click()
  const search = page.getByPlaceholder('可输入工程名、自编号、出厂编号')
  await expect(search).toBeInViewport({ ratio: 1 })
  await tab('退场').click()
  // A browser scrolls a focused field into sight, which could push the tabs out of place while
  // this one is still coming in.
  await search.last().focus()
  await expect(search.first()).toBeHidden()
  await expect(search.last()).toBeInViewport({ ratio: 1 })
  await tab('进场').click()
  await page.setViewportSize({ width: 340, height: 812 })
  await expect(search.last()).toBeHidden()
  await expect(search.first()).toBeInViewport({ ratio: 1 })
})

test('screens opened and closed in one go end where the last press leads', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/me/settings')
  await expect(button(page, '关于我们')).toBeVisible()
  for (const route of ['/me/settings/about', '/me/settings/rule', '/message/list']) {
    // No screen is waited for, so a link may follow while the screen before it is still arriving.
    await followLink(page, route)
  }
  await expect(page.getByRole('heading', { name: '消息通知' })).toBeVisible()
  for (let press = 0; press < 2; press++) await page.goBack()
  await expect(page.getByRole('heading', { name: '服务协议与规则', includeHidden: true })).toHaveCount(0)
  await expect(page.getByRole('heading')).toHaveText('关于我们')
})

test('a sheet leaves after its answer has counted, and the screen can be used at once', async ({ page }) => {
  await login(page, 'manager')
  await openShowcase(page, '浮层', '/showcase/kit')
  await button(page, '日期和时间').click()
  const sheet = page.getByRole('dialog')
  await expect(sheet).toBeVisible()
  // Not awaited here: the script has to listen in the page before the press below, and awaiting it
  // would block that very press.
  const seen = page.evaluate(async () => {
    const [one, sure] = ['消息框', '确定'].map((name) =>
      [...document.querySelectorAll<HTMLElement>('[role="button"], [role="button "]')].find(
        ({ textContent }) => textContent === name,
      ),
    )
    await new Promise((press) => sure?.addEventListener('click', press, { once: true }))
    await new Promise(requestAnimationFrame)
    const { x = 0, y = 0 } = one?.getBoundingClientRect() ?? {}
    // One frame after the press the sheet still has to be in the document, yet the button beneath
    // must already be what a tap would meet.
    return { isLeaving: sure?.isConnected, isFree: one?.contains(document.elementFromPoint(x + 9, y + 9)) }
  })
  await button(page, '确定').click()
  expect(await seen).toEqual({ isLeaving: true, isFree: true })
  await expect(sheet).toHaveCount(0)
  await expect(page.getByRole('alert')).toHaveText(/^\d{4}-/)
})

test('sheets and panels slide in opaque, only the ground behind them fades', async ({ page }) => {
  await login(page, 'manager')
  await openShowcase(page, '浮层', '/showcase/kit')
  for (const [trigger, choice] of [
    ['动作列表', '从相册选择'],
    ['订单状态', '待进场'],
  ] as const) {
    const row = page.getByText(choice, { exact: true })
    const release = await hold(page)
    await page.getByText(trigger, { exact: true }).click()
    await expect(row).toBeVisible()
    expect(await opacity(page.getByTestId('backdrop'))).toBeLessThan(1)
    expect(await opacity(row)).toBe(1)
    // Released before closing, or the movement out would be paused as well.
    await release()
    await page.keyboard.press('Escape')
    await expect(row).toHaveCount(0)
  }
})
