// An order from its opportunity to the money that is paid ahead, and another one that comes to nothing.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import {
  button,
  call,
  chooseFiles,
  followLink,
  holdBack,
  login,
  loseAnswer,
  loseCall,
  openFromPage,
  openLink,
  pause,
  photo,
  pressFor,
  refuse,
  tapTwice,
  test,
  turnWheel,
  watch,
  webPage,
  write,
} from './app'

async function approve(page: Page, processInstanceId: unknown, ...papers: string[]) {
  await followLink(page, '/webview', { uri: '/league/approval-process/detail', processInstanceId })
  for (const paper of papers) {
    await expect(webPage(page).getByAltText(paper).first()).toHaveJSProperty('naturalWidth', 1)
  }
  await webPage(page).getByRole('button', { name: '同意' }).click()
  await expect(page.locator('iframe')).toHaveCount(0)
}

/** A customer with a company who can sign, and has paid money that no order uses yet. */
async function customerWithFunds(token: string) {
  const deals = (await call(Apis.business.page, { status: 'WAIT_SIGN', page: 1, size: 100 }, token))?.records
  for (const { customerId, orderId, projectId, sign } of deals ?? []) {
    const funds = await call(Apis.leagueOrder.availablePaymentList, { orderId }, token)
    const people = await call(Apis.leagueOrder.authorizerList, { id: customerId }, token)
    // An earlier try may have added 李静 to this customer already.
    if (people?.some(({ authorizerName }) => authorizerName === '李静')) continue
    const signer = people?.find(({ signatoryFlag, checkFlag }) => signatoryFlag && checkFlag)
    if (
      funds?.orderAvailablePaymentList?.length &&
      signer &&
      !String(sign?.customerSignSubjectId).startsWith('P')
    )
      return { customerId, projectId, sign, signer }
  }
  throw new Error('No customer has funds')
}

/** An approved opportunity, which can become an order. */
async function offerTo(page: Page, token: string, customer: object) {
  const terms = { settlementTerm: { settlementPaymentType: 'FULL_PREPAY' }, logisticFee: 300 }
  const line = { spuId: 4003, num: 20, leasingDays: 30, taxDayPrice: 80, taxMonthPrice: 1500 }
  const offer = { ...customer, ...terms, entryDate: '2026-01-01', devices: [line] }
  const { id } = (await call(Apis.business.add, offer, token)) ?? {}
  await call(Apis.business.startWorkflow, { id }, token)
  await approve(page, (await call(Apis.business.get, { id }, token))?.approveId)
  return id
}

const statusOf = async (orderId: Id | null | undefined, token: string) =>
  (await call(Apis.leagueOrder.detail, { orderId }, token))?.status

