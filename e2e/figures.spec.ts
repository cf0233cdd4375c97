// Figures that a screen shows are right as soon as the user looks at them again, whatever he has done meanwhile.
import { expect } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, call, followLink, leaveSent, login, openLink, test, webPage, write } from './app'

test('a machine that was made ready counts as free on the device tab, and no longer at the tab itself', async ({
  page,
}) => {
  const token = await login(page, 'warehouse')
  const counts = async () => (await call(Apis.reorganizedOrder.count, {}, token))?.deviceCount
  // The ticket must still wait for its dispatch and needs a `selfNo`, as the machine is looked up
  // by it in each task; without such a ticket the test fails here.
  const tickets = (await call(Apis.reorganizedOrder.list, { status: 'WAIT_DISPATCH', size: 200 }, token))
    ?.records
  const { reorganizeTicketId, selfNo } = tickets!.find((ticket) => ticket.selfNo)!
  const colleagues = await call(Apis.reorganizedOrder.processorList, {}, token)
  const own = colleagues?.find(({ name }) => name === '王海涛')?.processorUid
  await call(Apis.reorganizedOrder.dispatch, { reorganizeTicketId, processorUid: own }, token)

  // The page was loaded before the ticket was assigned, so it has to be loaded anew.
  await page.reload()
  const deviceTab = page.getByRole('tab', { name: /设备/ })
  await deviceTab.click()
  const machines = (state: string) =>
    page.getByRole('button', { name: new RegExp(`^\\d.* ${state}$`) }).first()
  // `parseInt` stops at the first character that is no digit: a text of 12 followed by 待租 gives
  // 12.
  const figure = async (state: string) => parseInt(await machines(state).innerText())
  const [free, busy] = [await figure('待租'), await figure('整备')]
  await page.getByRole('tab', { name: '待办' }).click()

  await followLink(page, '/reorganized-order/detail', { reorganizeTicketId })
  for (const task of ['清洗设备', '检查设备']) {
    await button(page, task).click()
    await write(page.getByRole('textbox', { name: '自编号或出厂编号' }), selfNo!)
    await page.getByText(selfNo!).filter({ visible: true }).last().click()
    // Only the cleaning task has a notice to dismiss before its result can be submitted.
    if (task === '清洗设备') await button(page, '知道了').click()
    await webPage(page).getByRole('button', { name: '提交结果' }).click()
  }
  await expect(page.getByRole('heading', { name: '已完成', exact: true })).toBeVisible()
  await expect(button(page, '检查设备')).toHaveCount(0)
  await page.goBack()
  // A count of 3 is looked for as 3, while 0 or no answer falls back to the tab's plain label.
  await expect(deviceTab).toContainText(String((await counts()) || '设备'))
  await deviceTab.click()
  // One machine moves from one state to the other: 12 free become 13, and 4 in work become 3. The
  // non-digit at the end of the pattern keeps 13 from matching 130.
  await expect(machines('待租')).toHaveText(new RegExp(`^${free + 1}\\D`))
  await expect(machines('整备')).toHaveText(new RegExp(`^${busy - 1}\\D`))
})

test("the merchant's home knows how complete his shop is now", async ({ page }) => {
  await login(page, 'merchant')
  await page.getByRole('dialog', { name: '活动' }).getByLabel('关闭').click()
  // The starting figure is checked first, so that the 40% at the end can't have been there before.
  await expect(page.getByText('20%')).toBeVisible()
  await page.getByText('店铺资料', { exact: true }).click()
  await page.getByText('店铺介绍').click()
  await write(page.getByRole('textbox').last(), '高空车租赁，当天进场')
  await button(page, '保存').click()
  await expect(page.getByRole('heading', { name: '完善度 40%' })).toBeVisible()
  await leaveSent(page)
  await expect(page.getByText('40%')).toBeVisible()
})

test('who collects more of a prepayment reads at once until when it lasts', async ({ page }) => {
  const token = await login(page, 'manager')
  const orders = (await call(Apis.order.signOrder.list, { status: 'COMPLETED_SIGN', size: 200 }, token))
    ?.records
  const lasting = (orderId: unknown) => call(Apis.projectBilling.prepayRunOutTips, { orderId }, token)
  let orderId: unknown
  // Every order is asked, but `??=` keeps the first that has a tip: with tips on the second and
  // third, the second stays.
  for (const { id } of orders ?? []) if ((await lasting(id))?.prepaymentRunOutTips) orderId ??= id
  const before = (await lasting(orderId))!.prepaymentRunOutTips!

  await openLink(page, '/league-order/detail/calc-prepay-amount', { orderId })
  await expect(page.getByText(before)).toBeVisible()
  await followLink(page, '/webview', { uri: `/pay-code/order/${String(orderId)}` })
  const code = webPage(page)
  // The order number proves that the payment page has loaded for the right order before an amount
  // is typed.
  await expect(code.getByText(`DD${String(orderId)}`)).toBeVisible()
  await write(code.getByLabel('收款金额（元）'), '2000')
  await code.getByRole('button', { name: '模拟客户付款' }).click()
  await expect(page.getByText(/^预付款可用至/)).toHaveText((await lasting(orderId))!.prepaymentRunOutTips!)
  // The old text must be gone, so the new one has replaced it and does not stand beside it.
  await expect(page.getByText(before)).toBeHidden()
})
