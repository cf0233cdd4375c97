// A store hands machines to a carrier, who sends out two vehicles; a driver loads one and brings it to the site.
import { expect, type Page } from '@playwright/test'
import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import {
  button,
  call,
  followLink,
  login,
  loseAnswer,
  loseCall,
  openLink,
  photo,
  pressFor,
  scan,
  slide,
  test,
  tokenOf,
  webPage,
  write,
} from './app'

test.use({ permissions: ['geolocation', 'camera'], geolocation: { latitude: 30.508, longitude: 114.393 } })

/** Turns the wheel of companies, which stands on the chosen one. */
async function chooseCompany(page: Page, steps: number) {
  await page.getByRole('button', { name: /^物流公司/ }).click()
  const key = steps > 0 ? 'ArrowDown' : 'ArrowUp'
  for (let turned = 0; turned < Math.abs(steps); turned++) await page.getByRole('slider').press(key)
  await button(page, '确定').click()
}

async function addVehicle(page: Page, type: string, driver: string) {
  await button(page, '添加运输车辆及司机').click()
  for (const name of [type, /^鄂A/, driver]) {
    await page.getByRole('radio', { name }).first().click()
  }
  await button(page, '完成').click()
  await expect(page.getByText('请分配任务')).toBeVisible()
}

test('a carrier order is submitted, dispatched on two vehicles, and then on one', async ({
  page,
  takePhone,
}) => {
  const noticeTicketId = '23031'
  await login(page, 'manager')
  await openLink(page, '/transport/form', { noticeTicketId, noticeTicketType: 'ENTER_NOTICE' })
  await chooseCompany(page, 3)
  await expect(page.getByText('当前承运单暂不支持运费计算，请协商后手动输入')).toBeVisible()
  await write(page.getByRole('textbox', { name: '运费' }), '1.234')
  await button(page, '确认提交').click()
  await expect(page.getByText('请正确输入运费')).toBeVisible()
  await chooseCompany(page, -3) // back to no company
  await expect(page.getByRole('textbox', { name: '运费' })).toBeHidden()
  await chooseCompany(page, 1)
  await expect(page.getByText(/元为物流商协议价/)).toBeVisible()
  await expect(page.getByRole('textbox', { name: '运费' })).toBeDisabled()
  await button(page, '确认提交').dblclick()
  await expect(page.getByText('进场物流承运单已提交')).toBeVisible()

  const token = await login(page, 'carrier')
  const orders = await call(Apis.order.logistics.list, { expressOrderStatus: 'PENDING' }, token)
  const order = listOf(orders?.records).find((row) => String(row.noticeTicketId) === noticeTicketId)
  const { expressOrderId } = order ?? {}
  await openLink(page, '/dispatch/detail', { expressOrderId })
  await addVehicle(page, '5吨板车', '刘大勇')
  await button(page, '分配任务').click()
  const count = page.getByRole('dialog').getByRole('textbox')
  await expect(count).toHaveValue('5')
  await write(count, '9', '5')
  await expect(count).toHaveValue('5')
  await write(count, '2')
  await button(page, '完成').click()
  await expect(page.getByText('待分配:3')).toBeVisible()

  // The plan is still there after a restart of the app.
  await openLink(page, '/dispatch/detail', { expressOrderId })
  await expect(page.getByText('待分配:3')).toBeVisible()
  await addVehicle(page, '10吨板车', '彭师傅')
  await button(page, '分配任务').click()
  await button(page, '完成').click()
  await expect(page.getByText('分配完毕')).toBeVisible()
  await loseCall(page, Apis.dispatch.enter.dispatch)
  await slide(page, '确认派车')
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await slide(page, '确认派车')
  await expect(page.getByText('派车成功')).toBeVisible()
  const sent = await call(Apis.dispatch.enter.detail, { expressOrderId }, token)
  expect(
    sent?.workOrderList?.map((row) => [row?.driverInfo?.name, row?.deviceCustomerSellItems?.[0]?.num]),
  ).toEqual([
    ['刘大勇', 2],
    ['彭师傅', 3],
  ])

  // The larger vehicle has broken down.
  await openLink(page, '/dispatch/detail', { expressOrderId, isEdit: true })
  await button(page, '取消车辆').last().click()
  await button(page, '重新分配').click()
  await expect(count).toHaveValue('2')
  await write(count, '5')
  await button(page, '完成').click()
  await slide(page, '确认修改')
  await expect(page.getByText('修改派车成功')).toBeVisible()
  const changed = await call(Apis.dispatch.enter.detail, { expressOrderId }, token)
  const [vehicle, ...others] = listOf(changed?.workOrderList)
  expect(others).toEqual([])
  expect([vehicle?.driverInfo?.name, vehicle?.deviceCustomerSellItems?.[0]?.num]).toEqual(['刘大勇', 5])

  // Once its driver has arrived at the yard, a vehicle can't be changed any more.
  await openLink(page, '/dispatch/detail', { expressOrderId, isEdit: true })
  await expect(page.getByText(/刘大勇/)).toBeVisible()
  const driver = await takePhone('driver')
  await openLink(driver, '/delivery/detail', { transportWorkOrderId: vehicle?.transportWorkOrderId })
  await slide(driver, '到达装车地')
  await expect(driver.getByText('装车中 (0/5)')).toBeVisible()
  await slide(page, '确认修改')
  await expect(page.getByText('已有车辆到达装车地，不可修改派车')).toBeVisible()
})

