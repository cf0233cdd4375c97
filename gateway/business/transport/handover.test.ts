import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import type { Endpoint } from '@/services/request/endpoint'
import { askAs } from '../../askAs'
import { accountOf, accounts } from '../../records/accounts'
import { machines, spuOf } from '../../records/machines'
import { models } from '../../records/models'
import { notices } from '../../records/notices'
import { orders } from '../../records/orders'
import { readyStatus, readyTickets } from '../../records/readyTickets'
import { transports } from '../../records/transports'

const store = accountOf('13800000001')!
const repairer = accountOf('13800000004')!
const driver = accountOf('13800000005')!

test('who lacks the right can neither shelve machines nor give out the work on them', async () => {
  const idle = machines.all().find(({ status, merchantId }) => {
    return status === 'leaveUnused' && merchantId === store.merchantId
  })!
  const ticket = readyTickets.all().find((row) => readyStatus(row) === 'WAIT_DISPATCH')!
  const refused: [Endpoint, object][] = [
    [Apis.device.downShelves, { deviceInstanceId: idle.id }],
    [Apis.reorganizedOrder.dispatch, { reorganizeTicketId: ticket.id, processorUid: repairer.id }],
  ]
  for (const [endpoint, data] of refused) {
    await expect(askAs(repairer)(endpoint, data)).rejects.toThrow('您没有该操作的权限')
  }
  expect([idle.status, readyStatus(ticket)]).toEqual(['leaveUnused', 'WAIT_DISPATCH'])
  await askAs(store)(Apis.device.downShelves, { deviceInstanceId: idle.id })
  expect(idle.status).toBe('downShelvesCount')
})

test('a driver who stands in for the store names who was trained, until the customer has confirmed', async () => {
  const { id: transportWorkOrderId } = transports.all().find(({ noticeId, driverId, stage }) => {
    const { byDriver, kind } = notices.get(noticeId)
    return byDriver && kind === 'ENTER_NOTICE' && driverId === driver.id && stage !== 'COMPLETED'
  })!
  const detail = async () => (await askAs(driver)(Apis.delivery.enter.detail, { transportWorkOrderId }))!
  const { noticeId: noticeOrderId, deliveryOrderId } = await detail()
  const person = { noticeOrderId, deliveryOrderId, name: '周永强', idCardNo: '42010619850812001X' }
  const id = await askAs(driver)(Apis.enter.notice.addTraner, person)
  await askAs(driver)(Apis.enter.notice.editTraner, { ...person, id, name: '周永' })
  expect((await detail()).trainerList?.map((trainee) => trainee?.name)).toContain('周永')
  await askAs(driver)(Apis.enter.notice.deleteTraner, { id })
  expect((await detail()).trainerList?.map((trainee) => trainee?.name)).not.toContain('周永')
})

test('a carrier with a contract takes its price and no other', async () => {
  const notice = notices.all().find(({ stage, logisticsMethod, merchantId }) => {
    return stage === 'outbound' && logisticsMethod !== 1 && merchantId === store.merchantId
  })!
  const params = { noticeTicketId: notice.id }
  const draft = (await askAs(store)(Apis.transport.expressOrderSubmitPageRender, params))!
  const { loadingInfo, unloadingInfo, logisticsMerchants, deviceCustomerSellItemList } = draft
  const company = logisticsMerchants?.find((row) => row?.isCooperated)?.id
  const estimate = await askAs(store)(Apis.transport.freightEstimate, {
    logisticsMerchantId: company,
    originAddress: loadingInfo?.loadingAddress,
    destinationAddress: unloadingInfo?.unloadingAddress,
    devices: deviceCustomerSellItemList,
  })
  const order = {
    ...params,
    logisticsCompanyId: company,
    estimatePickTime: loadingInfo?.loadingTime,
    estimateArriveTime: unloadingInfo?.unloadingTime,
  }
  const { expressOrderSubmit } = Apis.transport
  await expect(askAs(store)(expressOrderSubmit, { ...order, freight: 1 })).rejects.toThrow('运费与协议价不符')
  await askAs(store)(expressOrderSubmit, { ...order, freight: estimate?.freight })
})

test('who takes machines off a site sees which are borrowed, and which stand in for another model', async () => {
  const {
    noticeId,
    machineIds,
    id: transportWorkOrderId,
  } = transports
    .all()
    .find(
      ({ noticeId: id, stage }) => notices.get(id).kind === 'EXIT_NOTICE' && stage === 'ARRIVE_LOAD_LOADED',
    )!
  const machine = machines.get(machineIds[0]!)
  machines.update(machine, { isLent: true })
  const order = orders.get(notices.get(noticeId).orderId)
  const other = models.all().find(({ id, spuId }) => id !== machine.modelId && spuId === spuOf(machine.id))!
  orders.update(order, { lines: order.lines.map((line) => ({ ...line, modelIds: [other.id] })) })

  const exit = await askAs(store)(Apis.enter.notice.exitDetail, { noticeId })
  const job = await askAs(accounts.get(transports.get(transportWorkOrderId).driverId))(
    Apis.delivery.enter.detail,
    {
      transportWorkOrderId,
    },
  )
  const seen = [
    ...listOf(exit?.exitDeviceList).flatMap(({ deviceInstanceInfos }) => listOf(deviceInstanceInfos)),
    ...listOf(job?.deviceCustomerSellItems).flatMap(({ deviceInstances }) => listOf(deviceInstances)),
  ].filter(({ deviceInstanceId }) => deviceInstanceId === machine.id)
  const marks = { lendType: 1, hasDeviceReplace: true }
  expect(seen).toMatchObject([marks, marks])
})
