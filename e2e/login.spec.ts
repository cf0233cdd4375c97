/*
 * Walks through the login in a browser, from the terms over phone number and SMS code to the home,
 * and then through starts that go wrong. Many tests use the login helper to get past the form and
 * bend single replies with page.route; those about the form itself type into it. A route has to
 * stand before the login or reload that it is meant to hit, and has to be lifted before a retry
 * that should succeed. Storage and clock are bent inside the page, by init scripts where the
 * change must be there before the app starts.
 */
import { expect, type Locator, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { imageCodeOf } from '../gateway/platform/imageCode'
import {
  button,
  field,
  login,
  loseCall,
  openLink,
  phoneOf,
  refusal,
  refuse,
  SMS_CODE,
  test,
  TO_START,
  write,
} from './app'

/**
 * The tab 我的 stands for being logged in: tests that end here only prove that some home came up,
 * not whose.
 */
const expectHome = (page: Page) => expect(page.getByRole('tab', { name: '我的' })).toBeVisible()

const phoneField = (page: Page) => page.getByPlaceholder('请输入手机号')

/** At the login, with the terms agreed to. */
async function openLogin(page: Page) {
  await page.goto('/')
  await page.getByRole('button', { name: '同意并继续' }).click()
  // Wait until the question is gone, so that the next press or key reaches the form and not the
  // dialog over it.
  await expect(page.getByRole('dialog')).toBeHidden()
}

// tap sends touch events and needs a browser context with touch, click sends those of a mouse; the
// form has to focus its field and go on with either.
for (const [hand, press] of [
  ['a thumb', (target: Locator) => target.tap()],
  ['a mouse', (target: Locator) => target.click()],
] as const)
  test(`a new user agrees, logs in with ${hand} and single keys, and stays logged in`, async ({ page }) => {
    await page.goto('/')
    await press(page.getByRole('button', { name: '同意并继续' }))
    await press(phoneField(page))
    // Seven digits, less one, plus five make the eleven of 13800000001, so the blanks have to be
    // set right again after a deletion too.
    await page.keyboard.type('1380000')
    await page.keyboard.press('Backspace')
    await page.keyboard.type('00001')
    await expect(phoneField(page)).toHaveValue('138 0000 0001')
    await press(page.getByRole('button', { name: '下一步' }))
    await expect(page.getByText('验证码发送成功')).toBeVisible()
    await page.keyboard.type(SMS_CODE)
    await expectHome(page)

    await page.reload()
    await expectHome(page)
    await expect(phoneField(page)).toBeHidden()
  })

test('a number can be corrected in its middle, also across the blanks between its digits', async ({
  page,
}) => {
  await openLogin(page)
  const field = phoneField(page)
  await write(field, '13800020001')
  await field.press(TO_START)
  // The field shows 138 0002 0001, so eight steps put the caret right behind the 2. The two
  // deletions take 2 and 0, and 13 goes in at the same place, which works only if the caret
  // survives each new formatting.
  for (let step = 0; step < 8; step++) await field.press('ArrowRight')
  await field.press('Backspace')
  await field.press('Backspace')
  await page.keyboard.type('13')
  await expect(field).toHaveValue('138 0013 0001')
  // Moves the caret from behind the 3 to behind the blank.
  await page.keyboard.press('ArrowRight')
  await page.keyboard.press('Backspace') // the blank takes the 3 with it
  await page.keyboard.type('7')
  await expect(field).toHaveValue('138 0017 0001')
  await page.keyboard.type('5') // one digit too many
  await expect(field).toHaveValue('138 0017 0001')
  await page.keyboard.press('ControlOrMeta+A')
  // insertText arrives as one input without key events, much like a paste. The country code and
  // the blanks have to go before the digits are counted, or the number would be cut at the wrong
  // end.
  await page.keyboard.insertText('+86 139 0000 0002')
  await expect(field).toHaveValue('139 0000 0002')
})

test('who goes back from the terms is at the login, and not asked again', async ({ page }) => {
  await page.goto('/')
  const question = page.getByRole('dialog', { name: '用户协议和隐私政策' })
  await question.getByRole('link', { name: '《用户协议》' }).click()
  // The terms were never agreed to here: the way back from reading them has to end at the form
  // without the question.
  await button(page, '返回').click()
  await expect(phoneField(page)).toBeVisible()
  await page.waitForTimeout(900) // a question that comes late would be here by then
  await expect(question).toBeHidden()
})

test('what is tracked after a start names the user and his device', async ({ page }) => {
  await login(page, 'manager')
  await expectHome(page)
  await page.reload() // quicker than the first start: the files are here already
  const batch = page.waitForRequest(/tracking\/batch/)
  const { base } = (await batch).postDataJSON()
  // Further members of the batch are ignored. The uid has to be a string with at least one digit,
  // so neither an empty one nor a number passes.
  expect(base).toMatchObject({ com: { uid: expect.stringMatching(/\d/) }, sys: { plat: 'android' } })
})

test('an unknown number has to read a picture first, with the keyboard always where the user types', async ({
  page,
}) => {
  let key = ''
  // Keeps the uuid of the latest request that carries one; requests without it leave the key as it
  // was. The pattern stops at the first character that is no letter, digit or underscore.
  page.on('request', (request) => (key = request.url().match(/uuid=(\w+)/)?.[1] ?? key))
  const pictureField = page.getByRole('textbox', { name: '图形验证码' })
  await page.goto('/')
  await page.getByRole('button', { name: '同意并继续' }).click()
  // The last eight digits of the clock make a number that is new on each run: 1700000123456 gives
  // 13300123456. They repeat only after 100,000,000 ms, a good 27 hours.
  await write(phoneField(page), `133${String(Date.now()).slice(-8)}`)
  await page.getByRole('button', { name: '下一步' }).click()

  // The test never clicks into the picture field or the code field, so the keys arrive only if the
  // app moves the focus itself, also after the wrong answer.
  await expect(pictureField).toBeEditable()
  await page.keyboard.type('0000')
  await page.keyboard.press('Enter')
  await expect(page.getByText('图形验证码错误')).toBeVisible()
  await expect(pictureField).toBeEditable()
  // The key is read as late as this because a refused answer may bring a new picture with another
  // uuid.
  await page.keyboard.type(imageCodeOf(key))
  await page.keyboard.press('Enter')
  await expect(page.getByText('验证码发送成功')).toBeVisible()
  await page.keyboard.type(SMS_CODE)
  await expect(page.getByText('商户入驻').first()).toBeVisible()
})

test('a wrong code stays in sight and says why, and the next key begins another one', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: '同意并继续' }).click()
  await write(phoneField(page), phoneOf('sales'))
  await page.getByRole('button', { name: '下一步' }).click()
  await expect(page.getByText('验证码发送成功')).toBeVisible()
  await page.keyboard.type('000000')
  await expect(page.getByText('验证码错误，请重新输入')).toBeVisible()
  await expect(field(page, '验证码')).toBeFocused()
  await expect(field(page, '验证码')).toHaveValue('000000')
  // The six zeros still fill the field. The first key has to clear them, or the right code would
  // find no room.
  await page.keyboard.type(SMS_CODE)
  await expectHome(page)
})