test('an excavator merchant who has asked a carrier is not led to ask again', async ({ page }) => {
  const token = await login(page, 'excavator')
  const { dispatchInfo, getAvaitableDevices, submitDispatch } = Apis.excavator.enter
  const noticeId = '23063'
  const [line] = listOf((await call(dispatchInfo, { noticeId }, token))?.deviceList)
  const stock = await call(getAvaitableDevices, { noticeId, skuId: line?.skuId }, token)
  const chosen = {
    ...stock?.records?.[0],
    ...{ loadingAddress: {}, loadingContactsId: 1 },
    ...{ logisticsCarNo: '鄂A12345', driverName: '刘大勇', driverPhone: '13800000005' },
  }
  await call(submitDispatch, { noticeId, dispatchDeviceList: [chosen] }, token)

  await openLink(page, '/enter/detail', { noticeId })
  await button(page, '提交物流承运单').click()
  await chooseCompany(page, 1)
  await button(page, '确认提交').click()
  await expect(page.getByText('进场物流承运单已提交')).toBeVisible()
  await expect(page.getByRole('heading', { name: '进场详情' })).toBeVisible()
  await expect(button(page, '提交物流承运单')).toBeHidden()
})

test('a driver clocks in, loads by scan, photographs, departs and arrives', async ({ page }) => {
  const transportWorkOrderId = '28001'
  const token = await tokenOf('driver')
  const detail = () => call(Apis.delivery.enter.detail, { transportWorkOrderId }, token)
  const wanted = listOf((await detail())?.driverTransportWorkOrderDeviceList).flatMap((line) =>
    listOf(line.serviceOrderDevice),
  )
  const [first, second] = wanted

  // The phone finds no satellite at first.
  await page.addInitScript(() => {
    const { geolocation } = navigator
    const getPosition = geolocation.getCurrentPosition.bind(geolocation)
    geolocation.getCurrentPosition = (...given) => {
      if (sessionStorage.getItem('sky')) getPosition(...given)
    }
  })
  await page.clock.install()
  await login(page, 'driver')
  await openLink(page, '/delivery/detail', { transportWorkOrderId })
  await slide(page, '到达装车地')
  await expect(page.getByTestId('loading')).toBeVisible()
  await page.clock.fastForward(10_000)
  await expect(page.getByText('获取定位超时，请重试')).toBeVisible()
  await page.evaluate(() => sessionStorage.setItem('sky', 'clear'))
  await slide(page, '到达装车地')
  await expect(page.getByText(`装车中 (0/${wanted.length})`)).toBeVisible()

  const scanLabel = async (label?: string | null) => {
    await pressFor(button(page, '装车'), button(page, '扫码'))
    await button(page, '扫码').click()
    await expect(page.locator('video')).toBeAttached()
    await scan(page, `OV:D/${label}`)
  }
  await scanLabel('QR20053') // on another vehicle of his
  await expect(page.getByText('该设备不在本车装车清单中')).toBeVisible()
  await scanLabel(first?.qrcodeNo)
  await expect(page.getByText(`装车中 (1/${wanted.length})`)).toBeVisible()
  await scanLabel(first?.qrcodeNo)
  await expect(page.getByText('设备已添加')).toBeVisible()

  // After a restart of the app the loaded machine still counts as loaded.
  await openLink(page, '/delivery/detail', { transportWorkOrderId })
  await expect(page.getByText(`装车中 (1/${wanted.length})`)).toBeVisible()
  await button(page, '装车').click()
  await write(page.getByLabel('自编号或出厂编号'), (second?.selfNo ?? '').slice(-4))
  await page.getByRole('button', { name: `${second?.selfNo} 出厂编号` }).click()
  await expect(page.getByText('装车完毕，请点击拍照')).toBeVisible()

  await button(page, '拍照').click()
  await expect(page.getByRole('dialog', { name: '拍照示例' })).toBeVisible()
  const choosing = page.waitForEvent('filechooser')
  await button(page, '我知道了').click()
  await button(page, '拍照').click() // the camera takes a moment: that brings neither the example back nor two cameras
  await (await choosing).setFiles(photo)
  await expect(page.getByText('照片预览，已上传1张')).toBeVisible()
  await button(page, '查看图片').click() // in its middle, where a thumb lands
  await expect(page.getByText('1 / 1', { exact: true })).toBeVisible()
  await button(page, '返回').last().click()
  await slide(page, '前往卸货地')
  await expect(page.getByText(/^全程/).first()).toBeVisible()
  await loseAnswer(page, Apis.delivery.enter.driverClock)
  await slide(page, '到达卸货地')
  await expect(page.getByText('请及时卸车，等待验机签收')).toBeVisible()
  expect((await detail())?.stage).toBe('ARRIVE_UNLOAD_CLOCKED')
  await followLink(page, '/transport/delivery-detail', { transportWorkOrderId })
  await expect(page.getByText(`设备编号：${second?.selfNo}`)).toBeVisible()
})

