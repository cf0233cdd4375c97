// A warehouse keeper takes an entry's machines out by their labels, and signs for an exit's machines that come back.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { HeldId, NoticeListItem, ScannedDevice } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import {
  button,
  call,
  holdBack,
  login,
  loseAnswer,
  loseCall,
  openLink,
  pause,
  pressFor,
  scan,
  tapTwice,
  test,
  webPage,
  write,
} from './app'

test.use({ permissions: ['geolocation', 'camera'], geolocation: { latitude: 30.508, longitude: 114.393 } })

const tabOf = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) })
/** The count on a tab, once it has loaded. */
async function countAt(page: Page, name: string) {
  await expect(tabOf(page, name)).toHaveText(/\d/)
  return Number((await tabOf(page, name).innerText()).replace(/\D/g, ''))
}

/** The counts widen the tabs when they come. */
async function openTab(page: Page, name: string) {
  await countAt(page, name)
  await tabOf(page, name).click()
}

/** What waits in the warehouse, in the order of the work list. */
async function waitingIn(noticeType: string, token: string) {
  const query = { noticeType, todoTab: 'WAIT_WAREHOUSE', size: 50 }
  return listOf((await call(Apis.order.enterExitNotice.listV2, query, token))?.records)
}

const machineOf = async (deviceInstanceId: HeldId, token: string) =>
  (await call(Apis.device.deviceInfo, { deviceInstanceId }, token))?.boundData ?? {}

type Machine = NonNullable<ScannedDevice['boundData']>

/** The labels of machines that may go out for a notice, and of one that may not. */
async function machinesFor({ noticeId }: NoticeListItem, token: string) {
  const found = await Promise.all(
    [...'0123456789'].map((searchKey) => call(Apis.device.devicePage, { searchKey, size: 300 }, token)),
  )
  const ids = [...new Set(found.flatMap((page) => listOf(page?.records)).map(({ id }) => id))]
  const checks = await Promise.all(
    ids.map(async (deviceInstanceId) => {
      const query = { deviceInstanceId, noticeId, sourceTypeName: 'ENTER_NOTICE_ORDER' }
      return { deviceInstanceId, ...(await call(Apis.order.stock.check, query, token)) }
    }),
  )
  const labelled = async (rows: typeof checks) =>
    (await Promise.all(rows.map((row) => machineOf(row.deviceInstanceId, token)))).filter(
      ({ qrcodeNo }) => qrcodeNo,
    )
  return {
    lent: await labelled(checks.filter((row) => row.checkFlag && row.lendingDevice)),
    own: await labelled(checks.filter((row) => row.checkFlag && !row.lendingDevice)),
    wrong: await labelled(checks.filter((row) => !row.checkFlag).slice(0, 20)),
  }
}

/** Opens the scanner over the search, and holds a machine's label before it. */
async function scanLabel(page: Page, open: string, machine: Machine | undefined) {
  await pressFor(button(page, open), button(page, '扫码'))
  await button(page, '扫码').click()
  await expect(page.locator('video')).toBeAttached()
  await scan(page, `OV:D/${machine?.qrcodeNo}`)
}

const inspect = (page: Page) => webPage(page).getByRole('button', { name: '提交验机结果' }).click()