// satisfies checks each pair against the type of loseCall and gives page and endpoint in the
// second one their types.
for (const [failure, fail] of [
  ['was lost on a weak network', loseCall],
  ['a busy server refuses', (page, endpoint) => refuse(page, endpoint, '系统繁忙')],
] satisfies [string, typeof loseCall][]) {
  test(`a code that ${failure} is sent again by one press`, async ({ page }) => {
    await openLogin(page)
    await write(phoneField(page), phoneOf('sales'))
    await button(page, '下一步').click()
    await expect(page.getByText('验证码发送成功')).toBeVisible()
    // Set only after the code was sent, so that just the login call fails. Nothing here lifts the
    // failure, so the helper has to let the second call through.
    await fail(page, Apis.user.loginByCode)
    await page.keyboard.type(SMS_CODE)
    await button(page, '重新登录').click()
    await expectHome(page)
  })
}

for (const [code, words] of [
  [4001, '登录已失效，请重新登录'],
  [4002, '您的账号已在其他地方登录。'],
] as const) {
  test(`the reply code ${code} leads back to the login with the server's words`, async ({ page }) => {
    await page.route(/\/api\//, async (route) => {
      await page.waitForLoadState() // on a slow machine the message would go before the page has loaded
      await route.fulfill({ json: { code, success: false, data: null, desc: words } })
    })
    await login(page, 'manager')
    await expect(page.getByText(words)).toBeVisible()
    await expect(phoneField(page)).toBeVisible()

    // With the server well again, a login that was merely hidden would come back on reload; the
    // phone field shows that it is gone.
    await page.unrouteAll()
    await page.reload()
    await expect(phoneField(page)).toBeVisible()
  })
}

