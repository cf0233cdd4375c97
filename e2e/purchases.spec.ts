// Money that a merchant spends on leads: he pays once, what he was shown, and finds what he has bought.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  call,
  followLink,
  holdBack,
  login,
  loseAnswer,
  openLink,
  pressFor,
  refuse,
  test,
  webPage,
  type Who,
} from './app'

const { lead: market, pay } = Apis.merchant

type Phone = {
  wechatOutcome?: string
  dialled?: number
  devicePrograms?: { wechat?: object; links?: object }
}

/** WeChat and a dialler; the gateway plays WeChat's end of the payment as `wechatOutcome` says. */
const bringPrograms = () => {
  const phone = window as Phone
  phone.devicePrograms = {
    links: { canOpen: () => true, open: () => void (phone.dialled = (phone.dialled ?? 0) + 1) },
    wechat: {
      isInstalled: () => true,
      async pay(payload: object) {
        const body = JSON.stringify({ ...payload, outcome: phone.wechatOutcome })
        const reply = await fetch('/wechat/pay', { method: 'POST', body })
        const result = (await reply.json()) as { errCode: number }
        if (result.errCode === -2) throw Object.assign(new Error('cancelled'), { code: -2 })
        return result
      },
    },
  }
  localStorage.setItem('phone_call_click', JSON.stringify({ value: 1 }))
}
const letWechat = (page: Page, outcome: string) =>
  page.evaluate((wanted) => void ((window as Phone).wechatOutcome = wanted), outcome)

const returnToApp = (page: Page) => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))

const timesDialled = (page: Page) => page.evaluate(() => (window as Phone).dialled ?? 0)

async function start(page: Page, who: Who) {
  await page.addInitScript(bringPrograms)
  return login(page, who)
}

/** A lead that nobody has bought. Other journeys take the first ones. */
async function freshLead(token: string, isFree: boolean) {
  const found = await call(market.list, { page: 1, size: 100, orderField: 3, methodVersion: 2 }, token)
  const lead = found?.records?.findLast(
    (lead) => lead?.leadsPurchaseStatus === 1 && !lead.orderInfo && (lead.standardPrice === 0) === isFree,
  )
  return { id: String(lead?.leadId), title: lead?.leadsDesc ?? '' }
}

const orderOf = async (leadsId: string, token: string) =>
  (await call(market.detail, { leadsId, methodVersion: '2' }, token))?.orderInfo

const countCalls = (page: Page, url: string) => {
  const calls: unknown[] = []
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().endsWith(url)) calls.push(request.postDataJSON())
  })
  return calls
}

