import { shownVehicle } from '@/components/business/notice/shownVehicle'
import type { NoticeTicket, NoticeVehicle } from '@/services/apis/types'
import { deliveryFor, isInspected, progressOf, withVehicles } from './progress'

type Case = [notice: NoticeTicket, vehicle: NoticeVehicle, shown: string]

const carried: NoticeTicket = { logisticsMethods: 1 }
const byDriver: NoticeTicket = { logisticsMethods: 1, driverDelivery: true }
const collected: NoticeTicket = { logisticsMethods: 2 }

test.each<Case>([
  [carried, { status: 'PENDING' }, 'isWaiting'],
  [carried, { status: 'CANCEL' }, 'isWaiting'],
  [carried, { status: 'PROCESSING' }, ''],
  [carried, { status: 'ARRIVE_UNLOAD' }, 'isToBeChecked'],
  [carried, { status: 'COMPLETED' }, 'isToBeChecked hasTimes'],
  [carried, { status: 'CHECKED' }, 'isChecked hasTimes'],
  [carried, { status: 'FINISHED' }, 'hasTimes'],
  [byDriver, { status: 'ARRIVE_UNLOAD' }, 'isReadOnly'],
  [byDriver, { status: 'CHECKED' }, 'isChecked hasTimes isReadOnly'],
  [collected, { deviceAllChecked: true }, 'isChecked hasTimes'],
  [collected, { deviceAllChecked: true, enterConfirmed: true }, 'hasTimes isReadOnly'],
  [collected, { status: 'PENDING' }, 'isWaiting isToBeChecked hasTimes'],
])('of %j the vehicle %j shows "%s"', (notice, vehicle, shown) => {
  const progress = Object.entries(progressOf(notice, vehicle))
  expect(progress.flatMap(([name, isSo]) => (isSo ? name : [])).join(' ')).toBe(shown)
})

test('machines that come without a carrier are followed like those of a vehicle', () => {
  const notice = withVehicles({
    logisticsMethods: 3,
    noticeTicketOrderDevices: [
      { noticeTicketDevices: [{ deviceInstanceList: [{ deviceChecked: false }] }] },
      {
        noticeTicketDevices: [
          { deviceInstanceList: null },
          { deviceInstanceList: [{ deviceChecked: true }] },
        ],
      },
    ],
    deliveryOrderDetailVOList: [{ deliveryOrderId: 7, ticketId: 1 }],
  })
  expect(shownVehicle(notice)?.transportWorkOrderCode).toBe('SELF_PICKUP')
  expect(isInspected(notice)).toBe(true)
  expect(deliveryFor(notice)?.deliveryOrderId).toBe(7)
})

test('a vehicle is found by its id, whether that comes as a text or a number', () => {
  const notice: NoticeTicket = {
    logisticsMethods: 1,
    transportWorkOrderList: [
      { transportWorkOrderId: 1, transportWorkOrderCode: 'A' },
      { transportWorkOrderId: 2, transportWorkOrderCode: 'B' },
    ],
    deliveryOrderDetailVOList: [
      { ticketId: 2, ticketType: 'NOTICE_TICKET', deliveryOrderId: 8 },
      { ticketId: '2', ticketType: 'TRANSPORT_WORK_ORDER', deliveryOrderId: 9 },
    ],
  }
  const shown = (id?: string, choice?: string) =>
    shownVehicle(notice, { transportWorkOrderCode: choice }, id)?.transportWorkOrderCode
  expect([shown('2'), shown('3'), shown('2', 'A'), shown('2', 'gone')]).toEqual(['B', 'A', 'A', 'B'])
  expect(shownVehicle({})).toBeUndefined()
  expect(deliveryFor(notice, notice.transportWorkOrderList?.[1] ?? {})?.deliveryOrderId).toBe(9)
  expect(deliveryFor(notice, {})).toBeUndefined()
})
