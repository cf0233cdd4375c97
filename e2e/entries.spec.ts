// An entry notice read, put off and cancelled, by a store and by an excavator merchant, also when the server objects.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { button, call, followLink, login, loseAnswer, openLink, pause, test, turnDay, write } from './app'

const reply = (data: unknown) => ({ json: { code: 200, success: true, desc: '', data } })

/** The caller's entries in a state, the oldest first. */
async function entriesIn(status: string, token: string) {
  const query = { noticeType: 'ENTER_NOTICE', size: 200 }
  const rows = (await call(Apis.order.enterExitNotice.listV2, query, token))?.records
  return listOf(rows).filter(({ noticeStatus }) => noticeStatus === status)
}

const detailOf = async (noticeId: unknown, token: string) =>
  (await call(Apis.enter.notice.detail, { noticeId }, token)) ?? {}

/** An hour after the earliest time, which is another day than the planned one. */
async function pickEarlyTime(page: Page) {
  await page.getByRole('slider').nth(3).focus()
  await page.keyboard.press('ArrowDown')
  await button(page, '确定').click()
}

test('an entry is followed vehicle by vehicle, and another one shows nothing of it', async ({ page }) => {
  const token = await login(page, 'manager')
  const done = await Promise.all(
    (await entriesIn('COMPLETED', token)).map(({ noticeId }) => detailOf(noticeId, token)),
  )
  const entry = done.find(({ transportWorkOrderList }) => listOf(transportWorkOrderList).length === 2) ?? {}
  const other = done.find(({ projectName }) => projectName !== entry.projectName) ?? {}
  const [first, second] = listOf(entry.transportWorkOrderList).map(
    ({ transportDeviceList }) => transportDeviceList?.[0]?.deviceInstanceList?.[0]?.selfNo ?? '',
  )

  await openLink(page, '/enter/detail', { noticeId: entry.noticeId })
  await expect(page.getByText(first ?? '', { exact: true })).toBeVisible()
  await page.getByRole('radio', { name: '车辆2' }).click()
  await expect(page.getByText(second ?? '', { exact: true })).toBeVisible()
  await expect(page.getByText(first ?? '', { exact: true })).toBeHidden()

  // The first notice is loaded once more, and answers after the one that is opened meanwhile.
  let answerLate = () => {}
  const isOtherShown = new Promise<void>((resolve) => (answerLate = resolve))
  await page.route(`**${Apis.enter.notice.detail.url}?*`, async (route) => {
    if (route.request().url().includes(String(entry.noticeId))) await isOtherShown
    await route.continue()
  })
  const asked = page.waitForRequest((request) => request.url().includes(String(entry.noticeId)))
  await openLink(page, '/enter/detail', { noticeId: entry.noticeId })
  await asked
  await followLink(page, '/enter/detail', { noticeId: other.noticeId })
  await expect(button(page, other.projectName ?? '')).toBeVisible()
  const late = page.waitForResponse((response) => response.url().includes(String(entry.noticeId)))
  answerLate()
  await late
  await expect(button(page, other.projectName ?? '')).toBeVisible()
  await expect(button(page, entry.projectName ?? '')).toBeHidden()
})

test('the machines of the second vehicle go on being the ones that are changed', async ({ page }) => {
  const token = await login(page, 'manager')
  const checked = await Promise.all(
    (await entriesIn('SOLVED', token)).map(({ noticeId }) => detailOf(noticeId, token)),
  )
  const entry = checked.find(({ transportWorkOrderList }) => listOf(transportWorkOrderList).length === 2)
  const leaseTimes = async () =>
    listOf((await detailOf(entry?.noticeId, token)).transportWorkOrderList).map((row) => row.leaseBeginTime)
  const [first, begin] = await leaseTimes()
  let last = begin

  await openLink(page, '/enter/detail', { noticeId: entry?.noticeId })
  await page.getByRole('radio', { name: '车辆2' }).click()
  for (const way of ['ArrowDown', 'ArrowUp'] as const) {
    await button(page, '修改时间').click()
    await page.getByText('请选择', { exact: true }).click()
    await turnDay(page, way)
    await button(page, '确定').click()
    await button(page, '提交').click()
    await expect(button(page, '提交')).toBeHidden()
    await expect(page.getByRole('radio', { name: '车辆2' })).toBeChecked()
    const [untouched, changed] = await leaseTimes()
    expect(untouched).toBe(first)
    expect(changed).not.toBe(last)
    last = changed // the form begins with the present hour, which may be the one of the first time
    await expect(page.getByText(`设备起租时间：${changed?.slice(0, 16)}`)).toBeVisible()
  }
})

