// Machines that leave a site or came to it, until the customer has confirmed, with uploads that fail and hasty thumbs.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { HeldId, NoticeTicket } from '@/services/apis/types'
import type { Endpoint } from '@/services/request/endpoint'
import { listOf } from '@/services/listOf'
import {
  button,
  call,
  chooseFiles,
  followLink,
  login,
  loseAnswer,
  openLink,
  photo,
  tapTwice,
  test,
  turnDay,
  watch,
  webPage,
  write,
} from './app'

/** The first of the store's notices that will do. */
async function noticeWhere(
  load: Endpoint<NoticeTicket>,
  token: string,
  fits: (notice: NoticeTicket) => boolean,
) {
  // The endpoint object itself tells the kind: only the very `exitDetail` object lists exits,
  // while whatever else is passed lists entries.
  const noticeType = load === Apis.enter.notice.exitDetail ? 'EXIT_NOTICE' : 'ENTER_NOTICE'
  // One page of up to 200 rows is searched, so a notice behind the 200th is not found.
  const rows = (await call(Apis.order.enterExitNotice.listV2, { noticeType, size: 200 }, token))?.records
  // Details are fetched one after another, since `fits` reads the full notice, and the search ends
  // with the first match in list order.
  for (const { noticeId } of listOf(rows)) {
    const notice = await call(load, { noticeId }, token)
    if (notice && fits(notice)) return notice
  }
  throw new Error(`No ${noticeType} fits`)
}

/** Uploads a photo, after a try that the storage refuses. */
async function upload(page: Page) {
  // The refusal must be in place before the files are chosen, or the first try would reach the
  // storage.
  await page.route('**/storage/**', (route) => route.fulfill({ status: 403, body: 'AccessDenied' }))
  await chooseFiles(page, button(page, '上传文件'), '从相册选择', photo)
  await expect(page.getByText(/^上传失败/)).toBeVisible()
  // Without this the second try would get the same 403.
  await page.unroute('**/storage/**')
  await chooseFiles(page, button(page, '上传文件'), '从相册选择', photo)
  // A file counts as uploaded once it can be deleted; `last` copes with a page that shows several
  // such buttons.
  await expect(page.getByRole('button', { name: /^删除.+/ }).last()).toBeVisible()
}

test('fewer machines leave a site than were planned, and only once', async ({ page }) => {
  const token = await login(page, 'manager')
  const { exitDetail } = Apis.enter.notice
  // A count above 2 leaves at least 2 after one is taken away, for instance 3 becomes 2. A missing
  // count gives NaN, which is not above 2, so such a notice is passed over.
  const exit = await noticeWhere(
    exitDetail,
    token,
    ({ noticeStatus, exitDeviceList }) =>
      noticeStatus === 'PENDING' && Number(exitDeviceList?.[0]?.count) > 2,
  )
  const planned = Number(exit.exitDeviceList?.[0]?.count)

  await openLink(page, '/exit/detail', { noticeId: exit.noticeId })
  await button(page, '修改退场设备').click()
  await button(page, '提交').click()
  await expect(page.getByText('退场设备未修改')).toBeVisible()
  // The form opens with the planned number, which is also the upper limit: machines can be taken
  // off but not added.
  await expect(button(page, '增加').first()).toBeDisabled()
  await button(page, '减少').first().click()
  await button(page, '提交').click()
  // This summary writes a plain letter x, the notice itself the sign ×. `exact` keeps x2 from
  // being found in x20.
  await expect(page.getByText(`x${planned - 1}`, { exact: true }).first()).toBeVisible()

  const sent = await watch(page, Apis.performance.enter.modify, '系统繁忙，请稍后再试')
  await button(page, '确认提交').click()
  await expect(page.getByText('系统繁忙，请稍后再试')).toBeVisible()
  await tapTwice(page, '确认提交')
  await expect(button(page, '修改退场设备')).toBeVisible()
  await expect(page.getByText(`×${planned - 1}`, { exact: true }).first()).toBeVisible()
  // One refused request and one from the double tap make 2; a 3 would mean that the second tap got
  // through.
  expect(sent.count).toBe(2)
  // The notice is read from the server again, since the screen alone would not prove that the
  // figure was stored.
  const changed = await call(exitDetail, { noticeId: exit.noticeId }, token)
  expect(changed?.exitDeviceList?.[0]?.count).toBe(planned - 1)
})

