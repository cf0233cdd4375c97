import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { accountOf } from '../../records/accounts'
import { machines } from '../../records/machines'
import { models } from '../../records/models'
import { notices } from '../../records/notices'
import { orders } from '../../records/orders'
import type { Place } from '../../records/places'
import { carrierOrdersOf, transportsOf } from '../../records/transports'
import { vehicles } from '../../records/vehicles'
import { startAnew } from '../../store'
import { linesOf } from '../orders/agreement'
import { keepAt, yardOf } from '../machines/yards'

const merchant = accountOf('13800000007')!
const driver = accountOf('13800000005')!
const [ask, dispatcher] = [askAs(merchant), askAs(accountOf('13800000006')!)]
const { dispatchInfo, submitDispatch } = Apis.excavator.enter

beforeEach(startAnew)

/** An entry for one excavator that nobody has chosen yet, with the machines that would do: two makes, in two yards. */
function waitingEntry() {
  const entry = notices.all().find(({ merchantId, kind, stage }) => {
    return merchantId === merchant.merchantId && kind === 'ENTER_NOTICE' && stage === 'dispatch'
  })!
  const [line] = linesOf(orders.get(entry.orderId))
  const [ordered, other] = models.all().filter(({ spuId }) => spuId === line!.spuId)
  const stock = machines.all().filter(({ merchantId, status }) => {
    return merchantId === merchant.merchantId && status === 'leaveUnused'
  })
  const yards = [...new Set(stock.map(yardOf))]
  for (const [index, machine] of stock.entries()) {
    machines.update(machine, { modelId: (index > 1 ? other : ordered)!.id, isLent: false })
    keepAt(machine, yards[index > 1 ? 0 : 1]!)
  }
  notices.update(entry, { site: yards[0]!.place })
  return { entry, line: line!, ordered: ordered!, stock }
}

test('each line names what was ordered and proposes one of that model, though others stand nearer', async () => {
  const { entry, line, ordered, stock } = waitingEntry()
  const extInfo = JSON.stringify({ deviceTags: ['带锤', '干租'] })
  const order = orders.get(entry.orderId)
  const demand = { ...line, num: 1, lease: { ...line.lease, extInfo } }
  orders.update(order, { lines: [demand, demand] })
  const lines = linesOf(order).map(({ id: lineId, spuId, num }) => ({ lineId, spuId, num }))
  notices.update(entry, { lines })
  const { deviceList } = (await ask(dispatchInfo, { noticeId: entry.id }))!
  expect(deviceList).toMatchObject(
    stock.slice(0, 2).map(({ id: deviceInstanceId }) => ({
      ...{ skuName: ordered.machineType, tags: expect.arrayContaining(['带锤', '干租']), deviceInstanceId },
    })),
  )
})

test.each<[string, (place: Place) => Partial<Place>, title: (place: Place) => string]>([
  ['its position', () => ({ lat: 30.5, lng: 114.4 }), ({ addressTitle }) => addressTitle],
  [
    'the gate where it is found',
    ({ fullAddress }) => ({ fullAddress: `${fullAddress}3号门` }),
    ({ addressTitle }) => `${addressTitle}3号门`,
  ],
])('a merchant corrects %s, and who is there: its driver is sent by that', async (_, correct, titleOf) => {
  const { entry, stock } = waitingEntry()
  const noticeId = entry.id
  const [{ orderDeviceId }] = (await ask(dispatchInfo, { noticeId }))!.deviceList as [
    { orderDeviceId: string },
  ]
  const { place: known } = stock[0]!
  const found = { ...known, ...correct(known) }
  await ask(submitDispatch, {
    noticeId,
    dispatchDeviceList: [
      {
        ...{ orderDeviceId, deviceInstanceId: stock[0]!.id, loadingAddress: found },
        ...{ loadingContactsId: 1, loadingContacts: '赵工', loadingContactsPhone: '13700001111' },
        ...{ logisticsCarNo: '鄂A12345', driverName: '刘大勇', driverPhone: '13800000005' },
      },
    ],
  })
  const { expressOrderSubmitPageRender, freightEstimate, expressOrderSubmit } = Apis.transport
  const draft = (await ask(expressOrderSubmitPageRender, { noticeTicketId: noticeId }))!
  const [{ id: company }] = draft.logisticsMerchants as [{ id: string }]
  const asking = { logisticsMerchantId: company, devices: draft.deviceCustomerSellItemList }
  const { freight } = (await ask(freightEstimate, asking))!
  await ask(expressOrderSubmit, {
    ...{ noticeTicketId: noticeId, logisticsCompanyId: company, freight },
    estimatePickTime: draft.loadingInfo!.loadingTime,
    estimateArriveTime: draft.unloadingInfo!.unloadingTime,
  })
  const expressOrderId = carrierOrdersOf(noticeId)[0]!.id
  const asked = await dispatcher(Apis.dispatch.enter.detail, { expressOrderId })
  const jobs = asked!.deviceCustomerSellItems!.map((line) => ({
    deviceCustomerSpuId: line!.deviceCustomerSellitemId,
    dispatchNum: line!.num,
  }))
  await dispatcher(Apis.dispatch.enter.dispatch, {
    expressOrderId,
    workOrderList: [{ vehicleId: vehicles.all()[0]!.id, driverId: driver.id, dispatchJobs: jobs }],
  })
  const transportWorkOrderId = transportsOf(noticeId)[0]!.id
  const sent = await askAs(driver)(Apis.delivery.enter.detail, { transportWorkOrderId })
  const name = titleOf(known)
  const loadingAddress = { ...found, address: name, addressTitle: name }
  const place = { contacts: '赵工', phone: '13700001111', loadingAddress }
  expect([draft, asked, sent]).toMatchObject(Array.from({ length: 3 }, () => ({ loadingInfo: place })))
})