test('a driver who comes back to his open job reads on which day it is now', async ({ page }) => {
  const transportWorkOrderId = '28001'
  await login(page, 'driver')
  await openLink(page, '/delivery/detail', { transportWorkOrderId })
  const dueIn = (days: number) =>
    page.getByText(new RegExp(`^请于${dayjs().add(days, 'day').format('MM-DD')} .*前到达装车地$`))
  await expect(dueIn(1)).toBeVisible()
  const enterSiteTime = dayjs().add(9, 'day').format('YYYY-MM-DD 14:00:00')
  const moved = { noticeTicketId: '23001', enterSiteTime, command: '1' }
  await call(Apis.performance.enter.modify, moved, await tokenOf('manager'))
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(dueIn(9)).toBeVisible()
})

/** Inspects the last machine of a driver's order, which ends in the question to the customer. */
async function inspectByNumber(page: Page, selfNo: string) {
  await button(page, '去验机').click()
  await write(page.getByLabel('自编号或出厂编号'), selfNo.slice(-4))
  await page.getByRole('button', { name: `${selfNo} 出厂编号` }).click()
  await webPage(page).getByRole('button', { name: '提交验机结果' }).click()
  await expect(page.getByRole('dialog', { name: '验机已完成' })).toBeVisible()
}

/** Hands an exit's machines to the carrier, who sends one vehicle for all of them; yields the driver's work order. */
async function sendForExit(noticeTicketId: string) {
  const [store, carrier] = [await tokenOf('manager'), await tokenOf('carrier')]
  const { acn } = Apis.distribution
  const lines = listOf((await call(acn.exitInfo, { id: noticeTicketId }, store))?.toBeDispatchDevices)
  const yard = {
    locationId: '5001',
    locationType: 2,
    dispatchDevices: lines.map((line) => ({ ...line, num: line.count })),
  }
  await call(acn.submitExit, { noticeTicketId, dispatchLocations: [yard] }, store)

  const { expressOrderSubmitPageRender, expressOrderSubmit, freightEstimate } = Apis.transport
  const draft = await call(expressOrderSubmitPageRender, { noticeTicketId }, store)
  const { loadingInfo, unloadingInfo } = draft ?? {}
  const logisticsMerchantId = draft?.logisticsMerchants?.find((company) => company?.isCooperated)?.id
  const asked = {
    logisticsMerchantId,
    originAddress: loadingInfo?.loadingAddress,
    destinationAddress: unloadingInfo?.unloadingAddress,
    devices: draft?.deviceCustomerSellItemList,
  }
  const order = {
    noticeTicketId,
    logisticsCompanyId: logisticsMerchantId,
    freight: (await call(freightEstimate, asked, store))?.freight,
    estimatePickTime: loadingInfo?.loadingTime,
    estimateArriveTime: unloadingInfo?.unloadingTime,
  }
  await call(expressOrderSubmit, order, store)

  const { dispatch, detail, getDriver, getVehicleType, getVehiclePlate } = Apis.dispatch.enter
  const orders = await call(Apis.order.logistics.list, { expressOrderStatus: 'PENDING' }, carrier)
  const expressOrderId = listOf(orders?.records).find(
    (row) => String(row.noticeTicketId) === noticeTicketId,
  )?.expressOrderId
  const drivers = (await call(getDriver, {}, carrier))?.driverInfoSimpleVOS
  const [type] = listOf(await call(getVehicleType, {}, carrier))
  const plates = (await call(getVehiclePlate, { vehicleTypeId: type?.vehicleTypeId }, carrier))
    ?.vehicleInfoVOS
  const vehicle = {
    vehicleId: plates?.[0]?.id,
    driverId: drivers?.find((driver) => driver?.name === '刘大勇')?.driverId,
    dispatchJobs: lines.map(({ customerSellItemId, count }) => ({
      deviceCustomerSpuId: customerSellItemId,
      dispatchNum: count,
    })),
  }
  await call(dispatch, { expressOrderId, workOrderList: [vehicle] }, carrier)
  return (await call(detail, { expressOrderId }, carrier))?.workOrderList?.[0]?.transportWorkOrderId
}

