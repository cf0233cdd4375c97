// An opportunity from the first word with the customer to the order that comes of it.
import { expect } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  call,
  field,
  followLink,
  holdBack,
  login,
  loseAnswer,
  loseCall,
  openLink,
  refusal,
  test,
  turnWheel,
  webPage,
  write,
} from './app'

const machine = '8米电动剪叉车'

/** A customer who has a company, and a site that carriers reach. */
async function partiesOf(token: string) {
  const customers = (await call(Apis.customer.page, { page: 1, size: 50 }, token))?.records ?? []
  const projects = (await call(Apis.project.listProject, { page: 1 }, token))?.records ?? []
  const customer = customers.find(({ enterpriseList }) => enterpriseList?.length)
  const project = projects.find(({ areaAddress }) => areaAddress?.lat)
  return { customer: customer?.name ?? '', phone: customer?.phone ?? '', project: project?.projectName ?? '' }
}

test('a new opportunity is priced, approved, and becomes an order', async ({ page }) => {
  const token = await login(page, 'manager')
  const { customer, phone, project } = await partiesOf(token)

  await openLink(page, '/business/form')
  await button(page, '工程信息：请选择').click()
  await page.getByText(project, { exact: true }).click()
  await button(page, '确认添加').click()
  await button(page, '预计进场时间：请选择').click()
  await button(page, '确定').click()

  await button(page, '添加设备').click()
  await button(page, `${machine}选规格`).click()
  const price = page.getByRole('textbox', { name: '月租单价（含税）' })
  await expect(price).toHaveValue('1500')
  await write(price, '100')
  await button(page, '保存').last().click()
  await expect(page.getByRole('alert').first()).toBeVisible()
  await write(price, '1400')
  await button(page, '保存').last().click()
  await expect(price).toHaveCount(0)
  await button(page, '保存').last().click()
  const note = field(page, '内部备注')
  await write(note, '客户着急')

  // Choosing the customer last keeps all that was filled in before.
  await button(page, '客户信息：请选择').click()
  await write(page.getByPlaceholder('请输入客户姓名/企业/手机号进行搜索'), phone)
  await page.getByText(customer, { exact: true }).click()
  await button(page, '确认添加').click()
  await expect(button(page, '客户签约主体：请选择')).toBeVisible()
  await expect(page.getByText('1400元/月/台')).toBeVisible()
  await expect(note).toHaveValue('客户着急')

  await button(page, '查询运费').click()
  const addresses = webPage(page)
  await addresses.getByText('东西湖吴家山仓').click()
  await addresses.getByRole('button', { name: '计算运费' }).click()
  await expect(page.getByRole('textbox', { name: /^预计对客运费/ })).toHaveValue(/^\d+$/)

  await page.getByText('设备改装价格').click()
  const fence = page.getByRole('textbox', { name: '加装防护围栏' })
  await write(fence, '150')
  await button(page, '保存').click()
  await expect(page.getByText(/加装防护围栏150元\/台/)).toBeVisible()
  await page.getByText('设备改装价格').click()
  await expect(fence).toHaveValue('150')
  await page.goBack()

  await turnWheel(page, '客户签约主体')
  await turnWheel(page, '结算付款方式')
  await page.getByRole('radio', { name: '先付款后开票' }).click()
  await turnWheel(page, '优惠方案')

  // The connection is lost between saving and asking for approval: the second try makes no second record.
  const sent: string[] = []
  page.on('request', (request) => {
    const [, name] = /merchantapp\/business\/(add|save|start)/.exec(request.url()) ?? []
    if (name) sent.push(name)
  })
  await loseCall(page, Apis.business.startWorkflow)
  const added = page.waitForResponse(`**${Apis.business.add.url}`)
  await button(page, '提交审批').click()
  const { data } = (await (await added).json()) as { data: { id: string } }
  await expect.poll(() => sent).toEqual(['add', 'start'])
  await button(page, '提交审批').click()
  await expect(page.getByText('填写商机信息')).toBeHidden()
  expect(sent).toEqual(['add', 'start', 'save', 'start'])

  const refits = await call(Apis.business.queryBusinessModifyConfig, { id: data.id }, token)
  expect(JSON.stringify(refits)).toContain('"150"')
  const { approveId, status } = (await call(Apis.business.get, { id: data.id }, token)) ?? {}
  expect(status).toBe('WAIT_APPROVAL')
  await followLink(page, '/webview', { uri: '/league/approval-process/detail', processInstanceId: approveId })
  await webPage(page).getByRole('button', { name: '同意' }).click()

  await followLink(page, '/business/form', { id: data.id })
  await expect(page.getByText(machine)).toBeVisible()
  await button(page, '创建订单').click()
  await expect(page.getByText('填写商机信息')).toBeHidden()
  await expect(page.getByRole('heading', { name: '创建订单' })).toBeVisible()
})

