// A repair on a customer's site, from the report to the repairer's arrival, and a machine that was reported twice.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { RepairWorkOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import {
  button,
  call,
  followLink,
  holdBack,
  leaveSent,
  login,
  loseAnswer,
  loseCall,
  openLink,
  pause,
  scan,
  slide,
  test,
  tokenOf,
  watch,
  webPage,
  write,
} from './app'

test.use({ permissions: ['geolocation', 'camera'], geolocation: { latitude: 30.508, longitude: 114.393 } })

const status = (page: Page, text: string) => page.getByRole('heading', { name: text, exact: true })

test('a reported fault is talked over, given to a colleague, and he clocks in on the site', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  // A machine whose repair is finished has no open order that would stand in the way.
  const finished = await call(Apis.repair.page, { status: 'FINISHED' }, token)
  const selfNo = finished?.records?.[0]?.selfNo ?? ''
  await openLink(page, '/single-webview', { uri: '/v2/pages/repair/create' })
  const report = webPage(page)
  await write(report.getByLabel('设备自编号'), selfNo)
  await write(report.getByLabel('故障描述'), '平台升到一半停住')
  await write(report.getByLabel('报修联系人'), '鲁师傅')
  await write(report.getByLabel('联系电话'), '13900001234')
  await report.getByRole('button', { name: '提交报修' }).click()
  await expect(page.locator('iframe')).toHaveCount(0)

  const found = await call(Apis.repair.page, { status: 'WAIT_DISPATCH', searchKey: selfNo }, token)
  const id = found?.records?.[0]?.id
  await followLink(page, '/repair/detail', { id })
  await button(page, '已联系客户').click()
  await expect(button(page, '确认')).toBeDisabled()
  await page.getByRole('radio', { name: '否，需要到现场检修' }).click()
  await button(page, '确认').click()
  await button(page, '提交').click()
  await expect(page.getByText('必填', { exact: true })).toBeVisible()
  await write(page.getByRole('textbox', { name: '电话沟通纪要' }), '下午到场')
  await button(page, '提交').dblclick()
  await expect(status(page, '待派工')).toBeVisible()
  await expect(page.getByText('下午到场')).toBeVisible()

  await button(page, '派工').click()
  await page.getByRole('radio', { name: '武汉云梯机械设备有限公司' }).click()
  await button(page, '确认').click()
  await expect(status(page, '维修商维修中')).toBeVisible()
  const { repairMerchantInfo } = (await call(Apis.repair.detail, { id }, token)) ?? {}
  expect(repairMerchantInfo?.merchantName).toBe('武汉云梯机械设备有限公司')
  // The repair company has nobody free.
  await pause(page) // the ticket was given away a moment ago
  await button(page, '更改派工').click()
  await page.getByRole('radio', { name: '陈志强' }).click()
  // Only the answer gets lost: until the order tells whose it is, it is given to nobody once more.
  const again = await watch(page, Apis.repair.assign)
  await loseAnswer(page, Apis.repair.assign)
  const answer = await holdBack(page, `**${Apis.repair.detail.url}?*`)
  await button(page, '确认').click()
  await expect(page.getByText(/网络/)).toBeVisible()
  await pause(page)
  const { x, y } = (await button(page, '确认').boundingBox())!
  await page.mouse.click(x + 10, y + 10)
  await pause(page)
  expect(again.count).toBe(0)
  answer()
  await expect(status(page, '待处理')).toBeVisible()

  await login(page, 'repairer')
  await openLink(page, '/repair/detail', { id })
  await expect(status(page, '待处理')).toBeVisible()
  await loseCall(page, Apis.repair.siteClock)
  await slide(page, '到达现场')
  await expect(page.getByText(/网络/)).toBeVisible()
  // The gateway notes the arrival, and only its answer gets lost: the order shows that the repairer is there.
  await loseAnswer(page, Apis.repair.siteClock)
  await slide(page, '到达现场')
  await expect(status(page, '检修中')).toBeVisible()
  await expect(page.getByText('打卡成功')).toHaveCount(0)
  await expect(button(page, '填写维修方案')).toBeVisible()
})