test("an entry's operator is named and the customer's signature taken, until it is done", async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const { detail } = Apis.enter.notice
  const { noticeId } = await noticeWhere(
    detail,
    token,
    ({ noticeStatus, transportWorkOrderList: vehicles, driverDelivery }) =>
      noticeStatus === 'SOLVED' &&
      vehicles?.length === 1 &&
      vehicles[0]?.status === 'CHECKED' &&
      !driverDelivery,
  )

  await openLink(page, '/enter/detail', { noticeId })
  await button(page, '添加培训人员').click()
  await write(page.getByRole('textbox', { name: '姓名' }), '周师傅2')
  await expect(page.getByText('姓名只能填写中文或字母')).toBeVisible()
  await expect(button(page, '确定')).toBeDisabled()
  await write(page.getByRole('textbox', { name: '姓名' }), '周永强')
  await write(page.getByRole('textbox', { name: '身份证号' }), '42010619850812001X')
  const added = await watch(page, Apis.enter.notice.addTraner)
  await tapTwice(page, '确定')
  await expect(page.getByText('身份证号：42010619850812001X')).toHaveCount(1)
  expect(added.count).toBe(1)
  // The new trainer stands last, behind one whom the notice already had.
  await button(page, '编辑').last().click()
  await write(page.getByRole('textbox', { name: '姓名' }), '周永')
  await button(page, '确定').click()
  // The new name is a part of the old one, so without `exact` the unchanged row would pass too.
  await expect(page.getByText('周永', { exact: true })).toBeVisible()
  const { deliveryOrderDetailVOList: deliveries } = (await call(detail, { noticeId }, token)) ?? {}
  const trained = listOf(deliveries).flatMap(({ enterTrainerVOList }) => listOf(enterTrainerVOList))
  // The list must hold exactly two, in this order: whoever was there before, then the renamed one.
  // A third entry fails the comparison.
  expect(trained.map(({ name }) => name)).toEqual([expect.any(String), '周永'])

  // Leaving the form in the middle signs nothing.
  await button(page, '签进场单').click()
  await page.getByRole('radio', { name: '无需签署' }).click()
  await button(page, '返回').last().click()
  await button(page, '签进场单').click()
  await page.getByRole('radio', { name: '线下签' }).click()
  await button(page, '确认保存').click()
  await expect(page.getByText('必填', { exact: true })).toBeVisible()
  await upload(page)
  // The server does its work but the page never hears of it, so the form has to report a network
  // error although the notice ends as COMPLETED.
  await loseAnswer(page, Apis.enter.notice.signConfirmOrder)
  const signed = await watch(page, Apis.enter.notice.signConfirmOrder)
  await tapTwice(page, '确认保存')
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  // The uploaded file stays in the form after the error, so a user could save again without
  // uploading it anew.
  await expect(page.getByRole('button', { name: /^删除.+/ }).last()).toBeVisible()
  await button(page, '返回').last().click()
  await expect(page.getByText('进场确认', { exact: true })).toBeVisible()
  await expect(page.getByText('已完成')).toBeVisible()
  expect(signed.count).toBe(1)
  expect((await call(detail, { noticeId }, token))?.noticeStatus).toBe('COMPLETED')
})

test('the customer of an exit gets an SMS, and confirms in his own program', async ({ page }) => {
  const token = await login(page, 'manager')
  const { exitDetail } = Apis.enter.notice
  const { noticeId, partyBAuthorizers } = await noticeWhere(
    exitDetail,
    token,
    ({ isAllCheck, isConfirmExit, logisticsMethods, partyBAuthorizers: people }) =>
      Boolean(isAllCheck && !isConfirmExit) && people?.length === 2 && logisticsMethods === 1,
  )
  await openLink(page, '/exit/detail', { noticeId })
  await button(page, '签退场单').click()
  await page.getByRole('radio', { name: '发送系统短信' }).click()
  await button(page, '选择签署人：请选择').click()
  // The wheel is worked by keyboard, so it must have the focus before the arrow key is pressed.
  // The label then has to name the first authorizer.
  await page.getByRole('slider').focus()
  await page.keyboard.press('ArrowDown')
  await button(page, '确定').click()
  await expect(button(page, `选择签署人：${partyBAuthorizers?.[0]?.personName}`)).toBeVisible()
  const texted = await watch(page, Apis.common.sendConfirmSms)
  await tapTwice(page, '发送')
  await expect(page.getByText('发送成功')).toBeVisible()
  expect(texted.count).toBe(1)

  // The customer's page opens in a web view and carries the same `noticeId` as `exitId`, so both
  // sides look at one exit.
  await followLink(page, '/single-webview', { uri: `/pages/jump/jump?action=exit-detail&exitId=${noticeId}` })
  await webPage(page).getByRole('button', { name: '确认单据' }).click()
  // The web view closes after the confirmation; going back before that could leave the wrong
  // screen.
  await expect(page.locator('iframe')).toHaveCount(0)
  await button(page, '返回').last().click()
  await expect(page.getByText('客户已确认退场')).toBeVisible()
  await expect(page.getByText('退场确认单.pdf')).toBeVisible()
})

