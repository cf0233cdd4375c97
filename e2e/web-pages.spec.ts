// The platform's pages inside the app, and what they do with it.
import { expect, type FrameLocator } from '@playwright/test'
import {
  button,
  chooseFiles,
  followLink,
  holdBack,
  login,
  loseAnswer,
  openLink,
  photo,
  test,
  webPage,
  write,
} from './app'

/** Sends a message from the page's bench; without data the example that stands there. */
async function send(web: FrameLocator, type: string, data?: unknown) {
  const form = web.locator(`form[data-type="${type}"]`)
  if (!(await form.isVisible()))
    await web.locator('summary', { has: web.locator(`code:text-is("${type}")`) }).click()
  if (data !== undefined) await write(form.getByRole('textbox'), JSON.stringify(data))
  await form.getByRole('button').click()
}

const log = (web: FrameLocator) => web.locator('#log')

test('a new merchant applies on a page, which uploads, tells the screen beneath and closes itself', async ({
  page,
}) => {
  const phone = `139${String(Date.now()).slice(-8)}` as const
  await login(page, phone)
  await page.getByRole('button', { name: '立即入驻' }).last().click()

  const web = webPage(page)
  await web.getByText('页面与应用的消息').click()
  await send(web, 'getBaseData')
  await expect(log(web)).toContainText(`"userName": "用户${phone.slice(-4)}"`)

  await write(web.getByLabel('商户名称'), '武汉新程设备租赁')
  await chooseFiles(page, web.getByRole('button', { name: '上传照片' }), '从相册选择', photo)
  await expect(web.getByAltText(photo.name)).toBeVisible()
  await web.getByRole('button', { name: '提交申请' }).click()

  // The guide beneath has become the application's record.
  await expect(web.getByText('审核中')).toBeVisible()
  await expect(page.locator('iframe')).toHaveCount(1)
  await expect(web.getByText('武汉新程设备租赁')).toBeVisible()
})

test('a photo that a page could not send is asked about on that page, until it is sent', async ({ page }) => {
  await page.clock.install()
  await login(page, 'newMerchant')
  await openLink(page, '/single-webview', { uri: '/v2/pages/merchant/apply' })
  const web = webPage(page)
  const lose = await holdBack(page, '**/storage/**', (route) => route.abort())
  await chooseFiles(page, web.getByRole('button', { name: '上传照片' }), '从相册选择', photo)
  await followLink(page, '/merchant/coupon/list')
  lose()
  await expect(page.getByTestId('loading')).toBeHidden()
  const again = button(page, '重新上传')
  await expect(again).toBeHidden()
  await button(page, '返回').last().click()
  await expect(again).toBeVisible()
  await page.evaluate(() => history.back())
  await page.waitForTimeout(300)
  await page.unroute('**/storage/**')
  await page.clock.fastForward('05:00') // back in the network
  await again.click()
  await expect(web.getByAltText(photo.name)).toBeVisible()
})

test('a list on a page tells what was saved on the screen to which it led', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/single-webview', { uri: '/v2/pages/repair/identify-damage-list' })
  const row = webPage(page).getByText('待定损').first()
  const machine = (await row.innerText()).replace('待定损', '')
  await row.click()
  await webPage(page).getByRole('button', { name: '查看' }).click()
  await webPage(page).getByRole('button', { name: '去定损' }).click()
  await page.getByRole('checkbox').first().click()
  await button(page, '添加').last().click()
  await page.getByRole('radio', { name: '补漆费' }).click()
  await write(page.getByRole('textbox').first(), '260')
  await button(page, '保存').click()
  await button(page, '提交').click()
  await expect(webPage(page).getByText(`${machine}260.00元`)).toBeVisible()
})

test('a page from elsewhere learns nothing, though its address names the platform', async ({ page }) => {
  // Data about the user that arrives late must not reload the pages.
  await page.route(/getColoring/, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 2000))
    await route.continue()
  })
  await login(page, 'manager')
  await openLink(page, '/single-webview', { uri: '/v2/pages/toolbox/ad' })
  const own = webPage(page)
  await expect(own.getByText('已带上登录信息')).toBeVisible()
  const address = new URL((await page.locator('iframe').getAttribute('src')) ?? '')

  const foreign = `http://localhost:${address.port}/v2/pages/toolbox/ad?from=${address.origin}`
  await send(own, 'push', { uri: foreign, webview: '/single-webview' })
  await expect(page.locator('iframe')).toHaveCount(2)
  const other = webPage(page)
  await expect(other.getByText('没有登录信息')).toBeVisible()
  await send(other, 'getBaseData')
  await send(other, 'getRouteParams')
  await send(other, 'setError', { type: 'oom' })
  await send(other, 'back')
  await expect(log(other)).toContainText('发出 back')

  // When the platform's own page leads to a foreign address, that address hears none of the messages.
  await page.goBack()
  await expect(page.locator('iframe')).toHaveCount(1)
  await send(own, 'eventListener', { key: 'NOTE' })
  await send(own, 'eventEmit', { key: 'NOTE', data: 'secret' })
  await expect(log(own)).toContainText('收到 eventListener_NOTE')
  await own.locator('body').evaluate((_, url) => location.assign(url), foreign)
  await expect(own.getByText('没有登录信息')).toBeVisible()
  await followLink(page, '/webview', { uri: '/v2/pages/toolbox/ad' })
  await send(webPage(page), 'eventEmit', { key: 'NOTE', data: 'secret' })
  await send(webPage(page), 'back')
  await expect(page.locator('iframe')).toHaveCount(1)
  await expect(log(own)).not.toContainText('收到')
})

