// A colleague on another phone is quicker: nothing of his is undone, and what is left to do stands right in the lists.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { button, call, followLink, login, openLink, test, tokenOf, webPage, write } from './app'

const cancelled = { cancelReason: ['PLAN_CHANGED'] }

/** Confirms the time that the wheels show. */
async function pickTime(page: Page) {
  await expect(page.getByText(/^最早可/).last()).toBeVisible()
  await page.getByText('请选择', { exact: true }).first().click()
  await button(page, '确定').click()
}

test('an entry that a colleague cancels while its time is changed is no longer to be done', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const query = { noticeType: 'ENTER_NOTICE', todoTab: 'WAIT_DISPATCH', size: 50 }
  const waiting = listOf((await call(Apis.order.enterExitNotice.listV2, query, token))?.records)
  const { noticeId, projectName } = waiting[0]!
  await openLink(page, '/order/enter-exit-list', { noticeType: 'ENTER_NOTICE' })
  const tab = page.getByRole('tab', { name: /^待调度/ })
  await tab.click()
  const card = page.getByText(projectName ?? '', { exact: true }).filter({ visible: true })
  await card.first().click()
  await button(page, '修改时间').click()
  await pickTime(page)
  await call(Apis.performance.enter.cancel, { noticeTicketId: noticeId, ...cancelled }, token)
  await button(page, '提交').click()
  // A remark that comes late says the same under the field.
  await expect(page.getByRole('alert')).toHaveText('通知已取消，不可修改时间')
  await button(page, '返回').last().click()
  await expect(page.getByText(/^取消原因：/)).toBeVisible()
  await expect(button(page, '修改时间')).toHaveCount(0)
  await page.goBack()
  await expect(tab).toHaveText(`待调度 ${waiting.length - 1}`)
  await expect(card).toHaveCount(0)
})

test('a lead that a colleague has lost stands right on every screen behind its form', async ({ page }) => {
  const token = await login(page, 'manager')
  const wanted = { status: 'WAIT_CONVERT', transferFilterStatus: 'UN_TRANSFER' }
  const [lead] = (await call(Apis.clue.page, wanted, token))?.records ?? []
  const project = lead?.projectName ?? ''
  await openLink(page, '/clue', { defaultSearch: project })
  await page.getByText(project, { exact: true }).click()
  await expect(page.getByText('线索详情')).toBeVisible()
  await button(page, '编辑线索').last().click()
  await expect(button(page, '提交线索')).toBeVisible()

  const [group] = (await call(Apis.clue.defeatReasonTree, {}, token)) ?? []
  const reason = { defeatId: group?.id, defeatSubId: group?.children?.[0]?.id }
  await call(Apis.clue.defeat, { id: lead?.id, ...reason }, await tokenOf('sales'))
  await button(page, '提交线索').click()
  await expect(page.getByText('该线索当前状态不可修改')).toBeVisible()
  await expect(button(page, '提交线索')).toBeVisible()
  await page.getByRole('button', { name: '返回' }).last().click()
  await expect(button(page, '再来一单')).toBeVisible()
  await expect(button(page, '编辑线索')).toBeHidden()
  await page.getByRole('button', { name: '返回' }).last().click()
  await expect(page.getByRole('tab', { name: /^已战败/ })).toBeVisible()
  await expect(page.getByText(project, { exact: true })).toBeHidden()
})

test('papers that the manager refuses while their order is open can be sent anew at once', async ({
  page,
  takePhone,
}) => {
  const token = await login(page, 'sales')
  const found = await call(Apis.order.signOrder.list, { status: 'APPROVE_IN' }, token)
  const orderId = found?.records?.[0]?.id
  await openLink(page, '/order/sign-order-detail', { id: orderId })
  await expect(button(page, '审批进度')).toBeVisible()

  const manager = await takePhone('manager')
  const { processInstanceId } = (await call(Apis.leagueOrder.approvalResult, { orderId }, token)) ?? {}
  await followLink(manager, '/webview', { uri: '/league/approval-process/detail', processInstanceId })
  await write(webPage(manager).getByRole('textbox'), '缺少公章')
  await webPage(manager).getByRole('button', { name: '驳回' }).click()
  await expect(manager.locator('iframe')).toHaveCount(0)

  await button(page, '审批进度').click()
  await expect(page.getByText('驳回理由：缺少公章')).toBeVisible()
  await button(page, '知道了').click()
  await expect(button(page, '合同签约')).toBeVisible()
})

const forms = [
  { who: 'sales', colleague: 'manager', note: '内部备注', save: '保存商机' },
  { who: 'excavator', colleague: '13800000071', note: '其他约定', save: '保存意向' },
] as const

for (const { who, colleague, note, save } of forms) {
  test(`"${save}" leaves alone what a colleague has changed since the form was opened`, async ({ page }) => {
    const token = await login(page, who)
    const found = await call(Apis.business.page, { status: 'APPROVAL_FAILED', size: 1 }, token)
    const query = { id: found?.records?.[0]?.id }
    await openLink(page, '/business/form', query)
    await write(page.getByRole('textbox', { name: note }).last(), '夜间不施工')

    const other = await tokenOf(colleague)
    const record = await call(Apis.business.get, query, other)
    const devices = listOf(record?.devices).map((line) => ({ ...line, num: 9 }))
    const settlementTerm = { ...record?.settlementTerm, logisticsExemptionRule: 2 }
    await call(Apis.business.save, { ...record, devices, settlementTerm, logisticFee: 777 }, other)

    await button(page, save).click()
    await expect(page.getByText('保存成功')).toBeVisible()
    const saved = await call(Apis.business.get, query, token)
    expect(JSON.stringify(saved)).toContain('夜间不施工')
    expect(saved).toMatchObject({ logisticFee: 777, settlementTerm: { logisticsExemptionRule: 2 } })
    expect(new Set(listOf(saved?.devices).map(({ num }) => num))).toEqual(new Set([9]))
  })
}
