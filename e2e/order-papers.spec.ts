// What a lease order says, who brings its machines and where to, and the orders that the platform hands over.
import { expect, type Page } from '@playwright/test'
import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import { button, call, followLink, login, openLink, test, turnDay, webPage, write } from './app'

test('an order tells who leases to whom, on which terms, and where', async ({ page }) => {
  const token = await login(page, 'manager')
  const order = (await call(Apis.leagueOrder.detail, { orderId: '21001' }, token)) ?? {}
  const signer = order.basic?.partyBSignerIdNumber ?? ''
  const masked = `${signer.slice(0, 6)}********${signer.slice(-4)}`
  await openLink(page, '/order/sign-order-detail', { id: '21001' })

  await page.getByText('主体信息').click()
  await expect(page.getByText(masked, { exact: true }).first()).toBeVisible()
  await expect(page.getByText(signer)).toHaveCount(0)
  await page.goBack()
  await page.getByText('计费约定').click()
  await expect(page.getByText('一个月按连续 30 个自然日计算。')).toBeVisible()
  await expect(page.getByText('在 15:00 及之后进场，计 0 天租金；其间进场，计 0.5 天租金')).toBeVisible()
  await page.goBack()
  await page.getByText('费用分担').click()
  await expect(page.getByText('费用小计：')).toBeVisible()
  await page.goBack()
  await page.getByText('施工信息').click()
  await expect(page.getByText('工程所在地')).toBeVisible()
})

test("what was agreed later is written into the contract, and a person's order may begin before his company signs", async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const order = (await call(Apis.leagueOrder.detail, { orderId: '21001' }, token)) ?? {}
  await openLink(page, '/order/sign-order-detail', { id: '21001' })
  await expect(page.getByText('订单详情')).toBeVisible()

  await followLink(page, '/league-order/detail/edit', { contractId: order.contractId })
  const days = page.getByRole('textbox', { name: '开票周期' })
  await write(days, '1.5')
  await write(page.getByRole('textbox', { name: '其他约定' }), '夜间施工需提前一天告知')
  await button(page, '保存').click()
  await expect(page.getByText('请填写非负整数')).toBeVisible()
  await write(days, '0')
  await button(page, '保存').click()
  await expect(page.getByText('提交成功')).toBeVisible()
  await expect(page.getByText('夜间施工需提前一天告知')).toBeVisible()
  expect(await call(Apis.contract.preEditInfo, { contractId: order.contractId }, token)).toMatchObject({
    invoiceLimitDay: '0',
  })

  await followLink(page, '/league-order/detail/enter-approval', { customerOrderId: '21001' })
  await button(page, '发起审批').click()
  await expect(page.getByText('必填', { exact: true }).first()).toBeVisible()
  await page.getByRole('textbox', { name: '需转企业名称' }).pressSequentially('湖北')
  const company = page.getByText(/^湖北.+公司$/).first()
  const name = await company.innerText()
  await company.click()
  await button(page, '企业预估签回时间：请选择企业预估签回时间').click()
  await button(page, '确定').click()
  await button(page, '发起审批').click()
  await expect(webPage(page).getByText(new RegExp(`转${name}（.*前签回）进场审批`))).toBeVisible()
})

for (const { way, screen, fields } of [
  {
    way: 'ArrowDown', // a day that is still to come
    screen: '/league-order/detail/upload-sign-file',
    fields: ['合同签约日期：请选择年月日', '订单签约日期：请选择年月日'],
  },
  {
    way: 'ArrowUp', // a day that has passed
    screen: '/league-order/detail/enter-approval',
    fields: ['企业预估签回时间：请选择企业预估签回时间'],
  },
] as const) {
  test(`the form ${screen} stays open overnight, and takes the new day and none beyond it`, async ({
    page,
  }) => {
    await page.clock.install()
    await login(page, 'manager')
    await openLink(page, screen, { id: '21001', customerOrderId: '21001' })
    await expect(button(page, fields[0])).toBeVisible()
    const tomorrow = dayjs().add(1, 'day')
    await page.clock.setSystemTime(tomorrow.toDate())
    for (const field of fields) {
      await button(page, field).click()
      await turnDay(page, way)
      await button(page, '确定').click()
      const chosen = `${field.split('：')[0]}：${tomorrow.format('YYYY-MM-DD')}`
      await expect(button(page, chosen)).toBeVisible()
    }
  })
}