test('machines leave the warehouse by their labels, and the work list knows it', async ({ page }) => {
  const token = await login(page, 'warehouse')
  const entries = await waitingIn('ENTER_NOTICE', token)
  const index = entries.findIndex(({ logisticsMethods }) => logisticsMethods === 2)
  const entry = entries[index]!
  const count = Number(entry.deviceRequirements?.[0]?.count)
  const { lent, own, wrong } = await machinesFor(entry, token)

  // The platform's pages link to this list of borrowed machines.
  const { id, name, customerSellItemId, warehouseId } = lent[0] ?? {}
  const { mappings } = entry.deviceRequirements?.[0]?.spuMapping ?? {}
  const shelf = {
    firstSpuId: customerSellItemId,
    skuId: mappings?.find((model) => model?.spuName === name)?.spuId,
    locationId: warehouseId,
    locationType: 1,
  }
  await openLink(page, '/order/lend-list', {
    ...shelf,
    ticketId: entry.warehouseTicketId,
    spuRequireCount: 1,
  })
  await page.getByRole('checkbox').click()
  await button(page, '确定').click()
  await expect(page.getByText('操作成功~！')).toBeVisible()
  const left = listOf((await call(Apis.order.stock.lendDevicePage, shelf, token))?.records)
  expect(left.map(({ deviceInstanceId }) => deviceInstanceId)).not.toContain(id)

  await openLink(page, '/order/enter-exit-list', { noticeType: 'ENTER_NOTICE' })
  await openTab(page, '待出入库')
  const toInspect = await countAt(page, '待验机')
  await button(page, '设备出库').nth(index).click()

  await scanLabel(page, '去出库', wrong[0])
  await expect(page.getByText('当前待出库设备与需求不符，请换扫其它设备')).toBeVisible()
  await scanLabel(page, '去出库', lent[0])
  await expect(page.getByText('借入', { exact: true })).toBeVisible()
  await scanLabel(page, '去出库', lent[0])
  await expect(page.getByText('该设备已出库')).toBeVisible()
  await scanLabel(page, '去出库', own[0])
  await inspect(page)
  await expect(page.getByText(`共${count}台设备，已验机 2 台`)).toBeVisible()

  // The picked machines are still there after a restart of the app, and nobody waits for a notice that can't be loaded.
  let tries = 0
  await page.route(new RegExp(Apis.enter.notice.detail.url), (route) =>
    tries++ ? route.fallback() : route.abort(),
  )
  await openLink(page, '/order/enter-exit-list', { noticeType: 'ENTER_NOTICE' })
  await openTab(page, '待出入库')
  await button(page, '设备出库').nth(index).click()
  await expect(page.getByText(own[0]?.selfNo ?? '', { exact: true })).toBeVisible()
  for (const machine of own.slice(1, count - 1)) {
    await scanLabel(page, '去出库', machine)
    await inspect(page)
    await expect(page.getByText(machine.selfNo ?? '', { exact: true })).toBeVisible()
  }
  expect(tries).toBe(1)
  await loseCall(page, Apis.order.stock.completeOutWarehouse)
  await button(page, `出库完毕（共${count}台）`).click()
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await pressFor(button(page, `出库完毕（共${count}台）`), button(page, '稍后再去'))
  await button(page, '稍后再去').click()
  await expect(tabOf(page, '待验机')).toHaveText(`待验机 ${toInspect + 1}`)
  const waiting = await waitingIn('ENTER_NOTICE', token)
  expect(waiting.map(({ noticeId }) => noticeId)).not.toContain(entry.noticeId)
  const out = await call(Apis.order.stock.newListV3, { noticeTicketId: entry.noticeId }, token)
  expect([out?.totalDevice, out?.lendingTotalDevice]).toEqual([count, 1])
})

