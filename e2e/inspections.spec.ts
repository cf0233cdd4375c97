// Machines are inspected on the site, when they come and before they leave, whatever comes under the scanner.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { Id, NoticeListItem, NoticeVehicle } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { button, call, followLink, login, openLink, scan, test, webPage, write } from './app'

// Both permissions are granted to each test of the file beforehand, so neither the position nor
// the camera waits for a browser prompt, which no test here would answer.
test.use({ permissions: ['geolocation', 'camera'], geolocation: { latitude: 30.508, longitude: 114.393 } })

/**
 * Dresses data as a successful answer of the server, so that a made-up reply goes through the
 * app's usual handling. The exit check below sends false in it: the call succeeds, and its answer
 * is no.
 */
const reply = (data: unknown) => ({ json: { code: 200, success: true, desc: '', data } })

/** The store's notices whose machines are to be inspected now. */
async function noticesToInspect(noticeType: string, token: string) {
  // One page of up to 200 rows is read, and a notice beyond it is not considered.
  const rows = (await call(Apis.order.enterExitNotice.listV2, { noticeType, size: 200 }, token))?.records
  // The button offered on a row decides, not the notice's status. A row without buttons yields
  // undefined and drops out.
  return listOf<NoticeListItem>(rows).filter(({ buttons }) => buttons?.includes('VERIFY_DEVICE'))
}

/**
 * Machines lie two levels deep, and are flattened into one list in their order: a vehicle whose
 * two entries hold one and two machines gives three.
 */
const machinesOn = ({ transportDeviceList }: NoticeVehicle) =>
  listOf(transportDeviceList).flatMap(({ deviceInstanceList }) => listOf(deviceInstanceList))

const vehiclesOf = async (noticeTicketId: Id | null | undefined, token: string) =>
  listOf(
    (await call(Apis.inspection.enter.transportDetail, { noticeTicketId }, token))?.transportWorkOrderList,
  )

/** An entry with two machines on a vehicle that has arrived. */
async function arrivedEntry(token: string) {
  // Notices are asked one at a time, and the loop ends at the first that fits.
  for (const { noticeId } of await noticesToInspect('ENTER_NOTICE', token)) {
    const arrived = (await vehiclesOf(noticeId, token)).find(({ status }) => status === 'ARRIVE_UNLOAD')
    // Without an arrived vehicle the empty list leaves both names undefined, and the loop goes on.
    // A vehicle with a single machine is passed over in the same way, since the test needs a
    // second one.
    const [first, second] = arrived ? machinesOn(arrived) : []
    if (first && second) return { noticeId, first: first.selfNo ?? '', second: second.selfNo ?? '' }
  }
  // Failing here names the missing data, where an undefined notice would only show up later as a
  // text that never appears.
  throw new Error('No vehicle has arrived')
}

/** Finds a machine by the end of its number, and waits for the page where it is inspected. */
async function search(page: Page, selfNo: string) {
  await button(page, '去验机').click()
  // The last four characters are enough for the search, so "AB123456" would be typed as "3456".
  // Other machines may share that ending, so the row is then picked by the full number.
  await write(page.getByLabel('自编号或出厂编号'), selfNo.slice(-4))
  await page.getByText(selfNo, { exact: true }).click()
  await expect(webPage(page).getByText(selfNo).first()).toBeVisible()
}

test('two machines of an entry are inspected, one with a fee, and the notice shows it', async ({ page }) => {
  const token = await login(page, 'manager')
  const { noticeId, first, second } = await arrivedEntry(token)
  const web = webPage(page)
  await openLink(page, '/inspection/detail/enter', {
    noticeId,
    noticeType: 'ENTER_NOTICE',
    logisticsMethods: 1,
  })
  await search(page, first)
  await web.getByText('异常').first().click()
  await web.getByRole('button', { name: '添加附加费用' }).click()
  await button(page, '费用项：请选择').click()
  await page.getByRole('slider').press('ArrowDown')
  await button(page, '确定').click()
  // A fee of zero is refused and the form stays open. Only the amount is then replaced, so the
  // later line with 80.5 also shows that the fee item and the explanation were kept.
  await write(page.getByRole('textbox', { name: '金额' }), '0')
  await write(page.getByRole('textbox', { name: '费用说明' }), '平台有混凝土')
  await button(page, '确认提交').click()
  await expect(page.getByText('费用金额不可为0')).toBeVisible()
  await write(page.getByRole('textbox', { name: '金额' }), '80.5')
  await button(page, '确认提交').click()
  await expect(web.getByText('清洁费 80.5元 平台有混凝土')).toBeVisible()
  await web.getByRole('button', { name: '提交验机结果' }).click()
  await expect(page.getByText('共2台，已验机1台')).toBeVisible()

  // The second one's inspection is left in the middle and taken up again.
  await search(page, second)
  await page.goBack()
  // The machine is reopened from the list and not searched for again: going back has left it there
  // as number two, with its inspection not submitted.
  await page.getByText(`设备2：${second}`).click()
  await web.getByRole('button', { name: '提交验机结果' }).click()
  await expect(page.getByText('共2台，已验机2台')).toBeVisible()
  await expect(page.getByRole('radio', { name: /^车辆1 .*验机完成/ })).toBeVisible()
  await expect(button(page, '去验机')).toBeHidden()

  await followLink(page, '/enter/detail', { noticeId })
  await expect(page.getByText('车辆1验机完成')).toBeVisible()
  await page.getByText('1项异常').last().click()
  // The notice puts the explanation in full-width brackets, while the inspection page sets it off
  // with a space, so the two texts can't share one locator.
  await expect(web.getByText('清洁费 80.5元（平台有混凝土）')).toBeVisible()
})