test("an excavator merchant's exit is confirmed on paper", async ({ page }) => {
  const token = await login(page, 'excavator')
  const { exit } = Apis.excavator
  const rows = (await call(exit.list, { pageStatus: 'WAIT_CONFIRM' }, token))?.records
  // The page is filtered to the same state as this request, so the project of its first row can be
  // picked by name there.
  const noticeId: HeldId = rows?.[0]?.noticeId
  await openLink(page, '/exit/list')
  await button(page, '退场状态').click()
  await page.getByRole('radio', { name: '待确认' }).click()
  await button(page, '确认').click()
  await page.getByText(rows?.[0]?.projectName ?? '', { exact: true }).click()

  // A function rather than a value, as the date is read before and after the change. The slice
  // keeps the ten characters from year to day and drops a time of day.
  const leaseEnd = async () =>
    (await call(exit.detail, { noticeId }, token))?.devices?.[0]?.leaseEndDate?.slice(0, 10)
  const planned = await leaseEnd()
  await button(page, '修改').first().click()
  await expect(page.getByText(/^该设备费用已生成账单/)).toBeVisible()
  await turnDay(page, 'ArrowUp')
  await button(page, '确定').click()
  await expect(page.getByText('修改成功')).toBeVisible()
  const changed = await leaseEnd()
  expect(changed).not.toBe(planned)
  await expect(page.getByText(changed ?? '', { exact: true })).toBeVisible()

  await button(page, '发起退场确认').last().click()
  // The answers get lost on their way: no form says that all went well, but the notice behind it does.
  const isLost = () => expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await loseAnswer(page, Apis.performance.enter.launchConfirm)
  const launched = await watch(page, Apis.performance.enter.launchConfirm)
  await tapTwice(page, '提交')
  await isLost()
  await button(page, '返回').last().click()
  // That the notice now offers to send the confirmation shows that the launch went through, in
  // spite of the error.
  await button(page, '发送确认').last().click()
  expect(launched.count).toBe(1)
  await page.getByText('个人线下确认').click()
  await expect(page.getByText('退场确认单.pdf').last()).toBeVisible()
  await upload(page)
  await loseAnswer(page, exit.uploadSignedFile)
  const uploaded = await watch(page, exit.uploadSignedFile)
  await tapTwice(page, '确认')
  await isLost()
  await expect(page.getByRole('button', { name: /^删除.+/ }).last()).toBeVisible()
  // The way back has two steps: first to the choice of how to confirm, then to the notice, which
  // must show the end state.
  await button(page, '返回').last().click()
  await expect(page.getByText('个人线下确认')).toBeVisible()
  await button(page, '返回').last().click()
  await expect(page.getByRole('heading', { name: '已完成' })).toBeVisible()
  expect(uploaded.count).toBe(1)
  expect((await call(exit.detail, { noticeId }, token))?.processCode).toBe(40)
})

test("an excavator merchant's entry is confirmed on paper, once the day of a machine is right", async ({
  page,
}) => {
  const token = await login(page, 'excavator')
  const { enter } = Apis.excavator
  const rows = (await call(Apis.order.enterExitNotice.listV2, { noticeType: 'ENTER_NOTICE' }, token))?.records
  // A notice that still offers VERIFY_DEVICE has machines to check, which the loop below then
  // does.
  const { noticeId } = listOf(rows).find(({ buttons }) => buttons?.includes('VERIFY_DEVICE')) ?? {}
  // Each call fetches the machines again, so later reads see what the page has changed.
  const machines = async () =>
    listOf((await call(enter.detail, { noticeId }, token))?.noticeTicketDeviceInfoList)
  for (const { deviceInstanceInfo } of await machines()) {
    const { deviceInstanceId } = deviceInstanceInfo ?? {}
    // The machines are checked through the API before the page opens, so it loads with that work
    // already done.
    await call(
      Apis.inspection.enter.finishCheck,
      { noticeTicketId: noticeId, deviceInstanceId, checkImages: [] },
      token,
    )
  }

  await openLink(page, '/enter/detail', { noticeId })
  await button(page, '发起进场确认').click()
  await page
    .getByRole('button', { name: /^修改.+交付日期$/ })
    .first()
    .click()
  // On a month's last day the wheel can't turn: that day is taken, since the lease has no first day yet.
  await page.getByRole('slider').nth(2).press('ArrowDown')
  await button(page, '确定').click()
  // Only the first machine is read, as the date is changed with the first button.
  const firstDay = async () => (await machines())[0]?.deviceFmsInfo?.leaseBeginTime ?? ''
  // The save may still be under way after the click, so the server is asked repeatedly until the
  // new date comes back.
  await expect.poll(firstDay).toMatch(/^\d{4}-\d\d-\d\d$/) // a changed date has no hour, the planned one had
  await expect(page.getByText(await firstDay(), { exact: true }).last()).toBeVisible()

  await button(page, '提交').click()
  await button(page, '发送确认').last().click()
  await page.getByText('企业线下确认').click()
  await button(page, '确认').click()
  await expect(page.getByText('必填', { exact: true })).toBeVisible()
  await upload(page)
  await button(page, '确认').click()
  await expect(page.getByRole('heading', { name: '已完成' })).toBeVisible()
  expect((await call(enter.detail, { noticeId }, token))?.processCode).toBe(40)
})
