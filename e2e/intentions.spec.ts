// What a customer of excavators intends to lease, until its contract can be signed.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  call,
  followLink,
  holdBack,
  login,
  loseAnswer,
  loseCall,
  openLink,
  test,
  turnWheel,
  webPage,
  write,
} from './app'

/**
 * Both names match exactly and the option is sought inside its own group, so equal wording under
 * another field can't be hit instead.
 */
const option = (page: Page, field: string, name: string) =>
  page.getByRole('radiogroup', { name: field, exact: true }).getByRole('radio', { name, exact: true })

test('an intention is filled in, approved, and becomes an order', async ({ page }) => {
  const token = await login(page, 'excavator')
  const customers = (await call(Apis.customer.page, { page: 1, size: 50 }, token))?.records ?? []
  const [project] = (await call(Apis.project.listProject, { page: 1 }, token))?.records ?? []
  // The customer needs at least one company, because the form later asks which one signs; an empty
  // or missing list is falsy and rules him out.
  const customer = customers.find(
    ({ enterpriseList, authStatus }) => enterpriseList?.length && authStatus === 'VERIFIED',
  )

  await openLink(page, '/business/form')
  await expect(page.getByText('赵立新')).toBeVisible()
  await button(page, '客户信息：请选择').click()
  await write(page.getByPlaceholder('请输入客户姓名/企业/手机号进行搜索'), customer?.phone ?? '')
  await page.getByText(customer?.name ?? '', { exact: true }).click()
  await button(page, '确认添加').click()
  await button(page, '工程信息：请选择').click()
  await page.getByText(project?.projectName ?? '', { exact: true }).click()
  await button(page, '确认添加').click()
  await page.getByRole('checkbox', { name: '土方' }).click()
  await button(page, '客户签约主体：请选择').click()
  await page.getByRole('dialog').getByRole('radio').first().click()
  await button(page, '确定').click()
  await turnWheel(page, '出租方主体')

  await option(page, '租赁方式', '干租').click()
  await button(page, '添加设备').click()
  await button(page, 'SY215C选规格').click()
  await button(page, '预计进场日期：请选择').click()
  await button(page, '确定').click()
  await write(page.getByPlaceholder('请输入天数'), '45')
  await page.getByRole('radio', { name: '月租' }).click()
  await write(page.getByRole('textbox', { name: '约定小时数' }), '260')
  await write(page.getByRole('textbox', { name: '租金单价' }), '26000')
  // Two layers are saved one after the other. Each press takes the last button of that name, and
  // the machine's line is looked for only after both.
  await button(page, '保存').last().click()
  await button(page, '保存').last().click()
  const line = page.getByRole('button', { name: /^SY215C ×1台/ })
  await expect(line).toBeVisible()

  // Another way of leasing would remove the chosen machines, so the user keeps the first one.
  await option(page, '租赁方式', '湿租').click()
  // Cancelling has to restore two things: the option that was checked before, and the machine
  // chosen under it.
  await button(page, '取消').click()
  await expect(option(page, '租赁方式', '干租')).toBeChecked()
  await expect(line).toBeVisible()

  await option(page, '物流方式', '我方运输').click()
  await write(page.getByRole('textbox', { name: '预计物流费用' }), '800')
  await option(page, '设备用油', '客户包油').click()
  await option(page, '结算方式', '固定周期').click()
  await write(page.getByRole('textbox', { name: '结算日' }), '30')
  await turnWheel(page, '结算付款方式')
  await turnWheel(page, '起租规则')
  // This first attempt is meant to fail. One required choice is still open, the message names it,
  // and nothing has been saved yet, so the record is first added further down.
  await button(page, '提交审批').click()
  await expect(page.getByText('物流减免规则：必填')).toBeVisible()
  await turnWheel(page, '物流减免规则')

  // The connection is lost between saving and asking for approval: the second try makes no second record.
  const sent: string[] = []
  page.on('request', (request) => {
    // The last part of the address is kept, for example "save" from "merchantapp/business/save".
    // Other requests don't match, leave the name undefined and are not recorded.
    const [, name] = /merchantapp\/business\/(add|save|business-approval)/.exec(request.url()) ?? []
    if (name) sent.push(name)
  })
  // Only the request for approval is lost; adding the record goes through. That leaves a saved
  // record that nobody has been asked to approve.
  await loseCall(page, Apis.business.approve)
  // Waiting starts before the press, since an answer that arrives earlier would be missed. It is
  // awaited further down, once both buttons have been pressed.
  const added = page.waitForResponse(`**${Apis.business.add.url}`)
  await button(page, '提交审批').click()
  await button(page, '确定').click()
  const { data } = (await (await added).json()) as { data: { id: string } }
  // The list is polled because the second request leaves only after the first has been answered.
  await expect.poll(() => sent).toEqual(['add', 'business-approval'])
  await button(page, '提交审批').click()
  await button(page, '确定').click()
  await expect(page.getByText('提交审批成功')).toBeVisible()
  // The whole order counts: the second try sends "save" where the first sent "add", so the form
  // has remembered the id it was given. A second "add" here would mean a duplicate record.
  expect(sent).toEqual(['add', 'business-approval', 'save', 'business-approval'])

  const { approveId, status } = (await call(Apis.business.get, { id: data.id }, token)) ?? {}
  expect(status).toBe('WAIT_APPROVAL')
  // The approval is given on its own page, reached by the process id that the server has put on
  // the record.
  await followLink(page, '/webview', { uri: '/league/approval-process/detail', processInstanceId: approveId })
  await webPage(page).getByRole('button', { name: '同意' }).click()

  await followLink(page, '/business/form', { id: data.id, isDetail: true })
  await expect(page.getByRole('textbox', { name: '预计物流费用' })).toHaveValue('800')
  await expect(page.getByRole('textbox', { name: '预计物流费用' })).not.toBeEditable()
  // Two failures are combined. The order is created but its answer never arrives, and the reading
  // of the record that follows fails too, so the form can't know whether an order exists.
  await loseAnswer(page, Apis.leagueOrder.createOrder)
  await loseCall(page, Apis.business.get)
  await button(page, '创建订单').click()
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await expect(page.getByText('订单创建成功')).toHaveCount(0)
  // Until the record is loaded again, which then no longer offers it, no second order can be created.
  await button(page, '重新加载').click()
  await expect(button(page, '重新加载')).toHaveCount(0)
  await expect(button(page, '创建订单')).toHaveCount(0)
  // The server has the final word: the record waits for signing and carries an order id, although
  // the user never saw a success. The matcher accepts any id except null and undefined.
  const ordered = await call(Apis.business.get, { id: data.id }, token)
  expect(ordered).toMatchObject({ status: 'WAIT_SIGN', orderId: expect.anything() })
})

