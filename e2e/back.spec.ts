// The way back works at any moment: while a record loads, while the phone asks for a permission, with a sheet open.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, field, followLink, holdBack, login, openLink, openScreen, refusal, test, write } from './app'

const home = (page: Page) => page.getByRole('tab', { name: '工作台' })
/**
 * Goes back from inside the page and returns at once, where `page.goBack()` would wait for a
 * navigation.
 */
const pressBackKey = (page: Page) => page.evaluate(() => history.back())

/** Whether the loading overlay takes a touch there. */
const isHeld = (page: Page, ...point: [x: number, y: number]) =>
  page.evaluate(
    ([x, y]) => Boolean(document.elementFromPoint(x, y)?.closest('[data-testid="loading"]')),
    point,
  )

test('who opened the wrong record leaves it by the arrow while it loads; the rest of the screen is held', async ({
  page,
}) => {
  await login(page, 'manager')
  await expect(home(page)).toBeVisible()
  // Keeps the record's reply back until `answer()` is called, so the screen goes on loading
  // through all the checks between.
  const answer = await holdBack(page, `**${Apis.enter.notice.detail.url}?*`)
  await followLink(page, '/enter/detail', { noticeId: 23001 })
  await expect(page.getByTestId('loading')).toBeVisible()
  // One point lies beside the arrow and one below it: the overlay must take both, while the press
  // on the arrow itself gets through.
  expect(await isHeld(page, 100, 22)).toBe(true)
  expect(await isHeld(page, 22, 100)).toBe(true)
  await button(page, '返回').click()
  await expect(home(page)).toBeVisible()
  await expect(page.getByTestId('loading')).toBeHidden()
  // The reply is let go only now, so the overlay cannot have gone because the record came.
  answer()
})

// The first case loads a record, the second the choices of a form. `shown` is a text that stands
// on the screen once `load` has answered.
for (const { screen, params, load, shown } of [
  { screen: '/enter/detail', params: { noticeId: 23001 }, load: Apis.enter.notice.detail, shown: '进场时间' },
  {
    screen: '/repair/parts-form',
    params: { bomId: 1, repairPartName: '控制手柄' },
    load: Apis.common.getDictList,
    shown: '故障类型',
  },
]) {
  test(`a press on the arrow of ${screen} counts, though the record comes before it ends`, async ({
    page,
  }) => {
    await login(page, 'manager')
    await expect(home(page)).toBeVisible()
    const answer = await holdBack(page, `**${load.url}*`)
    await openScreen(page, screen, params)
    await button(page, '返回').hover()
    // The press begins while the screen loads and ends after the reply has redrawn it. An arrow
    // that was put up anew in between would lose the press, since a click needs its down and its
    // up on the same element.
    await page.mouse.down()
    answer()
    // Waits until the loaded text is there, so that the redraw surely falls between the two halves
    // of the press.
    await expect(page.getByText(shown).first()).toBeVisible()
    await page.mouse.up()
    await expect(home(page)).toBeVisible()
  })
}

test('a form that is being sent is lost neither by a touch nor by the back key', async ({ page }) => {
  await login(page, 'manager')
  await expect(home(page)).toBeVisible()
  // The held call ends in a refusal, so the form has to stay and can show whether it kept what was
  // typed.
  const answer = await holdBack(page, `**${Apis.enter.notice.addTraner.url}`, (route) =>
    route.fulfill(refusal('该人员已存在')),
  )
  await followLink(page, '/enter/trainer-form', { noticeId: 23001 })
  await write(field(page, '姓名'), '王强')
  await write(field(page, '身份证号'), '420106198001012315')
  await button(page, '确定').click()
  await expect(page.getByTestId('loading')).toBeVisible()
  // This is the arrow's own place: a form that is being sent covers it too, unlike a record that
  // loads.
  expect(await isHeld(page, 22, 22)).toBe(true)
  await pressBackKey(page)
  // A form that did obey the back key gets time to close before the answer comes; without the wait
  // the checks below could pass too early.
  await page.waitForTimeout(300)
  answer()
  await expect(page.getByText('该人员已存在')).toBeVisible()
  await expect(field(page, '姓名')).toHaveValue('王强')
})

