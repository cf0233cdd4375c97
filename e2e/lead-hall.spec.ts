// A merchant lives from the calls that he makes to customers: each must reach the right one, once, and what it cost
// comes back when nobody answers.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, call, login, openLink, refuse, test, tokenOf, webPage, type Who, write } from './app'

const market = Apis.merchant.lead

/** Gives the page a phone's dialler, and marks the hint for a first call as seen. */
const bringDialler = () => {
  const phone = window as { dialled?: string[]; devicePrograms?: object }
  phone.dialled = []
  phone.devicePrograms = {
    links: { canOpen: () => true, open: (address: string) => phone.dialled?.push(address) },
  }
  localStorage.setItem('phone_call_click', JSON.stringify({ value: 1 }))
}
const dialled = (page: Page) => page.evaluate(() => (window as { dialled?: string[] }).dialled)

async function start(page: Page, who: Who = 'merchant') {
  await page.addInitScript(bringDialler)
  return login(page, who)
}

const leadOf = async (id: string, token: string) => {
  const lead = await call(market.detail, { leadsId: id, methodVersion: '2' }, token)
  return {
    title: lead?.leadsDesc ?? '',
    offer: lead?.merchantLeadRelationId,
    phone: lead?.consumerPhone ?? '',
  }
}

const askForRefund = async (page: Page) => {
  await button(page, '更多').click()
  await page.getByText('申请退款', { exact: true }).last().click()
}

test('a customer who never answers is called by a lent number, and the price of his lead comes back', async ({
  page,
}) => {
  const token = await start(page)
  const { title, phone } = await leadOf('24021', token)
  const heading = page.getByRole('heading', { name: title })
  await openLink(page, '/merchant/lead/record')
  await page.getByText(title).click()
  await expect(heading).toBeVisible()
  await expect(page.getByText(`尾号 ${phone.slice(-4)}`)).toBeVisible()
  await expect(page.getByText(phone)).toBeHidden()

  await askForRefund(page)
  await expect(page.getByText('请再次联系客户')).toBeVisible()
  await button(page, '我知道了').click()

  // A refusal without words, then a call from another phone, pressed by a hasty thumb.
  await refuse(page, market.getCustomerPhone, '')
  await button(page, '立即联系').click()
  await expect(page.getByText(/拨打隐私号/)).toBeHidden()
  expect(await dialled(page)).toEqual([])

  await page
    .getByText(/修改号码/)
    .first()
    .click()
  const caller = page.getByRole('textbox', { name: '主叫号码' })
  await write(caller, '1390000111')
  await button(page, '立即拨打').click()
  await expect(page.getByText('请输入正确手机号')).toBeVisible()
  await write(caller, '13900001111')
  const asked = page.waitForRequest(`**${market.getCustomerPhone.url}`)
  await button(page, '立即拨打').dblclick()
  expect((await asked).postDataJSON()).toMatchObject({ leadsInfoId: '24021', merchantPhone: '13900001111' })
  await expect(page.getByText(/^将使用139\*\*\*\*1111拨打隐私号/).first()).toBeVisible()
  await expect.poll(() => dialled(page)).toHaveLength(1)
  expect((await dialled(page))?.[0]).toMatch(/^tel:170\d{8}$/)
  await expect(page.getByText('将以13800000008加密呼出')).toBeVisible()

  await askForRefund(page)
  await webPage(page).getByRole('button', { name: '提交申请' }).click()
  await expect(page.getByText('通话记录（2）')).toBeVisible()
  await page.getByText('等待平台处理').click()
  await webPage(page).getByRole('button', { name: '模拟平台同意退款' }).click()
  await expect(page.getByText('线索已退款')).toBeVisible()

  await button(page, '返回').last().click()
  await expect(heading).toBeHidden()
  // The home beneath names the lead too.
  const row = page.getByText(title).last().locator('xpath=ancestor::*[.//*[text()="拨打"]][1]')
  await row.getByText('拨打').click()
  await expect(page.getByText('已退款线索不支持拨打')).toBeVisible()
  expect(await dialled(page)).toHaveLength(1)
})

test('a lead that somebody else has bought meanwhile is not sold again, and the hall says so', async ({
  page,
}) => {
  await start(page)
  const rival = await tokenOf('manager')
  const { title, offer } = await leadOf('24003', rival)
  const card = page.getByText(title).locator('xpath=ancestor::*[.//*[text()="立即联系"]][1]')
  await openLink(page, '/merchant/lead/list')
  await expect(card).toBeVisible()

  const receipt = { outTradeNo: `hall-${Date.now()}`, verifyBody: { productIdentifier: 'recharge.100' } }
  await call(Apis.merchant.pay.applePayVerify, receipt, rival)
  await call(market.purchase, { leadsInfoId: '24003', leadsInfoRelationId: offer }, rival)

  await card.getByText('立即联系').click()
  await expect(page.getByText('线索已被附近商户抢先跟进')).toBeVisible()
  await expect(page.getByText('购买线索')).toBeHidden()
  await button(page, '返回').last().click()
  await expect(card.getByText('已被抢')).toBeVisible()
})

test('who called in vain is called back, and waits no longer', async ({ page }) => {
  const token = await start(page)
  const { title } = await leadOf('24033', token)
  // Links bring their params as texts.
  await openLink(page, '/merchant/lead/record', { dataType: '2' })
  await expect(page.getByRole('heading', { name: /^近7天未响应线索（\d+）$/ })).toBeVisible()
  await page.getByText(title).click()
  await expect(page.getByText('客户来电未接听')).toBeVisible()
  await expect(page.getByText(/^将以\d+加密呼出/)).toBeVisible() // calling works once the number is known
  await button(page, '立即联系').click()
  await expect.poll(() => dialled(page)).toHaveLength(1)
  // Back from the dialler he finds his call, and in the list one less who waits.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(page.getByText('通话记录（2）')).toBeVisible()

  // From now on he calls from the shop's phone.
  await page
    .getByText(/修改号码/)
    .first()
    .click()
  await write(page.getByRole('textbox', { name: '主叫号码' }), '13900002222')
  await page.getByRole('checkbox', { name: '后续默认用此号码呼出' }).click()
  await button(page, '立即拨打').click()
  await expect(page.getByText('将以13900002222加密呼出')).toBeVisible()
  await expect.poll(() => dialled(page)).toHaveLength(2)
  expect(await call(Apis.merchant.setting.getCallPhone, {}, token)).toEqual({ phone: '13900002222' })

  await button(page, '返回').last().click()
  await expect(page.getByRole('heading', { name: /未响应线索/ })).toBeVisible()
  await expect(page.getByText(title)).toBeHidden()
})