/**
 * The envelope of a successful reply around any data, also data of a shape that the app does not
 * expect.
 */
const answered = (data: unknown) => ({ json: { code: 200, success: true, data, desc: '' } })

/** What keeps a start from loading the user, and what he reads then. */
const failures = [
  ['a lost connection', /\/api\//, 'abort', '网络拥堵，请检查网络连接'],
  ['a gateway that knows nobody', /\/api\//, { status: 401, body: '' }, '服务器开小差，请稍后再试'],
  ['a store that cannot be asked', /get-stores-by-user-id/, { status: 502 }, '服务器开小差，请稍后再试'],
  ['a record without members', /get-user-info/, answered({}), '无法读取用户信息，请稍后再试'],
] as const

// The word abort breaks the connection, while an object is sent as the reply. Neither may drop the
// login, not even the status 401: once the route is lifted, 重新加载 alone has to lead home.
for (const [failure, calls, answer, words] of failures) {
  test(`${failure} ends no login, and the user may try again`, async ({ page }) => {
    await page.route(calls, (route) => (answer === 'abort' ? route.abort() : route.fulfill(answer)))
    await login(page, 'excavator')
    await expect(page.getByText(words)).toBeVisible()
    await page.unroute(calls)
    await page.getByRole('button', { name: '重新加载' }).click()
    await expectHome(page)
  })
}

test('a store record that is refused, or none, keeps neither drivers nor new merchants out', async ({
  page,
}) => {
  const store = /get-stores-by-user-id/
  await page.route(store, (route) => route.fulfill(refusal('系统繁忙')))
  await login(page, 'driver')
  await expectHome(page)
  await page.unroute(store)
  // Success with an empty list, unlike the refusal before: for a new merchant this is the normal
  // state and leads to 立即入驻.
  await page.route(store, (route) => route.fulfill(answered([])))
  await login(page, 'newMerchant')
  await expect(button(page, '立即入驻')).toBeVisible()
})

test('a busy server does not take the staff of a store for new merchants', async ({ page }) => {
  const store = /get-stores-by-user-id/
  await login(page, 'manager')
  await expectHome(page)
  await page.route(store, (route) => route.fulfill(refusal('系统繁忙')))
  await login(page, 'manager')
  // The refusal that a driver passes unharmed has to stop the manager here: taken for a missing
  // store, it would show him 立即入驻.
  await expect(page.getByText('系统繁忙')).toBeVisible()
  await page.unroute(store)
  await button(page, '重新加载').click()
  await expectHome(page)
})

test('who has lost his store gets in by his next login', async ({ page }) => {
  await login(page, 'manager')
  await expectHome(page)
  // This route stays to the end. The start with the old login shows the refusal as an error, while
  // the fresh login after it gets the same reply and goes on to 立即入驻.
  await page.route(/get-stores-by-user-id/, (route) => route.fulfill(refusal('您还没有门店')))
  await page.reload()
  await expect(page.getByText('您还没有门店')).toBeVisible()
  await button(page, '退出登录').click()
  await button(page, '确定').click()
  await button(page, '同意并继续').click()
  await write(phoneField(page), phoneOf('manager'))
  await button(page, '下一步').click()
  await write(field(page, '验证码'), SMS_CODE)
  await expect(button(page, '立即入驻')).toBeVisible()
})

test('who goes on as the minute of his last code runs out is not told of a new one', async ({ page }) => {
  await openLogin(page)
  await write(phoneField(page), phoneOf('sales'))
  await button(page, '下一步').click()
  await expect(page.getByText('验证码发送成功')).toBeVisible()
  await button(page, '返回').click()
  // The message of the first code has to be gone, or the check after the next press could not tell
  // it from a new one.
  await expect(page.getByText('验证码发送成功')).toBeHidden()
  // The minute ends between the press and the next step's own look at it.
  await page.evaluate(() => {
    const key = 'login:getCode:timestamp'
    const read = Storage.prototype.getItem
    let looks = 0
    Storage.prototype.getItem = function (name) {
      if (name !== key) return read.call(this, name)
      // looks++ is 0 at the first read, which makes the stamp 59 seconds old and still within the
      // minute; each later read finds it 61 seconds old. Other keys go to the real getItem.
      return JSON.stringify({ value: Date.now() - (looks++ ? 61_000 : 59_000) })
    }
  })
  await button(page, '下一步').click()
  await expect(button(page, '重新获取')).toBeVisible()
  // No code was sent by that press, so nothing may say so; only 重新获取 below brings the message.
  await expect(page.getByText('验证码发送成功')).toBeHidden()
  await button(page, '重新获取').click()
  await expect(page.getByText('验证码发送成功')).toBeVisible()
})

test('who switches the network on elsewhere comes back to an app that loads', async ({ page }) => {
  await page.route(/\/api\//, (route) => route.abort())
  await login(page, 'driver')
  await expect(button(page, '重新加载')).toBeVisible()
  await page.unroute(/\/api\//)
  // Sent by hand, as the browser does when the user returns. Nobody presses 重新加载, so the app has
  // to try again by itself, and the route must be lifted before.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expectHome(page)
})

test('a home appears though its file got lost on the way', async ({ page }) => {
  // Only the first request for the file fails, so a second try can succeed. The pattern has to
  // keep matching the built file name, or nothing gets lost and the test proves nothing.
  await page.route(/\/RootTabs-\w+\.js/, (route) => route.abort(), { times: 1 })
  await login(page, 'driver')
  await expectHome(page)
})

test('who does not get in may log out, though the server does not hear of it', async ({ page }) => {
  await page.route(/\/api\//, (route) => route.fulfill({ status: 403 }))
  await login(page, 'manager')
  await button(page, '退出登录').click()
  await button(page, '确定').click()
  await expect(phoneField(page)).toBeVisible()
  // Every call still answers 403, the one for logging out included, so the login has to be removed
  // on the phone whatever the server says.
  await page.reload()
  await expect(phoneField(page)).toBeVisible()
})

test('a phone whose clock is wrong is told so, and keeps its login', async ({ page }) => {
  await login(page, 'manager')
  await expectHome(page)
  // Runs before the app's own scripts on each load and sets the clock one hour ahead.
  // sessionStorage outlives a reload, so the flag set further down gives the next load the right
  // time.
  await page.addInitScript(() => {
    const now = Date.now
    const isWrong = !sessionStorage.getItem('clock set')
    if (isWrong) Date.now = () => now() + 3_600_000
  })
  await page.reload()
  await expect(page.getByText('手机时间不准确，请校准后重试')).toBeVisible()
  await page.evaluate(() => sessionStorage.setItem('clock set', 'yes'))
  await page.reload()
  await expectHome(page)
})

test('lists that are none harm nobody', async ({ page }) => {
  // A string where an array belongs: 'none' is not empty and has a length of 4, so a mere look at
  // either lets it pass, but it has no map.
  await page.route(/permission-(tree-)?list/, (route) => route.fulfill(answered({ list: 'none' })))
  await login(page, 'manager')
  await expectHome(page)
})

test('a full phone lets the user in for this time', async ({ page }) => {
  await page.addInitScript(() => {
    const write = Storage.prototype.setItem
    Storage.prototype.setItem = function (key, value) {
      // Only keys with TOKEN or USER in them fail, the rest are written as usual. The login then
      // has nowhere to live but in memory, yet the home has to come up after the warning.
      if (/TOKEN|USER/.test(key)) throw new DOMException('The quota has been exceeded.', 'QuotaExceededError')
      write.call(this, key, value)
    }
  })
  await openLogin(page)
  await write(phoneField(page), phoneOf('manager'))
  await page.getByRole('button', { name: '下一步' }).click()
  await write(page.getByRole('textbox', { name: '验证码' }), SMS_CODE)
  await expect(page.getByText('手机存储空间不足')).toBeVisible()
  await expectHome(page)
})

test('a tab follows the login of another, and sends nothing as the old user', async ({ page, context }) => {
  await login(page, 'manager')
  await expectHome(page)
  // Pages of one context share localStorage, so a login here replaces what the first tab would
  // read there, while that tab still holds the old user in memory.
  const other = await context.newPage()
  await openLink(other, '/me/settings')
  // The first tab sleeps, hears of nothing, and wakes with a call of its own.
  await page.evaluate(() =>
    window.addEventListener('storage', (event) => event.stopImmediatePropagation(), true),
  )
  await button(other, '退出登录').click()
  await button(other, '确定').click()
  await write(phoneField(other), phoneOf('driver'))
  await other.getByRole('button', { name: '下一步' }).click()
  await write(other.getByRole('textbox', { name: '验证码' }), SMS_CODE)
  await expectHome(other)

  // Collects the store that each call of the first tab names, from before its first press on.
  const senders = new Set<string | undefined>()
  page.on('request', (request) => {
    if (/\/api\//.test(request.url())) senders.add(request.headers().storeid)
  })
  await page.getByRole('tab', { name: '我的' }).click()
  await expect(page.getByText('刘大勇')).toBeVisible()
  // Exactly one entry, and that without a store: the manager's store id would add a second, and no
  // call at all would leave the list empty.
  expect([...senders]).toEqual([undefined])
})

test('a tab goes to the login as soon as another logs out', async ({ page }) => {
  await login(page, 'manager')
  await expectHome(page)
  await page.evaluate(() => {
    // A page gets no storage event for its own changes, so the event that another tab would cause
    // is sent by hand.
    localStorage.removeItem('TOKEN_KEY')
    window.dispatchEvent(new StorageEvent('storage', { key: 'TOKEN_KEY' }))
  })
  await expect(phoneField(page)).toBeVisible()
})

test("a merchant's start picture comes once and stands until his home does", async ({ page }) => {
  await login(page, 'merchant')
  await expectHome(page)
  await page.evaluate(() => {
    const splash = { image: 'service', localImage: '/pictures/poster/service.svg' }
    localStorage.setItem('SPLASH_SCREEN_IMAGE_KEY', JSON.stringify({ value: splash }))
  })
  let count = 0
  // Both this function and the script below have to be in place before the reload, which is the
  // start being watched; the function stays on window through it.
  await page.exposeFunction('countPicture', () => void count++)
  await page.addInitScript(() => {
    const picture = '[aria-label="启动画面"]'
    const { countPicture } = window as unknown as { countPicture: () => void }
    new MutationObserver((changes) => {
      const added = changes.flatMap(({ addedNodes }) => [...addedNodes])
      // An observer reports only the root of what was inserted, so the picture is sought in the
      // node itself and beneath it. Several nodes of one batch count once.
      if (
        added.some(
          (node) => node instanceof Element && (node.matches(picture) || node.querySelector(picture)),
        )
      )
        countPicture()
    }).observe(document, { childList: true, subtree: true })
  })
  await page.reload()
  await expect.poll(() => count).toBe(1)
  await expectHome(page)
  await expect(page.getByLabel('启动画面')).toBeHidden()
  // Looked at again once the home stands: a picture that was taken out and put in anew would have
  // made it 2.
  expect(count).toBe(1)
})