async function openSignedContract(page: Page) {
  const token = await login(page, 'excavator')
  const rows = (await call(Apis.excavator.order.list, { page: 1, size: 50 }, token))?.records ?? []
  const signed = rows.find(({ statusDesc }) => statusDesc === '已签约')
  const { contractId } = (await call(Apis.excavator.order.detail, { orderId: signed?.id }, token)) ?? {}
  await openLink(page, '/league-order/detail/contract-page', { contractId })
}

test("an excavator merchant reads his contract's parties and terms", async ({ page }) => {
  await openSignedContract(page)
  await page.getByText('主体信息').click()
  await expect(page.getByText('出租方银行账户信息')).toBeVisible()
  await page.goBack()
  await page.getByText('结算条款').click()
  await expect(page.getByText('起租规则')).toBeVisible()
})

test('a contract whose address has run out opens by a new one, and is kept by another', async ({ page }) => {
  await openSignedContract(page)
  let isOut = true
  const used = new Set<string | null>()
  await page.context().route('**/storage/**', (route) => {
    const signature = new URL(route.request().url()).searchParams.get('Signature')
    const isUsed = used.has(signature)
    used.add(signature)
    return isOut || isUsed ? route.fulfill({ status: 403 }) : route.continue()
  })
  await page.getByText('租赁订单-合同').click()
  await expect(page.getByText('文件无法打开').first()).toBeVisible()
  isOut = false
  await page.getByText('左右滑动，查看多个文件').click()
  await button(page, '重新加载').first().click()
  await expect(page.getByRole('img', { name: '第1页' })).toBeVisible()
  await button(page, '下载').click()
  await expect(page.getByText('下载完成')).toBeVisible()
})

test('a place is chosen on the map', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/map/picker', { defaultValue: { lat: 30.4121, lng: 114.4239 } })
  await page.getByText('藏龙岛科技园地铁站').click()
  await button(page, '确定').click()
  await expect(page.getByText('选择位置')).toBeHidden()
})

test('a merchant signs an order that the platform handed over, and reads that his customer has still to', async ({
  page,
}) => {
  await login(page, 'merchant')
  await openLink(page, '/overflow/order/list')
  await expect(page.getByRole('tab', { name: '待签约 5' })).toBeVisible()
  await button(page, '去签约').first().click()
  await expect(page.getByText('订单详情')).toBeVisible()
  await button(page, '去签约').last().click()

  const web = webPage(page)
  await web.getByRole('button', { name: '确认签署' }).click()
  await expect(page.getByText('您已完成签约，正在通知客户签约')).toBeVisible()
  await expect(page.getByRole('heading', { name: '商户已签，待客户签约' })).toBeVisible()
  await expect(button(page, '去签约')).toBeHidden()
  await button(page, '返回').last().click()
  await expect(page.getByRole('tab', { name: '待签约 4' })).toBeVisible()
})

test('the merchant names who brings the machines, by a proposal or by hand', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/logistics/form', { noticeTicketId: '23001' })
  const name = page.getByRole('textbox', { name: /^配送方(?!电话)/ })
  const phone = page.getByRole('textbox', { name: /^配送方电话/ })
  await write(phone, '23600000101')
  await button(page, '保存提交').click()
  await expect(page.getByText('请输入正确手机号')).toBeVisible()
  await write(phone, '')
  await name.click()
  await page.getByText('江城平板拖车队').click()
  await expect(phone).toHaveValue('13600000101')
  await button(page, '保存提交').click()
  await expect(page.getByText('完善配送信息')).toBeHidden()
})