test('an order is made with several people, signed on paper and paid in part', async ({ page }) => {
  const token = await login(page, 'manager')
  const { signer, ...customer } = await customerWithFunds(token)
  // A company that signs here for the first time has to sign the framework contract too.
  const firm = { name: '武汉新客建筑有限公司', unifiedSocialCreditCode: '91420100MA4KNEW123' }
  const customerSignSubjectId = (await call(Apis.enterprise.add, firm, token))?.id
  const sign = { ...customer.sign, customerSignSubjectId }
  const businessId = await offerTo(page, token, { ...customer, sign })
  const helper = {
    authorizerName: '钱多多',
    authorizerIdNumber: '420106198803054124',
    authorizerPhone: '13700007777',
  }
  await call(Apis.leagueOrder.addAuthorizer, { customerId: customer.customerId, ...helper }, token)

  await openLink(page, '/league-order/create', { businessId })
  await expect(page.getByText(signer.authorizerName ?? '', { exact: true })).toBeVisible()
  await button(page, '更多授权人').click()
  await page.getByRole('checkbox', { name: '钱多多' }).click()
  await page.getByText('手动新增授权人').click()
  await write(page.getByRole('textbox', { name: '姓名' }), '李静')
  await write(page.getByRole('textbox', { name: '手机号' }), '13700009999')
  await write(page.getByRole('textbox', { name: '身份证号码' }), signer.authorizerIdNumber ?? '')
  await button(page, '确认').last().click()
  await expect(page.getByText('该授权人姓名与身份证号不匹配，请确认后重新输入。')).toBeVisible()
  await button(page, '确定').click()
  await write(page.getByRole('textbox', { name: '身份证号码' }), '11010519491231002X')
  const added = page.getByRole('checkbox', { name: '李静' })
  await pressFor(button(page, '确认').last(), added)
  await added.click()
  // Those who were chosen before are still chosen.
  await button(page, '确认（已选3名）').click()
  await expect(page.getByText('李静', { exact: true })).toBeVisible()
  // A correction in the list reaches the order too, without choosing the person again.
  await button(page, '更多授权人').click()
  await button(page, '修改李静').last().click()
  await write(page.getByRole('textbox', { name: '手机号' }), '13700008888')
  await pressFor(button(page, '确认修改'), added)
  await page.goBack()
  await expect(page.getByText('手机号：13700008888')).toBeVisible()

  const busy = '系统繁忙，请稍后再试'
  await refuse(page, Apis.leagueOrder.createOrder, busy)
  await button(page, '确认').click()
  await expect(page.getByText(busy)).toBeVisible()
  await expect(page.getByText('李静', { exact: true })).toBeVisible()
  await button(page, '确认').click()
  await expect(page.getByText('订单已推送给承租方')).toBeVisible()
  const orderId = String((await call(Apis.business.get, { id: businessId }, token))?.orderId)
  await button(page, '查看订单').click()
  await expect(page.getByText('李静', { exact: true })).toBeVisible()
  await button(page, '合同签约').click()
  await page.getByText('企业线下签（标准合同）').click()
  const papers = [photo, { ...photo, name: 'seal.png' }]
  for (const left of [1, 0]) {
    await chooseFiles(page, button(page, '上传文件').first(), '从相册选择', papers)
    await expect(button(page, '上传文件')).toHaveCount(left)
  }
  for (const field of ['合同签约日期', '订单签约日期']) {
    await button(page, `${field}：请选择年月日`).click()
    await button(page, '确定').click()
  }
  await refuse(page, Apis.leagueOrder.offlineSign, busy)
  await button(page, '上传并提交审批').click()
  await expect(page.getByText(busy)).toBeVisible()
  // The papers stay after the refusal, so that sending them again is enough.
  await button(page, '上传并提交审批').click()
  await expect(button(page, '审批进度')).toBeVisible()
  const approval = await call(Apis.leagueOrder.approvalResult, { orderId }, token)
  await approve(page, approval?.processInstanceId, photo.name, 'seal.png')
  expect(await statusOf(orderId, token)).toBe('COMPLETED_SIGN')

  await followLink(page, '/league-order/detail/calc-prepay-amount', { orderId })
  await button(page, '生成收款码').click()
  await loseCall(page, Apis.projectBilling.calcPrepayAmount)
  const day = page.getByRole('button', { name: /^预计租赁到期日：/ })
  await day.click()
  await button(page, '确定').click()
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  // The same day, chosen again, asks for the sum that got lost.
  const estimate = page.waitForResponse(`**${Apis.projectBilling.calcPrepayAmount.url}?*`)
  await day.click()
  await button(page, '确定').click()
  await estimate
  await button(page, '生成收款码').click()
  const flow = page.getByRole('radio').first()
  await flow.click()
  const paid = await watch(page, Apis.leagueOrder.payUseFunds, '账户正在结算，请稍后再试')
  await button(page, '使用可用资金支付').click()
  await button(page, '确认支付').click()
  await expect(page.getByText('账户正在结算，请稍后再试')).toBeVisible()
  await expect(flow).toBeChecked()
  await tapTwice(page, '使用可用资金支付')
  await tapTwice(page, '确认支付')
  await expect(page.getByText('支付成功')).toBeVisible()
  expect(paid.count).toBe(2)
  const { totalPrepayment, prepayment } =
    (await call(Apis.leagueOrder.checkEnterPrepay, { orderId }, token)) ?? {}
  expect(Number(prepayment)).toBeLessThan(Number(totalPrepayment))
  expect(Number(prepayment)).toBeGreaterThan(0)
})

