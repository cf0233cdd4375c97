import { Apis } from '@/services/apis'
import { LOGISTICS_STATUS } from '@/services/constants'
import { carrierOrderRecord, transportRecord } from '../business/transport/carriage'
import { carrierOrdersOf, transportCounts, transportsIn } from '../business/transport/carrierWork'
import { on, type Call } from '../endpoints'

const { PENDING, PROCESSING, COMPLETED, UNCONFIRMED, CANCEL } = LOGISTICS_STATUS

/** Orders that the customer has not confirmed have no tab name: the app asks for them by `queryType`. */
const tabIn = <Name extends string>(call: Call<'queryType' | Name>, name: Name) =>
  call.text('queryType') === '1' ? UNCONFIRMED.value : call.text(name)

on(Apis.order.logistics.list, (call) => {
  const page = call.page(carrierOrdersOf(call, tabIn(call, 'expressOrderStatus')))
  return {
    ...page,
    records: page.records.map((order) => ({ ...carrierOrderRecord(order, call), workOrderList: undefined })),
  }
})

on(Apis.order.transport.list, (call) => {
  const found = transportsIn(call, tabIn(call, 'transportWorkOrderStatus'))
  const page = call.page(found)
  return {
    ...page,
    totalPages: Math.ceil(found.length / (Number(call.text('size')) || 10)),
    records: page.records.map((transport) => ({
      ...transportRecord(transport, call),
      driverInfo: undefined,
    })),
  }
})

on(Apis.order.tabCountByLogistics, (call) => {
  const orders = ({ value }: { value: string }) => carrierOrdersOf(call, value).length
  return {
    expressOrderStatistics: {
      pendingExpressOrderCount: orders(PENDING),
      processingExpressOrderCount: orders(PROCESSING),
      completedExpressOrderCount: orders(COMPLETED),
      unconfirmedExpressOrderCount: orders(UNCONFIRMED),
      canceledExpressOrderCount: orders(CANCEL),
    },
    transportWorkOrderStatistics: transportCounts(call),
  }
})
