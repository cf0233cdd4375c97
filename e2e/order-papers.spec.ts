// What a lease order says, who brings its machines and where to, and the orders that the platform hands over.
import { expect, test } from '@playwright/test'
import { button, login, openLink } from './app'

test('a merchant signs an order that the platform handed over, and finds it among the signed ones', async ({
  page,
}) => {
  await login(page, 'merchant')
  await openLink(page, '/overflow/order/list')
  await expect(page.getByRole('tab', { name: '待签约 5' })).toBeVisible()
  await button(page, '去签约').first().click()
  await expect(page.getByText('订单详情')).toBeVisible()
  await button(page, '去签约').last().click()

  const web = page.frameLocator('iframe')
  await web.getByRole('button', { name: '确认签署' }).click()
  await expect(page.getByText('您已完成签约，正在通知客户签约')).toBeVisible()
  await expect(page.getByRole('heading', { name: '已签约' })).toBeVisible()
  await expect(page.getByText('租赁清单.pdf')).toBeVisible()
  await button(page, '返回').last().click()
  await expect(page.getByRole('tab', { name: '待签约 4' })).toBeVisible()
})

test('the merchant names who brings the machines, by a proposal or by hand', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/logistics/form', { noticeTicketId: '23001' })
  const name = page.getByRole('textbox', { name: /^配送方(?!电话)/ })
  const phone = page.getByRole('textbox', { name: /^配送方电话/ })
  await phone.fill('23600000101')
  await button(page, '保存提交').click()
  await expect(page.getByText('请输入正确手机号')).toBeVisible()
  await phone.fill('')
  await name.click()
  await page.getByText('江城平板拖车队').click()
  await expect(phone).toHaveValue('13600000101')
  await button(page, '保存提交').click()
  await expect(page.getByText('完善配送信息')).toBeHidden()
})