test('who does not learn whether a fund has paid the order is not led to collect the sum again', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const signed = await call(Apis.order.signOrder.list, { status: 'COMPLETED_SIGN', size: 200 }, token)
  const canPay = async (orderId: Id | null | undefined) => {
    const { orderAvailablePaymentList: funds } =
      (await call(Apis.leagueOrder.availablePaymentList, { orderId }, token)) ?? {}
    return funds?.length && (await call(Apis.leagueOrder.checkEnterPrepay, { orderId }, token))?.verifyResult
  }
  let orderId: Id | null | undefined
  for (const { id } of signed?.records ?? []) if (!orderId && (await canPay(id))) orderId = id
  await openFromPage(page, '/league-order/detail/funds-payment', { orderId, amount2Received: '5000' })
  const funds = page.getByRole('radio')
  await funds.first().click()
  await expect(button(page, '生成收款码')).toBeEnabled()
  const offered = await funds.count()
  await loseAnswer(page, Apis.leagueOrder.payUseFunds)
  await button(page, '使用可用资金支付').click()
  await button(page, '确认支付').click()
  await expect(funds).toHaveCount(offered - 1)
  await expect(button(page, '生成收款码')).toBeHidden()
})

/** The sum that the page with the code asks for. */
const codeSum = (page: Page) => webPage(page).getByLabel('收款金额（元）')

test('who has paid a part is asked for the rest alone', async ({ page }) => {
  await login(page, 'manager')
  // This order has used up what was paid ahead, and owes more.
  await openLink(page, '/league-order/detail/calc-prepay-amount', { orderId: '21029' })
  await turnWheel(page, '预计租赁到期日', 0)
  const collect = button(page, '生成收款码')
  await collect.click()
  const whole = Number(await codeSum(page).inputValue())
  expect(whole).toBeGreaterThan(100)
  await write(codeSum(page), '100')
  await webPage(page).getByRole('button', { name: '模拟客户付款' }).click()
  const rest = (whole - 100).toFixed(2)
  await expect(page.getByText(rest).last()).toBeVisible()
  await collect.click()
  await expect(codeSum(page)).toHaveValue(rest)
})

test('who comes back from the code chooses among the newest funds, and each code names the sum', async ({
  page,
}) => {
  await login(page, 'manager')
  const offer = (...orderAvailablePaymentList: object[]) =>
    page.route(`**${Apis.leagueOrder.availablePaymentList.url}?*`, (route) =>
      route.fulfill({ json: { code: 200, success: true, data: { orderAvailablePaymentList } } }),
    )
  const funds = page.getByRole('radio')
  await openLink(page, '/order/sign-order-detail', { id: '21063' })
  await expect(button(page, '发起进场')).toBeVisible()
  await offer({ billPayFlowId: 1, payAmount: 500 })
  await openFromPage(page, '/league-order/detail/funds-payment', { orderId: '21063', amount2Received: '800' })
  await button(page, '生成收款码').click()
  await expect(codeSum(page)).toHaveValue('800')
  await offer({ billPayFlowId: 1, payAmount: 500 }, { billPayFlowId: 2, payAmount: 300 })
  await page.goBack()
  await expect(funds).toHaveCount(2)
  await pressFor(button(page, '生成收款码'), codeSum(page))
  await expect(codeSum(page)).toHaveValue('800')
  // Once none is left, the code takes the place of the funds.
  await offer()
  await page.goBack()
  await expect(funds).toHaveCount(0)
  await expect(codeSum(page)).toHaveValue('800')
  await page.goBack()
  await expect(button(page, '发起进场')).toBeVisible()
})

test('what was paid for machines that never come serves other orders again', async ({ page }) => {
  const token = await login(page, 'manager')
  // The only entry of this order has still to be dispatched.
  const [orderId, noticeTicketId] = ['21042', '23049']
  const free = async () =>
    (await call(Apis.leagueOrder.availablePaymentList, { orderId }, token))?.orderAvailablePaymentList?.length
  const before = Number(await free())
  await openLink(page, '/order/sign-order-detail', { id: orderId })
  const release = async () => {
    await button(page, '更多').click()
    await page.getByRole('menuitem', { name: '释放预付资金' }).click()
  }
  await release()
  await expect(page.getByText('该订单已发起过进场，不能释放预付资金，建议继续履约。')).toBeVisible()
  await button(page, '我知道了').click()

  await call(Apis.performance.enter.cancel, { noticeTicketId, cancelReason: ['PLAN_CHANGED'] }, token)
  await pause(page) // the button has just asked
  await release()
  await button(page, '确认').click()
  await expect(page.getByText('预付资金已释放，本订单已自动结束')).toBeVisible()
  expect(await statusOf(orderId, token)).toBe('END')
  expect(await free()).toBe(before + 1)
})