test("an entry is put off within the merchant's hours, once the server's word on the bill was read", async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const noticeId = (await entriesIn('PENDING', token))[4]?.noticeId
  const { estimatedEnterTime: planned } = await detailOf(noticeId, token)
  await openLink(page, '/enter/detail', { noticeId })

  await page.route(`**${Apis.performance.enter.operatePreCheck.url}`, (route) =>
    route.fulfill(reply({ operable: false, noOperableMsg: '承运商已接单' })),
  )
  await button(page, '修改时间').click()
  await expect(page.getByText('承运商已接单')).toBeVisible()
  await button(page, '我知道了').click()
  await page.unroute(`**${Apis.performance.enter.operatePreCheck.url}`)
  await pause(page) // the button has just asked

  await button(page, '修改时间').click()
  await expect(page.getByText('原进场时间')).toBeVisible()
  await button(page, '提交').click()
  await expect(page.getByText('必填')).toBeVisible()
  await page.getByRole('button', { name: /^最早可/ }).click()
  await expect(page.getByText('提交2小时后')).toBeVisible()
  await button(page, '确认').click()
  await page.getByText('请选择', { exact: true }).click()
  await pickEarlyTime(page)
  await expect(page.getByText(/账单费用会重新计算/)).toBeVisible()

  const rules = `**${Apis.performance.enter.checkNoticeTimeRule.url}`
  await page.route(rules, (route) =>
    route.fulfill(reply({ operable: false, noOperableMsg: '当天的车辆已约满' })),
  )
  await button(page, '提交').click()
  await expect(page.getByText('当天的车辆已约满')).toBeVisible()
  await button(page, '知道了').click()
  expect((await detailOf(noticeId, token)).estimatedEnterTime).toBe(planned)
  await page.unroute(rules)

  await button(page, '提交').click()
  await expect(page.getByText('修改成功')).toBeVisible()
  const { estimatedEnterTime: changed } = await detailOf(noticeId, token)
  expect(changed).not.toBe(planned)
  await expect(page.getByText(`预计进场时间：${changed?.slice(0, 16)}`)).toBeVisible()
})

test('an entry is cancelled for reasons and in words, and its detail tells them', async ({ page }) => {
  const token = await login(page, 'manager')
  const noticeId = (await entriesIn('PENDING', token)).at(-1)?.noticeId
  await openLink(page, '/enter/detail', { noticeId })
  // A check that refuses without a reason stops nobody: the server judges the cancelling itself.
  await page.route(`**${Apis.performance.enter.operatePreCheck.url}`, (route) =>
    route.fulfill(reply({ operable: false })),
  )
  await button(page, '更多').click()
  await page.getByText('取消进场').click()

  const reasons = page.getByRole('checkbox')
  for (const index of [0, 1, 2]) await reasons.nth(index).click()
  await reasons.last().click()
  await expect(page.getByText('最多可选择3项', { exact: true })).toBeVisible()
  await reasons.first().click()
  await reasons.last().click()
  await button(page, '提交').click()
  await expect(page.getByText('请描述取消原因')).toBeVisible()
  await write(page.getByPlaceholder('请具体描述取消原因'), '工地停电')
  await loseAnswer(page, Apis.performance.enter.cancel)
  await button(page, '提交').dblclick()
  // No success is reported, and what was typed stays; the notice behind tells that it was done.
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await expect(page.getByPlaceholder('请具体描述取消原因')).toHaveValue('工地停电')
  await button(page, '返回').last().click()
  await expect(page.getByText(/^取消原因：.*工地停电$/)).toBeVisible()
  await expect(button(page, '修改时间')).toBeHidden()
})

test("an excavator merchant's entry is cancelled, unless its machines are on their way", async ({ page }) => {
  const token = await login(page, 'excavator')
  const [left] = await entriesIn('PROCESSING', token)
  const noticeId = (await entriesIn('PENDING', token)).at(-1)?.noticeId
  await openLink(page, '/enter/detail', { noticeId })
  await expect(page.getByText('待进场调度')).toBeVisible()
  await button(page, '取消进场').click()
  await page.getByRole('checkbox').first().click()

  const cancel = `**${Apis.excavator.enter.cancelEnter.url}`
  await page.route(cancel, (route) => route.fulfill(reply(null)))
  await button(page, '提交').click()
  await expect(page.getByText('提交失败')).toBeVisible()
  await page.unroute(cancel)
  await button(page, '提交').click()
  await expect(page.getByText('提交成功，进场通知被取消')).toBeVisible()
  await expect(page.getByText(/^取消原因：/)).toBeVisible()
  await expect(button(page, '取消进场')).toBeHidden()

  await followLink(page, '/enter/detail', { noticeId: left?.noticeId })
  await expect(button(page, left?.projectName ?? '')).toBeVisible()
  await expect(page.getByText(/^取消原因：/)).toBeHidden()
})