test('a card pack bought at the second try lowers the price of a lead, together with a coupon', async ({
  page,
}) => {
  const token = await start(page, 'excavator')
  const receipt = { outTradeNo: `card-${Date.now()}`, verifyBody: { productIdentifier: 'recharge.60' } }
  await call(pay.applePayVerify, receipt, token)
  await openLink(page, '/merchant/cardpack/buy')
  const buy = async () => {
    await page.getByText('全品类线索月卡').first().click()
    await button(page, '199元购买').click()
    await page.getByRole('radio', { name: /微信支付/ }).click()
  }
  await buy()
  await page.getByRole('radio', { name: /余额不足，可组合支付/ }).click()
  await expect(page.getByText(/^支付 ¥\d/)).toHaveCount(2)
  await letWechat(page, 'cancel')
  await button(page, '确认组合支付199元').click()
  await expect(page.getByText('支付取消')).toBeVisible()
  await expect(button(page, '确认组合支付199元')).toBeHidden()

  await letWechat(page, 'success')
  await buy()
  await button(page, '确认支付199元').click()
  await expect(page.getByText('购卡成功')).toBeVisible()
  await page.getByText('查看已购卡').click()
  await expect(page.getByRole('tab', { name: '卡', exact: true })).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByText('全品类线索月卡').first()).toBeVisible()

  const { id } = await freshLead(token, false)
  await followLink(page, '/merchant/lead/detail', { id })
  await button(page, '立即联系').click()
  await expect(page.getByText('已为您选择最优抵扣方案')).toBeVisible()
  await expect(page.getByText('已为您选择最佳优惠方案')).toBeVisible()
  const payButton = page.getByRole('button', { name: /^确认(支付|购买)/ })
  const recommended = await payButton.innerText()

  // Confirming the same discounts again keeps them all, the coupon too.
  const asked = countCalls(page, market.paymentConfirm.url)
  await page.getByText('已为您选择最优抵扣方案').click()
  await button(page, '确认').click()
  await expect(page.getByText('已为您选择最佳优惠方案')).toBeVisible()
  expect(asked).toHaveLength(0)

  // The card is taken off on a slow network: the old price stays until the new one arrives.
  const answer = await holdBack(page, `**${market.paymentConfirm.url}`)
  await page.getByText('已为您选择最优抵扣方案').click()
  await expect(payButton).toBeHidden()
  await page.evaluate(() => history.back()) // to the payment, not out of the sheet
  await page.getByText('已为您选择最优抵扣方案').click()
  await page
    .getByRole('checkbox', { name: /全品类线索月卡/ })
    .first()
    .click()
  await button(page, '确认').click()
  await expect(payButton).toHaveText(recommended)
  answer()
  await expect(page.getByText('最高可抵扣15元')).toBeVisible()
  await expect(payButton).not.toHaveText(recommended)
  await page.unroute(`**${market.paymentConfirm.url}`)
  await button(page, '关闭').click()
  await expect(payButton).toBeHidden()

  await button(page, '立即联系').click()
  await expect(payButton).toHaveText(recommended)
  const purchases = countCalls(page, market.purchase.url)
  await payButton.dblclick()
  await expect(page.getByText('购买成功')).toBeVisible()
  expect(purchases).toHaveLength(1)
  const order = await orderOf(id, token)
  expect(recommended).toBe(order?.paymentPrice ? `确认支付${order.paymentPrice}元` : '确认购买')
  expect(order).toMatchObject({ orderStatus: 10, cardDiscountAmount: 15 })

  await followLink(page, '/merchant/coupon/list', { tab: 'cardpack' })
  await page.getByRole('button', { name: /^全品类线索月卡/ }).click()
  await page.getByText('查看详情').click()
  await expect(page.getByText('线索抵扣').first()).toBeVisible()
  await expect(page.getByText('-15元').first()).toBeVisible()
  await followLink(page, '/merchant/coupon/invalid-list')
  await expect(page.getByText('仅展示最近30天使用的优惠券')).toBeVisible()
})

test('nobody leaves a payment that is under way, and only his own answer tells how it ended', async ({
  page,
}) => {
  await start(page, 'merchant')
  await openLink(page, '/merchant/cardpack/buy')
  await pressFor(page.getByText('剪叉车线索周卡').first(), button(page, '49元购买'))
  await button(page, '49元购买').click()
  await page.getByRole('radio', { name: /微信支付/ }).click()
  const pay = button(page, '确认支付49元')
  const tryToLeave = async () => {
    await expect(page.getByTestId('loading')).toBeVisible()
    await page.evaluate(() => history.back())
    await page.keyboard.press('Escape')
    await page.mouse.click(180, 60) // beside the sheet
    await page.waitForTimeout(300)
    await expect(page.getByText('支付', { exact: true })).toBeVisible()
  }

  const question = page.getByText('请确认支付是否已完成')
  const payAgain = async () => {
    await expect(question).toBeVisible()
    await page.evaluate(() => history.back())
    await page.keyboard.press('Escape')
    await page.waitForTimeout(300)
    await button(page, '遇到问题，重新支付').click()
  }

  const place = await holdBack(page, `**${Apis.merchant.cardPack.purchase.url}`)
  await letWechat(page, 'silence')
  await pay.click()
  await tryToLeave()
  const isInWechat = page.waitForRequest('**/wechat/pay')
  place()
  await isInWechat
  await page.evaluate(() => history.back())
  await payAgain()

  // A message brings him back, to another screen.
  const isThereAgain = page.waitForRequest('**/wechat/pay')
  await pay.click()
  await isThereAgain
  await followLink(page, '/merchant/coupon/list')
  await returnToApp(page)
  await expect(page.getByTestId('loading')).toBeHidden()
  await expect(question).toBeHidden()
  await button(page, '返回').last().click()
  await payAgain()

  const report = await holdBack(page, `**${Apis.merchant.pay.cancel.url}`)
  const answer = await holdBack(page, '**/wechat/pay')
  await letWechat(page, 'cancel')
  const isAsked = page.waitForRequest('**/wechat/pay')
  await pay.click()
  await isAsked
  await page.evaluate(() => history.back())
  await expect(question).toBeVisible()
  // WeChat's answer takes the question from under his finger, before anything else lies over the sheet.
  await page.evaluate(() =>
    new MutationObserver((_, watcher) => {
      if (document.body.textContent.includes('请确认支付是否已完成')) return
      watcher.disconnect()
      const press = new MouseEvent('click', { bubbles: true, cancelable: true })
      document.elementFromPoint(180, 60)?.dispatchEvent(press) // beside the sheet
    }).observe(document.body, { childList: true, subtree: true }),
  )
  answer()
  await tryToLeave()
  report()
  await expect(page.getByText('支付取消')).toBeVisible()
  await expect(pay).toBeHidden()
})