test("an order's people are put right, and one of them signs for the company until that is called off", async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const { signer, ...customer } = await customerWithFunds(token)
  const { customerId } = customer
  const helper = { authorizerIdNumber: '11010519491231002X', authorizerPhone: '13700009999' }
  const leaver = { authorizerIdNumber: '420106198803054124', authorizerPhone: '13700008888' }
  for (const person of [
    { authorizerName: '李静', ...helper },
    { authorizerName: '钱多多', ...leaver },
  ])
    await call(Apis.leagueOrder.addAuthorizer, { customerId, ...person }, token)
  const peopleOf = async () => (await call(Apis.leagueOrder.authorizerList, { id: customerId }, token)) ?? []
  const named = (await peopleOf()).filter(({ authorizerName }) =>
    /^(李静|钱多多)$/.test(authorizerName ?? ''),
  )
  const { orderId } =
    (await call(
      Apis.leagueOrder.createOrder,
      {
        id: await offerTo(page, token, customer),
        authorizerList: [signer, ...named],
        lessorContactPersonName: '周建国',
        lessorContactPersonPhone: '13800000001',
      },
      token,
    )) ?? {}
  const detail = () => call(Apis.leagueOrder.detail, { orderId }, token)

  await followLink(page, '/order/sign-order-detail', { id: orderId })
  await button(page, '修改订单').click()
  await button(page, '修改李静').click()
  await write(page.getByRole('textbox', { name: '手机号' }), '13700007777')
  await button(page, '确认修改').click()
  await expect(page.getByText('手机号：13700007777')).toBeVisible()
  await button(page, '修改钱多多').click()
  await page.getByText('删除授权人').click()
  await button(page, '确定').click()
  await expect(button(page, '修改钱多多')).toHaveCount(0)
  const phone = page.getByRole('textbox', { name: '联系电话' })
  await write(phone, '23800000002')
  await button(page, '确认').click()
  await expect(page.getByText('请输入正确手机号')).toBeVisible()
  await write(phone, '13800000002')
  await button(page, '确认').click()
  await expect(page.getByText('修改成功')).toBeVisible()
  await expect(button(page, '合同签约')).toBeVisible()
  expect(await detail()).toMatchObject({
    basic: {
      partyAPhone: '13800000002',
      authorizers: [{ contractSignerFlag: true }, { authorizerName: '李静', authorizerPhone: '13700007777' }],
    },
  })
  expect((await peopleOf()).some(({ authorizerName }) => authorizerName === '钱多多')).toBe(false)

  await button(page, '合同签约').click()
  await page.getByText('个人代签').click()
  await expect(page.getByText('发起代签成功')).toBeVisible()
  await expect(page.getByText('分段签约，待个人签约')).toBeVisible()
  await pressFor(button(page, '合同签约'), page.getByText('无法上传签约件'))
  await button(page, '我知道了').click()
  expect(await detail()).toMatchObject({ stageSigningFlag: true })
  await button(page, '更多').click()
  await page.getByRole('menuitem', { name: '取消代签' }).click()
  await button(page, '确定取消').click()
  await expect(page.getByText('取消代签成功')).toBeVisible()
  expect(await detail()).toMatchObject({ stageSigningFlag: false, status: 'WAIT_SIGN' })
})

