// Two phones of one store: while a screen is open, a colleague changes the same record on his.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, call, login, openLink, pause, test, tokenOf, webPage } from './app'

/**
 * Screens further back stay in the page with a back button of their own, so the last one is taken.
 */
const goBack = (page: Page) => page.getByRole('button', { name: '返回' }).last().click()

test('a lead that a colleague has lost leads out of its form, and stands right on every screen behind', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const wanted = { status: 'WAIT_CONVERT', transferFilterStatus: 'UN_TRANSFER' }
  const [lead] = (await call(Apis.clue.page, wanted, token))?.records ?? []
  const project = lead?.projectName ?? ''
  await openLink(page, '/clue', { defaultSearch: project })
  await page.getByText(project).click()
  await expect(page.getByText('线索详情')).toBeVisible()
  await button(page, '编辑线索').last().click()
  await expect(button(page, '提交线索')).toBeVisible()

  const [group] = (await call(Apis.clue.defeatReasonTree, {}, token)) ?? []
  const reason = { defeatId: group?.id, defeatSubId: group?.children?.[0]?.id }
  // The colleague acts only after the form is open, so the form still holds the old state when it
  // is submitted. A change made earlier would be loaded with the page, and there would be nothing
  // to refuse.
  await call(Apis.clue.defeat, { id: lead?.id, ...reason }, await tokenOf('sales'))
  await button(page, '提交线索').click()
  await expect(page.getByText('该线索当前状态不可修改')).toBeVisible()
  await expect(button(page, '再来一单')).toBeVisible()
  await expect(button(page, '编辑线索')).toBeHidden()
  await goBack(page)
  // The list behind has to follow too: the lead is gone from it, although it was there when the
  // form was opened.
  await expect(page.getByRole('tab', { name: /^已战败/ })).toBeVisible()
  await expect(page.getByText(project)).toBeHidden()
})

test('what a colleague has changed about an opportunity is written over only when the user wants to', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const [deal] = (await call(Apis.business.page, { status: 'INCOMPLETE' }, token))?.records ?? []
  // Reads the record anew at each call: first as the base of the colleague's change, then to see
  // what is stored.
  const read = () => call(Apis.business.get, { id: deal?.id }, token)
  await openLink(page, '/business/form', { id: deal?.id })
  await expect(button(page, '保存商机')).toBeVisible()
  // The fresh record is sent back with only the note changed, so the clash comes from that one
  // field.
  await call(Apis.business.save, { ...(await read()), note: '客户要求周末进场' }, await tokenOf('sales'))

  await button(page, '保存商机').click()
  await expect(page.getByText('同事刚修改过相同内容')).toBeVisible()
  await button(page, '取消').click()
  // Cancelling must write nothing, so the colleague's note is still there.
  expect((await read())?.note).toBe('客户要求周末进场')
  await pause(page)
  await button(page, '保存商机').click()
  await button(page, '继续保存').click()
  await expect(page.getByText('保存成功')).toBeVisible()
})

test('a debt that has been paid meanwhile is not collected again', async ({ page }) => {
  const token = await login(page, 'manager')
  const { unlinkedAmountList, projectPage, linkAmountForProjects } = Apis.projectBilling
  const [fund] = (await call(unlinkedAmountList, { page: 1 }, token))?.records ?? []
  const rows = (await call(projectPage, { page: 1, size: 50 }, token))?.records ?? []
  // The debt has to exceed the payment, so that something is left to collect once the payment is
  // linked. The amounts are compared as numbers, because as text "90" would rank above "100".
  const debt = rows.find(({ unpaidAmount }) => Number(unpaidAmount) > Number(fund?.payAmount))
  await openLink(page, '/project-billing/payment', { ...debt })
  await expect(page.getByText(String(debt?.unpaidAmount))).toBeVisible()

  const { billPayFlowId, payAmount: associateAmount } = fund ?? {}
  const share = { billPayFlowId, associateAmount, projectId: debt?.projectId, lesseesId: debt?.customerId }
  await call(linkAmountForProjects, { associateProjects: [share] }, token)
  await button(page, '去收款').click()
  await expect(page.getByText('待收金额已变化，请确认后再收款')).toBeVisible()
  // What is left is shown with two decimals: 1000 less 300.5 would read 699.50.
  const left = (Number(debt?.unpaidAmount) - Number(associateAmount)).toFixed(2)
  await expect(page.getByText(left)).toBeVisible()
  await pause(page)
  // The second press goes through, as the amount on the screen is now the current one.
  await button(page, '去收款').click()
  await expect(webPage(page).getByText('模拟客户付款')).toBeVisible()
})