test('a driver who stands in for the store inspects what he takes off a site, and asks the customer', async ({
  page,
}) => {
  const noticeId = '23008'
  const transportWorkOrderId = await sendForExit(noticeId)
  const token = await login(page, 'driver')
  const { detail } = Apis.delivery.enter
  const planned = await call(detail, { transportWorkOrderId }, token)
  const [last, ...others] = listOf(planned?.driverTransportWorkOrderDeviceList).flatMap((line) =>
    listOf(line.serviceOrderDevice),
  )
  await openLink(page, '/delivery/detail', { transportWorkOrderId })
  await slide(page, '到达装车地')
  await expect(page.getByText('设备未验机，请前往验机')).toBeVisible()
  for (const { deviceInstanceId } of others) {
    await call(
      Apis.inspection.exit.finishCheck,
      { noticeTicketId: noticeId, deviceInstanceId, files: [] },
      token,
    )
  }

  await button(page, '前往验机').click()
  await inspectByNumber(page, last?.selfNo ?? '')
  await button(page, '发送系统短信').click()
  await expect(page.getByText('发送成功')).toBeVisible()
  await button(page, '返回').last().click()

  // He scans nothing: what he has inspected is what he takes.
  await button(page, '拍照').click()
  const choosing = page.waitForEvent('filechooser')
  await button(page, '我知道了').click()
  await (await choosing).setFiles(photo)
  await expect(page.getByText('照片预览，已上传1张')).toBeVisible()
  await slide(page, '前往卸货地')
  await expect(page.getByText('退场确认已发送')).toBeVisible()
  expect((await call(detail, { transportWorkOrderId }, token))?.stage).toBe('ARRIVE_LOAD_LOADED')
})