test('an order that nobody has signed is cancelled for a reason, once', async ({ page }) => {
  const token = await login(page, 'manager')
  const { signer, ...customer } = await customerWithFunds(token)
  const id = await offerTo(page, token, customer)
  const contact = { lessorContactPersonName: '周建国', lessorContactPersonPhone: '13800000001' }
  const order = await call(Apis.leagueOrder.createOrder, { id, authorizerList: [signer], ...contact }, token)

  await openLink(page, '/business')
  const waiting = page.getByRole('tab', { name: /^待签约 \d/ })
  await waiting.click()
  await expect(button(page, '去签约').first()).toBeVisible()
  const count = Number((await waiting.innerText()).match(/\d+/))
  await followLink(page, '/league-order/detail/cancel', { id: order?.orderId })
  await expect(button(page, '提交')).toBeDisabled()
  await page.getByText('价格原因').click()
  await page.getByText('运费过高').click()
  await page.getByText('设备原因').click()
  await page.getByText('设备数量不足').click()
  const sent = await watch(page, Apis.leagueOrder.cancel, '订单正在处理，请稍后再试')
  await button(page, '提交').click()
  await expect(page.getByText('订单正在处理，请稍后再试')).toBeVisible()
  await button(page, '提交').dblclick()
  await expect(page.getByRole('heading', { name: '选择取消订单原因' })).toBeHidden()
  expect(sent.count).toBe(2)
  await expect(page.getByRole('tab', { name: `待签约 ${count - 1}` })).toBeVisible()
  expect(await call(Apis.leagueOrder.detail, { orderId: order?.orderId }, token)).toMatchObject({
    status: 'CANCEL',
    cancelReason: '设备数量不足',
  })
})

test("an excavator merchant's contract is signed on its template", async ({ page }) => {
  const token = await login(page, 'excavator')
  const rows = (await call(Apis.excavator.order.list, { page: 1, size: 50 }, token))?.records ?? []
  const id = rows.findLast(({ statusDesc }) => statusDesc === '待发起签约')?.id
  await openLink(page, '/order/sign-order-detail', { id })
  await button(page, '发起签约').click()
  await page.getByText(/线下签（标准合同）/).click()
  await button(page, '下载合同模板').click()
  await expect(page.locator('canvas, iframe, embed, object').first()).toBeVisible()
  await page.goBack()
  const paper = { name: 'signed.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') }
  await chooseFiles(page, button(page, '上传文件'), '文件', paper)
  await expect(page.getByText('signed.pdf')).toBeVisible()
  await button(page, '订单签约日期：请选择年月日').click()
  await button(page, '确定').click()
  await button(page, '提交').click()
  await expect(button(page, '审批进度')).toBeVisible()
})

test("who has just named an excavator order's people is not asked for them again while it loads anew", async ({
  page,
}) => {
  const token = await login(page, 'excavator')
  const rows = (await call(Apis.excavator.order.list, { page: 1, size: 50 }, token))?.records ?? []
  const id = rows.findLast(({ statusDesc }) => statusDesc === '待发起签约')?.id
  const order = await call(Apis.excavator.order.detail, { orderId: id }, token)
  const detail = `**${Apis.excavator.order.detail.url}?*`
  const data = { ...order, basic: { ...order?.basic, authorizers: [] } }
  await page.route(detail, (route) => route.fulfill({ json: { code: 200, success: true, data } }))
  await openLink(page, '/order/sign-order-detail', { id })
  await button(page, '发起签约').click()
  await button(page, '去添加').click()
  await page.getByRole('checkbox').first().click()
  const answer = await holdBack(page, detail)
  const saved = page.waitForResponse(`**${Apis.excavator.order.editOrder.url}`)
  await button(page, '确认（已选1名）').click()
  await saved
  await button(page, '发起签约').click()
  answer()
  await pressFor(button(page, '发起签约'), page.getByText(/线下签（标准合同）/))
})

test("who goes back at a server's warning stays where he was, and may go on later", async ({ page }) => {
  await login(page, 'manager')
  await page.route(`**${Apis.leagueOrder.detail.url}?*`, async (route) => {
    const reply = (await (await route.fetch()).json()) as { data: object }
    const toastBizVO = { title: '提示', content: '客户尚有欠款', buttons: [{ text: '继续' }] }
    await route.fulfill({ json: { ...reply, data: { ...reply.data, toastBizVO } } })
  })
  const warning = page.getByText('客户尚有欠款')
  for (const [id, step, next] of [
    ['21063', '发起进场', '进场设备'],
    ['21003', '合同签约', '企业线下签（标准合同）'],
  ] as const) {
    await openLink(page, '/order/sign-order-detail', { id })
    await button(page, step).click()
    await expect(warning).toBeVisible()
    await page.goBack()
    await expect(warning).toBeHidden()
    await pressFor(button(page, step), warning)
    await button(page, '继续').click()
    await expect(page.getByText(next, { exact: true })).toBeVisible()
  }
})