test('refused prices and machines that left the catalogue keep the user at the form', async ({ page }) => {
  const token = await login(page, 'manager')
  const [customer] = (await call(Apis.customer.page, { page: 1 }, token))?.records ?? []
  const [project] = (await call(Apis.project.listProject, { page: 1 }, token))?.records ?? []
  const line = { spuId: 4003, spuName: machine, num: 1, leasingDays: 30, taxDayPrice: 80, taxMonthPrice: 100 }
  const record = { customerId: customer?.id, projectId: project?.id, devices: [line], extInfo: '{broken' }
  const { id } = (await call(Apis.business.add, record, token)) ?? {}

  await openLink(page, '/business/form', { id })
  await expect(page.getByText('100元/月/台')).toBeVisible()
  // What is missing comes into sight, also where the browser scrolls to its field by itself.
  await button(page, '提交审批').click()
  await expect(page.getByText('必填').first()).toBeInViewport()
  await button(page, '保存商机').click()
  await expect(page.getByText('部分设备价格不符合门店定价，请重新报价')).toBeVisible()
  await button(page, '确定').click()
  await expect(page.getByText('100元/月/台')).toBeHidden()
  await expect(page.getByText(machine)).toBeVisible()

  // Who reads his messages meanwhile hears of a refusal, too.
  const refuseNow = await holdBack(page, `**${Apis.business.save.url}`, (route) =>
    route.fulfill(refusal('商机已被锁定')),
  )
  await button(page, '保存商机').click()
  await followLink(page, '/message/list')
  await expect(page.getByRole('heading', { name: '消息通知' })).toBeVisible()
  refuseNow()
  await expect(page.getByText('商机已被锁定')).toBeVisible()
  await page.goBack()

  // The server answers the next time that the machine is gone: the app asks which ones are left.
  const gone = { toastFlag: true, toastType: 2, toastContent: '部分设备已下架' }
  await page.route(`**${Apis.business.save.url}`, (route) =>
    route.fulfill({ json: { code: 200, success: true, data: { id, ...gone }, desc: '' } }),
  )
  await page.route(`**${Apis.device.enableTreeSpu.url}*`, (route) =>
    route.fulfill({ json: { code: 200, success: true, data: [], desc: '' } }),
  )
  await button(page, '保存商机').click()
  await button(page, '确定').click()
  await expect(page.getByText(machine)).toBeHidden()
  await expect(page.getByText('填写商机信息')).toBeVisible()
})

test('a copy starts with the refit prices of its model, keeps them as its own, and may be saved half-filled', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const { id } = (await call(Apis.business.add, { devices: [] }, token)) ?? {}
  const prices = (await call(Apis.business.queryBusinessModifyConfig, { id }, token))?.refitStopperVOList
  const raised = JSON.parse(JSON.stringify(prices), (name, value: unknown) =>
    name === 'interiorWarehouseRefitPrice' ? '777' : value,
  ) as object[]
  await call(Apis.business.saveModifyPriceConfig, { id, deviceItemRefits: raised }, token)

  await openLink(page, '/business/form', { id, isCopy: true })
  await expect(page.getByText(/777元/)).toBeVisible()
  const count = async () => (await call(Apis.business.page, {}, token))?.totalElements ?? 0
  const before = await count()
  // The answer gets lost, and whoever presses again makes no second one.
  await loseAnswer(page, Apis.business.copy)
  await button(page, '保存商机').click()
  await expect(page.getByText(/^网络拥堵/)).toBeVisible()
  const copied = page.waitForResponse(`**${Apis.business.copy.url}`)
  await button(page, '保存商机').click()
  const { data } = (await (await copied).json()) as { data: { id: string } }
  await expect(page.getByText('填写商机信息')).toBeHidden()
  expect(data.id).not.toBe(id)
  expect(await count()).toBe(before + 1)
  const own = await call(Apis.business.queryBusinessModifyConfig, { id: data.id }, token)
  expect(JSON.stringify(own)).toContain('"777"')
})