test('who got no answer to his order sees what he has left before he can pay again', async ({ page }) => {
  await start(page, 'merchant')
  await loseAnswer(page, Apis.merchant.cardPack.purchase)
  await openLink(page, '/merchant/cardpack/buy')
  const buy = async () => {
    await pressFor(page.getByText('剪叉车线索周卡').first(), button(page, '49元购买'))
    await button(page, '49元购买').click()
  }
  const pay = button(page, '确认支付49元')
  await buy()
  await pay.click()
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await expect(page.getByText('购卡成功')).toHaveCount(0)
  await expect(pay).toBeHidden()
  const answer = await holdBack(page, `**${Apis.merchant.merchantMetricsDetails.url}*`)
  await buy()
  await page.waitForTimeout(1000)
  await expect(pay).toBeHidden()
  answer()
  await expect(pay).toBeVisible()
})

test('who has just paid calls the customer, however long the record of the lead takes', async ({ page }) => {
  const token = await start(page, 'manager')
  const receipt = { outTradeNo: `paid-${Date.now()}`, verifyBody: { productIdentifier: 'recharge.100' } }
  await call(pay.applePayVerify, receipt, token)
  const { id } = await freshLead(token, false)
  await openLink(page, '/merchant/lead/detail', { id })
  await button(page, '立即联系').click()
  const payButton = page.getByRole('button', { name: /^确认(支付|购买)/ })
  await expect(payButton).toBeVisible()

  const answer = await holdBack(page, `**${market.detail.url}*`)
  const prices = countCalls(page, market.paymentConfirm.url)
  await payButton.click()
  await expect(page.getByText('购买成功')).toBeVisible()
  await button(page, '立即联系').click()
  await expect.poll(() => timesDialled(page)).toBe(1)
  expect(prices).toHaveLength(0)
  answer()
  await expect(page.getByRole('heading', { name: /^通话记录/ })).toBeVisible()
})

test('who has lost the answer to his payment and the lead with it loads it before he pays again', async ({
  page,
}) => {
  const token = await start(page, 'manager')
  const receipt = { outTradeNo: `lost-${Date.now()}`, verifyBody: { productIdentifier: 'recharge.100' } }
  await call(pay.applePayVerify, receipt, token)
  const { id } = await freshLead(token, false)
  await openLink(page, '/merchant/lead/detail', { id })
  await button(page, '立即联系').click()
  const detail = `**${market.detail.url}*`
  await loseAnswer(page, market.purchase)
  await page.route(detail, (route) => route.abort())
  await page.getByRole('button', { name: /^确认(支付|购买)/ }).click()
  await expect(button(page, '重新加载')).toBeVisible()
  await page.unroute(detail)
  await button(page, '重新加载').click()
  await button(page, '立即联系').click()
  await expect.poll(() => timesDialled(page)).toBe(1)
})