test('a page that a link opens at the start gets the flag of the last start', async ({ page }) => {
  await login(page, 'manager')
  await page.waitForFunction(() => localStorage.getItem('FLAG_KEY'))
  await page.route(/getColoring/, (route) => route.abort())
  await openLink(page, '/single-webview', { uri: '/v2/pages/toolbox/ad' })
  await expect(page.locator('iframe')).toHaveAttribute('src', /[&?]flag=stable&/)
})

test('a page asks for a machine, and the search by number hands it over', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/single-webview', { uri: '/v2/pages/toolbox/ad' })
  const web = webPage(page)
  await send(web, 'deviceSearch')
  await write(page.getByLabel('自编号或出厂编号'), '0012')
  await page.getByText('JC0012').click()
  await expect(page.getByLabel('自编号或出厂编号')).toHaveCount(0)
  await expect(log(web)).toContainText('"selfNo": "JC0012"')
})

test('a page that does not load can be loaded again, and one that talks nonsense harms nothing', async ({
  page,
}) => {
  await login(page, 'manager')
  const isBroken = /toolbox\/ad/
  await page.route(isBroken, (route) => route.abort())
  await openLink(page, '/single-webview', { uri: '/v2/pages/toolbox/ad' })
  await expect(page.getByText('出错了 请重试')).toBeVisible()
  await page.unroute(isBroken)
  await page.getByRole('button', { name: '重新加载' }).click()

  const web = webPage(page)
  await expect(web.getByRole('heading', { name: '工具箱' })).toBeVisible()
  await expect(page.getByText('出错了 请重试')).toHaveCount(0)
  await web.locator('body').evaluate(() => {
    for (const text of ['{', 'null', '{"type":"nothing"}', '{"type":"push"}', '{"type":"eventListener"}']) {
      window.parent.postMessage(text, '*')
    }
  })
  await send(web, 'device')
  await expect(log(web)).toContainText('"isAndroid": true')
  await send(web, 'setError', { type: 'network' })
  await page.getByRole('button', { name: '返回首页' }).click()
  await expect(page.getByText('工作台')).toBeVisible()
})

for (const closing of [
  { type: 'back' },
  { type: 'replace', data: { routeType: 'NATIVE', uri: '/me/settings/rule' } },
]) {
  test(`a page closes by "${closing.type}" and opens another screen in one go`, async ({ page }) => {
    await login(page, 'manager')
    await openLink(page, '/single-webview', { uri: '/v2/pages/toolbox/ad' })
    const web = webPage(page)
    await expect(web.getByRole('heading', { name: '工具箱' })).toBeVisible()
    await web.locator('body').evaluate((_, message) => {
      const about = { routeType: 'NATIVE', uri: '/me/settings/about' }
      for (const one of [message, { type: 'push', data: about }]) {
        window.parent.postMessage(JSON.stringify(one), '*')
      }
    }, closing)
    await expect(page.getByText('关于我们')).toBeVisible()
    await expect(page.locator('iframe')).toHaveCount(0)
  })
}

test('who got no answer on a page has his choice taken back before he confirms the next', async ({
  page,
}) => {
  await login(page, 'manager')
  await openLink(page, '/single-webview', { uri: '/v2/pages/suspension/list' })
  const confirm = webPage(page).getByRole('button', { name: '确认报停' })
  const confirmed = webPage(page).getByText(/已确认/)
  await expect(confirm).toBeVisible()
  await loseAnswer(page, { url: '/v2/pages/suspension/list' })
  await confirm.click()
  await expect(confirmed).toHaveCount(1)
  await confirm.click()
  await expect(webPage(page).getByText('该申请已处理，请重新打开')).toBeVisible()
  await expect(confirmed).toHaveCount(1)
  await webPage(page).getByRole('radio').check()
  await confirm.click()
  await expect(confirmed).toHaveCount(2)
})

test('a sum stays as it was typed when the answer gets lost and the page has changed meanwhile', async ({
  page,
}) => {
  await login(page, 'manager')
  const code = ['/single-webview', { uri: '/pay-code/order/21063' }] as const
  await openLink(page, ...code)
  const web = webPage(page)
  const paid = web.locator('dt', { hasText: '已付' }).locator('+ dd')
  const before = parseFloat(await paid.innerText())
  const sum = web.getByRole('spinbutton')
  const pay = web.getByRole('button', { name: '模拟客户付款' })
  await write(sum, '120')
  await loseAnswer(page, { url: '/pay-code/order/21063' })
  await pay.click()
  await expect(web.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await expect(paid).toHaveText(`${(before + 120).toFixed(2)} 元`)
  await expect(sum).toHaveValue('120')
  await pay.click()
  await expect(page.locator('iframe')).toHaveCount(0)
  await openLink(page, ...code)
  await expect(paid).toHaveText(`${(before + 120).toFixed(2)} 元`)
})