test('a sheet that is sending is closed neither by the back key nor by Escape', async ({ page }) => {
  await login(page, 'manager')
  const estimate = Apis.transport.expressOrderLoadingTimeEstimate
  // The estimate is refused in the end, so the sheet does not close by a success and can be
  // checked after the answer.
  const answer = await holdBack(page, `**${estimate.url}*`, (route) => route.fulfill(refusal('请稍后再试')))
  await openLink(page, '/transport/form', { noticeTicketId: '23031', noticeTicketType: 'ENTER_NOTICE' })
  await button(page, '修改卸车时间').click()
  await button(page, '确定').click()
  await expect(page.getByTestId('loading')).toBeVisible()
  await pressBackKey(page)
  await page.keyboard.press('Escape')
  await page.waitForTimeout(300)
  answer()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await expect(button(page, '确定')).toBeVisible()
  // With the answer in, the same key closes the sheet: it was the sending that held it, not a
  // sheet that is deaf to Escape.
  await page.keyboard.press('Escape')
  await expect(button(page, '确定')).toBeHidden()
  // Escape takes away only the sheet; the form beneath it stays.
  await expect(button(page, '修改卸车时间')).toBeVisible()
})

test('who comes back from the dialler hears that the connection is lost', async ({ page }) => {
  await login(page, 'manager')
  await expect(home(page)).toBeVisible()
  await page.route(`**${Apis.customer.page.url}`, (route) => route.abort())
  await page.evaluate(() => location.assign('tel:10086')) // the browser takes it for the end of the page
  // The page lives on after the call to the dialler, so it still hears the link, and the failure
  // of the list's call must still be told.
  await followLink(page, '/customer')
  await expect(button(page, '重新加载')).toBeVisible()
})

test('the words of a failure leave the button free that tries again', async ({ page }) => {
  // On so small a screen the words and the button have the least room to keep apart.
  await page.setViewportSize({ width: 320, height: 568 })
  await login(page, 'manager')
  await expect(home(page)).toBeVisible()
  await page.route(`**${Apis.customer.page.url}`, (route) => route.abort())
  await followLink(page, '/customer')
  const words = page.getByRole('alert')
  await expect(words).toBeVisible()
  const retry = (await button(page, '重新加载').boundingBox())!
  // Asked again until it holds, since the words may still be moving into place. For a button that
  // reaches from 300 to 344, they must begin below 344.
  await expect(async () =>
    expect((await words.boundingBox())!.y).toBeGreaterThan(retry.y + retry.height),
  ).toPass()
})

test('the question for a permission holds neither the arrow nor the back key', async ({ page }) => {
  // Set before the login, since such a script works only for pages that are loaded after it.
  await page.addInitScript(() => {
    // The user has not answered yet.
    navigator.permissions.query = async () => ({ state: 'prompt' }) as PermissionStatus
    // Calls neither of its callbacks, so the question for the place stays open for as long as the
    // test runs.
    navigator.geolocation.getCurrentPosition = () => undefined
  })
  await login(page, 'manager')
  // Both ways out are tried in turn; each round first makes sure that the one before has led home.
  for (const leave of [() => pressBackKey(page), () => button(page, '返回').click()]) {
    await expect(home(page)).toBeVisible()
    await followLink(page, '/address-selector')
    await expect(page.getByText('位置权限使用说明')).toBeVisible()
    await leave()
  }
  await expect(home(page)).toBeVisible()
})

test('a reload while the app starts leaves the first press of the back key to the app', async ({ page }) => {
  const reloaded = new Promise<unknown>((done) => {
    // Lets the page ask for its own reload from outside. The promise settles whether the reload
    // succeeds or fails, so the test cannot hang on a failed one.
    void page.exposeFunction('reload', () => page.reload().then(done, done))
  })
  // The browser hears of the reload before it hears of the entry that the app adds.
  await page.addInitScript(() => {
    // Catches the first entry that is added and puts the browser's own function back at once, so
    // later entries pass untouched.
    const add = history.pushState
    history.pushState = function (...entry) {
      history.pushState = add
      // The session's storage outlives a reload, so the mark keeps the second start from reloading
      // again.
      if (!sessionStorage.getItem('reloaded')) {
        sessionStorage.setItem('reloaded', 'yes')
        ;(window as unknown as { reload(): void }).reload()
        // Blocks the page for 15 ms, so that the call for the reload is under way before the entry
        // is added.
        for (const since = performance.now(); performance.now() < since + 15;);
      }
      return add.apply(this, entry)
    }
  })
  await login(page, 'manager')
  // The login may return while the reload is still going on; what follows has to meet the page
  // that comes after it.
  await reloaded
  await expect(home(page)).toBeVisible()
  await followLink(page, '/me/settings')
  await expect(button(page, '关于我们')).toBeVisible()
  // One step back from the settings must end at the home and not outside the app.
  await page.goBack()
  await expect(home(page)).toBeVisible()
})