/** Repair orders that nobody has begun. */
async function openOrders(token: string) {
  const query = { status: 'WAIT_DISPATCH', size: 200 }
  const rows = listOf((await call(Apis.repair.page, query, token))?.records)
  const orders = await Promise.all(rows.map(({ id }) => call(Apis.repair.detail, { id }, token)))
  return listOf<RepairWorkOrder>(orders)
}

/** An order whose repairer has just arrived, and a machine of the same lease that is in another repair. */
async function orderOnSite(token: string) {
  const open = await openOrders(token)
  const leaseOf = ({ customerAndOrderInfo }: RepairWorkOrder) => customerAndOrderInfo?.orderId
  const waiting = open.filter((order) => order.status === 'WAIT_COMMUNICATION')
  for (const order of waiting) {
    const other = open.find((one) => one.id !== order.id && leaseOf(one) === leaseOf(order))
    if (!other) continue
    const { id } = order
    const { userInfos } = (await call(Apis.repair.getDispatchUserAndMerchantList, { id }, token)) ?? {}
    const own = userInfos?.find(({ currentUser }) => currentUser)
    await call(Apis.repair.contactCustomer, { id, hasSolved: false, phoneSummary: '马上到' }, token)
    await call(Apis.repair.assign, { id, delivererId: own?.id, delivererName: own?.name }, token)
    await call(Apis.repair.siteClock, { id, addressClock: { lat: 30.5, lng: 114.4 } }, token)
    const { id: deviceInstanceId, selfNo } = other.deviceInstanceInfo ?? {}
    const found = await call(Apis.device.deviceInfo, { deviceInstanceId }, token)
    return { id, other: selfNo ?? '', otherLabel: found?.boundData?.qrcodeNo }
  }
  throw new Error('No lease has two repairs')
}

test('a label without a machine changes nothing, a machine that is reported twice ends the order', async ({
  page,
}) => {
  const { id, other, otherLabel } = await orderOnSite(await tokenOf('repairer'))
  const token = await login(page, 'repairer')
  await openLink(page, '/repair/detail', { id })
  await button(page, '更换设备').click()
  await button(page, '扫码').click()
  await expect(page.locator('video')).toBeAttached()
  await scan(page, 'OV:D/QR29999')
  await expect(page.getByText('该二维码还没有绑定设备，请换扫其它设备')).toBeVisible()

  // While a question about a machine is open, the camera reads no other.
  const changes = await watch(page, Apis.repair.changeDevice)
  const isOther = button(page, '不是，扫码其他设备')
  const readOther = () =>
    expect(async () => {
      await scan(page, `OV:D/${otherLabel}`)
      await expect(isOther).toBeVisible({ timeout: 1000 })
    }).toPass()
  await readOther()
  await page.waitForTimeout(2500) // as long as the camera rests after each machine, and a little more
  await scan(page, `OV:D/${otherLabel}`)
  await isOther.click()
  await readOther()
  await isOther.click()
  expect(changes.count).toBe(2)
  await leaveSent(page)

  await write(page.getByRole('textbox', { name: '自编号或出厂编号' }), other)
  const found = page.getByText(other).filter({ visible: true }).last()
  await found.click()
  await button(page, '不是，扫码其他设备').click()
  await pause(page) // the same machine was taken a moment ago
  await found.click()
  await button(page, '是，这台设备重复报修').click()
  await expect(status(page, '重复报修')).toBeVisible()
  await expect(page.getByText('问题类型')).toBeHidden()
  await write(page.getByRole('textbox', { name: '处理结果说明' }), '同一台设备已有工单')
  await button(page, '提交').dblclick()
  await expect(page.getByText('提交成功')).toBeVisible()
  // The order's own screen has closed together with the search.
  await expect(status(page, '场外维修工单')).toHaveCount(0)
  const { status: ended, solution } = (await call(Apis.repair.detail, { id }, token)) ?? {}
  expect([ended, solution?.solutionType]).toEqual(['FINISHED', 'ERR_FREE'])
})