test('the scanner tells of a label without a machine and of a machine that came with nobody', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const entries = await noticesToInspect('ENTER_NOTICE', token)
  const fetched = entries.find(({ logisticsMethods }) => logisticsMethods === 2)
  // The empty object keeps the destructuring from throwing when no such notice is found.
  const { noticeId, logisticsMethods } = fetched ?? {}
  await openLink(page, '/inspection/detail/enter', { noticeId, logisticsMethods })
  await button(page, '去验机').click()
  await button(page, '扫码').click()
  await expect(page.locator('video')).toBeAttached()
  await scan(page, 'OV:D/QR29999')
  await expect(page.getByText('该二维码还没有绑定设备，请换扫其它设备')).toBeVisible()
  await page.waitForTimeout(2100) // the scanner rests after each label
  await scan(page, 'OV:D/QR20001')
  await expect(page.getByText('非本次进场验机设备')).toBeVisible()
  // Neither refusal closes the camera, so the user can go straight on to another label.
  await expect(page.locator('video')).toBeAttached()
})

/** One of the machines that are to leave, as the search finds it. */
async function leavingMachine(noticeTicketId: Id | null | undefined, token: string) {
  const scene = { sceneCode: 'EXIT_FIELD_CHECKING', exitFieldCheckingConditionObj: { noticeTicketId } }
  // The search gets each digit in turn until one brings a machine, so the test needs no number
  // known beforehand.
  for (const searchKey of '0123456789') {
    const found = await call(Apis.device.devicePage, { searchKey, sceneObj: scene }, token)
    const [machine] = listOf(found?.records)
    if (machine) return machine.selfNo ?? ''
  }
  throw new Error('No machine is to leave')
}

test('an exit that is half inspected is not left by mistake', async ({ page }) => {
  const token = await login(page, 'manager')
  const noticeId = (await noticesToInspect('EXIT_NOTICE', token))[0]?.noticeId
  const selfNo = await leavingMachine(noticeId, token)
  await openLink(page, '/inspection/detail/exit', { noticeId })
  await expect(page.getByText('设备1：待验机')).toBeVisible()

  await search(page, selfNo)
  // Going back without submitting must leave the machine waiting, which makes this an exit with
  // unfinished work.
  await page.goBack()
  await expect(page.getByText('设备1：待验机')).toBeVisible()

  // Leaving asks first. One answer stays on the page with the machine still listed, the other
  // really leaves, and only then does the list disappear.
  await button(page, '返回').click()
  await button(page, '继续验机').click()
  await expect(page.getByText('设备1：待验机')).toBeVisible()
  await button(page, '返回').click()
  await button(page, '确定').click()
  await expect(page.getByText('设备1：待验机')).toBeHidden()
})

test('an excavator is inspected on the site, and a wrong number gets no link', async ({ page }) => {
  const token = await login(page, 'excavator')
  const noticeId = (await noticesToInspect('ENTER_NOTICE', token))[0]?.noticeId
  await openLink(page, '/inspection/detail/enter', { noticeId })
  await expect(page.getByText(/^共\d台设备，已验机0台$/)).toBeVisible()
  await page.getByText('设备编号').first().click()
  await webPage(page).getByRole('button', { name: '提交验机结果' }).click()
  await expect(page.getByText(/^共\d台设备，已验机1台$/)).toBeVisible()

  const exit = (await noticesToInspect('EXIT_NOTICE', token))[0]
  await followLink(page, '/inspection/detail/exit', { noticeId: exit?.noticeId })
  // Earlier screens can remain in the page with the same wording, so hidden matches are filtered
  // out before the first is taken.
  const machine = page.getByText('设备编号').filter({ visible: true }).first()
  // The customer has kept the machine, and the store has taken it off the notice.
  const check = `**${Apis.excavator.exit.checkIsExitDevice.url}*`
  // The route is set before the press and answers once. The first press is therefore refused, and
  // the second reaches the real check and opens the inspection.
  await page.route(check, (route) => route.fulfill(reply(false)), { times: 1 })
  await machine.click()
  await expect(page.getByText('非本次退场设备')).toBeVisible()
  await machine.click()
  await webPage(page).getByRole('button', { name: '提交验机结果' }).click()
  await expect(page.getByText(/^共\d台设备，已验机1台$/).last()).toBeVisible()
  // The server is asked as well, so the count on the screen can't pass on its own.
  const { devices } = (await call(Apis.excavator.exit.detail, { noticeId: exit?.noticeId }, token)) ?? {}
  expect(listOf(devices).filter(({ hasChecked }) => hasChecked)).toHaveLength(1)
  await button(page, '分享').click()
  // Ten digits starting with 2 are refused. The ways to share appear only after the eleven-digit
  // number is accepted.
  await write(page.getByRole('textbox', { name: '授权人手机号' }), '2380000000')
  await button(page, '提交').click()
  await expect(page.getByText('请输入正确的手机号')).toBeVisible()
  await write(page.getByRole('textbox', { name: '授权人手机号' }), '13800001234')
  await button(page, '提交').click()
  await expect(button(page, '企业微信')).toBeVisible()
})