/** A driver's job in the store's name whose machines he has brought and inspected, but for the last one. */
async function bringMachines(token: string) {
  const { detail, driverClock, launch } = Apis.delivery.enter
  const waiting = (await call(Apis.order.transport.list, { transportWorkOrderStatus: 'PENDING' }, token))
    ?.records
  const { transportWorkOrderId } =
    listOf(waiting).find(
      ({ driverDelivery, noticeType }) => driverDelivery && noticeType === 'ENTER_NOTICE',
    ) ?? {}
  const order = await call(detail, { transportWorkOrderId }, token)
  const machines = listOf(order?.driverTransportWorkOrderDeviceList).flatMap((line) =>
    listOf(line.serviceOrderDevice),
  )
  const here = { transportWorkOrderId, lat: 30.508, lng: 114.393 }
  await call(driverClock, { ...here, clockType: 'LOADING_CLOCK' }, token)
  await call(launch, { transportWorkOrderId, photoUrls: [photo.name], deviceInstances: machines }, token)
  await call(driverClock, { ...here, clockType: 'UNLOADING_CLOCK' }, token)
  const [last, ...others] = machines
  const inspect = (machine: typeof last) => {
    const { deviceInstanceId } = machine ?? {}
    const inspected = { noticeTicketId: order?.noticeId, deviceInstanceId, checkImages: [] }
    return call(Apis.inspection.enter.finishCheck, inspected, token)
  }
  for (const machine of others) await inspect(machine)
  return { transportWorkOrderId, selfNo: last?.selfNo ?? '', inspectLast: () => inspect(last) }
}

test('a driver who stands in for the store inspects what he has brought, and asks the customer', async ({
  page,
}) => {
  const { transportWorkOrderId, selfNo } = await bringMachines(await login(page, 'driver'))
  await openLink(page, '/delivery/detail', { transportWorkOrderId })
  await button(page, '前往验机').click()
  await inspectByNumber(page, selfNo)
  await button(page, '发送系统短信').click()
  await expect(page.getByText('发送成功')).toBeVisible()
  await button(page, '返回').last().click()
  await expect(page.getByText('进场确认已发送')).toBeVisible()
})

test('what a driver has loaded for one job stays loaded when he changes another one over it', async ({
  page,
}) => {
  const token = await login(page, 'driver')
  const { transportWorkOrderId, inspectLast } = await bringMachines(token)
  await inspectLast()
  await openLink(page, '/delivery/detail', { transportWorkOrderId: '28001' })
  await slide(page, '到达装车地')
  await button(page, '装车').click()
  const order = await call(Apis.delivery.enter.detail, { transportWorkOrderId: '28001' }, token)
  const selfNo = order?.driverTransportWorkOrderDeviceList?.[0]?.serviceOrderDevice?.[0]?.selfNo ?? ''
  await write(page.getByLabel('自编号或出厂编号'), selfNo.slice(-4))
  await page.getByRole('button', { name: `${selfNo} 出厂编号` }).click()
  await expect(page.getByText('装车中 (1/2)')).toBeVisible()

  await followLink(page, '/delivery/detail', { transportWorkOrderId })
  await button(page, '添加培训人员').click()
  await write(page.getByRole('textbox', { name: '姓名' }), '李静')
  await button(page, '确定').click()
  await expect(page.getByText('李静')).toBeVisible()
  await button(page, '返回').last().click()
  await expect(page.getByText('装车中 (1/2)')).toBeVisible()
})