test('a free lead that has got a price meanwhile is not bought without a question', async ({ page }) => {
  const token = await start(page, 'manager')
  const { id } = await freshLead(token, true)
  await page.route(`**${market.paymentConfirm.url}`, async (route) => {
    const response = await route.fetch()
    const reply = (await response.json()) as { data: { paymentConfirm: object } }
    Object.assign(reply.data.paymentConfirm, { paymentAmount: 20 })
    await route.fulfill({ response, json: reply })
  })
  const purchases = countCalls(page, market.purchase.url)
  await openLink(page, '/merchant/lead/detail', { id })
  await button(page, '立即联系').click()
  await expect(page.getByText('购买线索')).toBeVisible()
  await expect(button(page, '确认支付20元')).toBeVisible()

  // The same button in the hall opens the lead with its payment.
  await openLink(page, '/merchant/lead/detail', { id, autoPay: true })
  await expect(button(page, '确认支付20元')).toBeVisible()
  expect(purchases).toHaveLength(0)
})

test('a free lead is taken once by two quick presses', async ({ page }) => {
  const token = await start(page, 'merchant')
  const { id } = await freshLead(token, true)
  const purchases = countCalls(page, market.purchase.url)
  await openLink(page, '/merchant/lead/detail', { id })
  await button(page, '立即联系').dblclick()
  await expect.poll(async () => (await orderOf(id, token))?.orderStatus).toBe(10)
  await expect(page.getByRole('heading', { name: /^通话记录/ })).toBeVisible()
  expect(purchases).toHaveLength(1)
})

test('a payment that fails, that finds no WeChat or never answers is told as such', async ({ page }) => {
  const token = await start(page, 'manager')
  const { id } = await freshLead(token, false)
  await openLink(page, '/merchant/lead/detail', { id })
  const payByWechat = async () => {
    const wechat = page.getByRole('radio', { name: /微信支付/ })
    await pressFor(button(page, '立即联系'), wechat)
    await wechat.click()
    await page.getByRole('button', { name: /^确认支付/ }).click()
  }
  await refuse(page, market.purchase, '')
  await payByWechat()
  await expect(page.getByText('支付失败')).toBeVisible()

  await page.evaluate(() => {
    const phone = window as Phone & { kept?: object }
    phone.kept = phone.devicePrograms?.wechat
    delete phone.devicePrograms?.wechat
  })
  await payByWechat()
  await expect(page.getByText('请先安装微信')).toBeVisible()
  expect(await orderOf(id, token)).toBeUndefined()

  await page.evaluate(() => {
    const phone = window as Phone & { kept?: object }
    phone.devicePrograms = { ...phone.devicePrograms, wechat: phone.kept }
  })
  await letWechat(page, 'silence')
  await payByWechat()
  await expect.poll(async () => (await orderOf(id, token))?.orderStatus).toBe(10)
  await returnToApp(page)
  // The app asks whether he has paid, unless it has seen meanwhile that the lead is his.
  const question = button(page, '支付已完成')
  const calls = page.getByRole('heading', { name: /^通话记录/ })
  await expect(question.or(calls).first()).toBeVisible()
  if (await question.isVisible()) await question.click()
  await expect(calls).toBeVisible()
})

test('a recharge that was given up in WeChat is paid at the second try, once', async ({ page }) => {
  await start(page, 'merchant')
  await openLink(page, '/single-webview', { uri: '/v2/pages/merchant/account' })
  await webPage(page).getByRole('button', { name: '去充值' }).click()
  const pay = webPage(page).getByRole('button', { name: '微信支付' })
  await letWechat(page, 'cancel')
  await pay.click()
  await expect(webPage(page).getByText('cancelled', { exact: true })).toBeVisible()
  await letWechat(page, 'success')
  await pay.dblclick()
  // The account beneath knows of it.
  await expect(webPage(page).getByText('362 元')).toBeVisible()
})