test('machines that come back are signed for once they are inspected', async ({ page }) => {
  const token = await login(page, 'warehouse')
  const exits = await waitingIn('EXIT_NOTICE', token)
  const index = exits.findIndex(({ logisticsMethods }) => logisticsMethods === 3)
  const { noticeId } = exits[index]!
  const ticketOf = (ticketId: HeldId) =>
    call(Apis.order.enterExitNotice.getAllWaitEnterWarehouseDevices, { ticketId }, token)
  const groups = listOf((await ticketOf(noticeId))?.ticketRequireDeviceObj)
  const [lift, forklift] = [/剪叉车/, /吨/].map(
    (name) => groups.find(({ sellItemName }) => name.test(sellItemName ?? ''))?.list?.[0],
  )
  const other = exits.find((exit) => exit.noticeId !== noticeId)
  const stranger = (await ticketOf(other?.noticeId))?.ticketRequireDeviceObj?.[0]?.list?.[0]

  await openLink(page, '/order/enter-exit-list', { noticeType: 'EXIT_NOTICE' })
  await openTab(page, '待出入库')
  await button(page, '签收入库').nth(index).click()
  await expect(button(page, '确认签收')).toBeDisabled()

  await scanLabel(page, '去验机', stranger)
  await expect(page.getByText('当前要签收设备与需求不符，请换扫其它设备')).toBeVisible()
  await page.waitForTimeout(2100) // the scanner rests after each label
  await scan(page, `OV:D/${forklift?.qrcodeNo}`)
  await expect(page.getByText(`${forklift?.selfNo} 已加入本次签收`)).toBeVisible()

  // What needs no inspection is marked on this phone, and still is when the app is opened again.
  await openLink(page, '/order/enter-warehouse-list', { noticeId })
  await expect(button(page, `移除${forklift?.selfNo}`)).toBeVisible()
  await scanLabel(page, '去验机', lift)
  await inspect(page)
  await expect(page.getByText('已验机', { exact: true })).toBeVisible()
  await button(page, `移除${lift?.selfNo}`).click()
  await expect(page.getByText('删除成功')).toBeVisible()
  await expect(page.getByText('已验机', { exact: true })).toBeHidden()
  await pause(page)
  await scanLabel(page, '去验机', lift)
  await inspect(page)
  await expect(page.getByText('已验机', { exact: true })).toBeVisible()
  await tapTwice(page, '确认签收')
  // The answer gets lost on its way: the list tells that the machines are signed for, and the sheet offers it no more.
  await loseAnswer(page, Apis.order.enterExitNotice.signDevices)
  await button(page, '确认签收（2台）').click()
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await expect(page.getByText('共4台设备，已签收2台')).toBeVisible()
  await expect(button(page, '确认签收（2台）')).toBeDisabled()
  expect((await ticketOf(noticeId))?.signCount).toBe(2)

  await openLink(page, '/order/enter-exit-list', { noticeType: 'EXIT_NOTICE' })
  await button(page, '继续签收').click()
  await expect(page.getByText('共4台设备，已签收2台')).toBeVisible()
})

test('who looks for a machine before the list has come finds it all the same', async ({ page }) => {
  const token = await login(page, 'warehouse')
  const [exit] = await waitingIn('EXIT_NOTICE', token)
  const endpoint = Apis.order.enterExitNotice.getAllWaitEnterWarehouseDevices
  const ticket = await call(endpoint, { ticketId: exit?.noticeId }, token)
  const selfNo = ticket?.ticketRequireDeviceObj?.[0]?.list?.[0]?.selfNo ?? ''

  const release = await holdBack(page, `**${endpoint.url}*`)
  await openLink(page, '/order/enter-warehouse-list', { noticeId: exit?.noticeId })
  await button(page, '去验机').click()
  await expect(page.getByTestId('loading')).toBeVisible()
  release()
  await write(page.getByPlaceholder('输入自编号/出厂编号后几位搜索'), selfNo.slice(-4))
  await expect(page.getByText(selfNo, { exact: true }).last()).toBeVisible()
  await expect(page.getByText('不是订单关联设备')).toBeHidden()
})

test('an excavator is exchanged for another one, which leaves once it is inspected', async ({ page }) => {
  const token = await login(page, 'excavator')
  const entries = await call(Apis.excavator.enter.list, { processCodes: [20], page: 1, size: 10 }, token)
  // The oldest entry, since other journeys may be dispatching the newer ones.
  const noticeId = entries?.records?.at(-1)?.noticeId
  const machines = async () =>
    listOf(
      (await call(Apis.excavator.enter.outDevice, { enterNoticeId: noticeId }, token))
        ?.ticketRequireDeviceObj,
    )
  const [planned] = await machines()

  await openLink(page, '/order/stock-list', { noticeId })
  await page.getByLabel('更多').first().click()
  await page.getByText('更换设备').click()
  await webPage(page).getByRole('button', { name: '确认更换' }).click()
  // The page lies over the list until it is done.
  await expect(page.locator('iframe')).toHaveCount(0)
  await expect(page.getByText(planned?.factoryNo ?? '', { exact: true })).toBeHidden()
  const [chosen] = await machines()
  // It goes on the lorry that was there for the other one.
  expect([chosen?.logisticsCarNo, chosen?.driverName]).toEqual([planned?.logisticsCarNo, planned?.driverName])
  await page.getByText(chosen?.factoryNo ?? '', { exact: true }).click()
  await inspect(page)
  await expect(page.getByText('设备正常')).toBeVisible()
  expect((await machines())[0]).toMatchObject({ factoryNo: chosen?.factoryNo, hasChecked: true })
})