test('a company that its customer has no longer does not sign, also while his companies load slowly', async ({
  page,
}) => {
  const token = await login(page, 'excavator')
  const customers = (await call(Apis.customer.page, { page: 1, size: 50 }, token))?.records ?? []
  // With exactly one company, removing it leaves the customer none that could sign in its place.
  const customer = customers.find(({ enterpriseList }) => enterpriseList?.length === 1)
  const [company] = customer?.enterpriseList ?? []
  const sign = { customerSignSubjectId: company?.id }
  // The record is created by a call with that company already signing, so the form opens with the
  // choice that is about to become invalid.
  const added = await call(Apis.business.add, { customerId: customer?.id, sign }, token)

  await openLink(page, '/business/form', { id: added?.id })
  await button(page, `客户签约主体：${company?.name}`).click()
  await button(page, '新增或编辑客户签约主体').click()
  await button(page, `移除${company?.name}`).click()
  await button(page, '确定').click()
  // The answer is held back before the change is saved, so the intention is saved while the new
  // list of companies is still on its way. Released only after that press, the list must still
  // count.
  const release = await holdBack(page, `**${Apis.customer.getCustomerSignSubject.url}?*`)
  await button(page, '保存修改').click()
  await button(page, '保存意向').click()
  release()
  await expect(page.getByText('保存成功')).toBeVisible()
  // Null shows that the removed company was cleared from the saved record, and not merely from the
  // screen.
  await expect
    .poll(async () => (await call(Apis.business.get, { id: added?.id }, token))?.sign?.customerSignSubjectId)
    .toBeNull()
})

test('a contract is completed before it is signed, but what was agreed stays', async ({ page }) => {
  const token = await login(page, 'excavator')
  const approvedOnes = await call(Apis.business.page, { page: 1, status: 'APPROVED' }, token)
  // The oldest one, since another journey may use the newest.
  const approved = approvedOnes?.records?.at(-1)
  const lessor = { lessorContactPersonName: '赵立新', lessorContactPersonPhone: '13800000007' }
  // Approval and order are settled by calls, so the journey starts at the contract, whose id comes
  // with the new order.
  const order = await call(Apis.leagueOrder.createOrder, { id: approved?.id, ...lessor }, token)

  await openLink(page, '/business/check/form', { id: order?.contractId })
  await expect(page.getByText('在意向阶段已提交确认的信息，不能再修改')).toBeVisible()
  // What the intention settled is shown but locked: the option is disabled, and no machine can be
  // added. The note and the prepayment below are still open.
  await expect(option(page, '租赁方式', '湿租')).toBeDisabled()
  await expect(button(page, '添加设备')).toBeHidden()
  await write(page.getByRole('textbox', { name: '其他约定' }), '夜间不施工')
  await button(page, '保存').click()
  await expect(page.getByText('进场前预付：必填')).toBeVisible()
  await write(page.getByRole('textbox', { name: '进场前预付' }), '5000')
  await button(page, '保存').click()
  await button(page, '知道了').click()
  await expect(page.getByText('编辑合同')).toBeHidden()

  const kept = await call(Apis.excavator.contract.preEditInfo, { contractId: order?.contractId }, token)
  // The amount comes back as text, hence the quotes. The note is only one part of a longer text,
  // so it is looked for inside it.
  expect(kept?.settlementTerm?.beforeEnterPrepay).toBe('5000')
  expect(kept?.extInfo).toContain('夜间不施工')
})

test('odd records open, and a machine that left the catalogue keeps the user at the form', async ({
  page,
}) => {
  const token = await login(page, 'excavator')
  const [model] = (await call(Apis.business.page, { page: 1, status: 'SIGNED' }, token))?.records ?? []
  // A signed record lends its customer, project and machines, so the new one is complete apart
  // from the oddities added below.
  const { customerId, projectId, devices } = (await call(Apis.business.get, { id: model?.id }, token)) ?? {}
  const saved = await call(Apis.business.add, { customerId, projectId, devices }, token)
  const gone = { spuId: '99999', spuName: '停产挖机', num: 1, spuMapping: 'none', extInfo: '{' }
  // Each value breaks another assumption: an empty place among the machines, JSON cut off in the
  // middle, a list where an object belongs, and no signing details at all.
  const odd = {
    devices: [...(devices ?? []), null, gone],
    extInfo: '{broken',
    settlementTerm: [],
    sign: null,
  }
  // Only the reading of a record is replaced. Saving is not caught by this route.
  await page.route(`**${Apis.business.get.url}?*`, (route) =>
    route.fulfill({
      json: { code: 200, success: true, data: { id: saved?.id, customerId, projectId, ...odd } },
    }),
  )

  await openLink(page, '/business/form', { id: saved?.id })
  await expect(page.getByText('地址', { exact: true })).toBeVisible() // it moves what stands below
  await option(page, '租赁方式', '干租').click()
  await expect(page.getByText('停产挖机')).toBeVisible()
  await button(page, '保存意向').click()
  // The first save stops at the notice. Confirming it takes the machine out of the form but leaves
  // the user there, and the second save succeeds without it.
  await expect(page.getByText('部分设备已下架，请确认后重新提交')).toBeVisible()
  await button(page, '确定').click()
  await expect(page.getByText('停产挖机')).toBeHidden()
  await button(page, '保存意向').click()
  await expect(page.getByText('保存成功')).toBeVisible()
})
