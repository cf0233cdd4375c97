import { Collection, ofMerchant, partOf, type Draft, type Key } from '../store'
import { staffOf } from './accounts'
import { journeyOf } from './journeys'
import { machines } from './machines'
import { CARRIER } from './merchants'
import { models } from './models'
import { orders, type Order } from './orders'

export type NoticeKind = 'ENTER_NOTICE' | 'EXIT_NOTICE'

/** A notice goes from the first to "done", unless it is cancelled. */
export type NoticeStage = 'dispatch' | 'outbound' | 'transport' | 'confirm' | 'done' | 'cancelled'

export type Deliverer = { logisticsName: string; logisticsPhone: string }

const deliverers: Deliverer[] = [
  { logisticsName: '江城平板拖车队', logisticsPhone: '13600000101' },
  { logisticsName: '汉口顺风吊运', logisticsPhone: '13600000102' },
  { logisticsName: '光谷设备运输服务部', logisticsPhone: '' },
]

/** Machines of an order that come onto a site or leave it. */
export type Notice = {
  id: Key
  kind: NoticeKind
  orderId: Key
  merchantId: Key
  stage: NoticeStage
  machineIds: Key[]
  /** When they are to come or to go. */
  time: string
  /** Each machine's day of delivery, where it differs from that. */
  deliveryDates: Record<string, string>
  /** 1 the platform's carriers, 2 the customer, 3 the merchant */
  logisticsMethod: number
  /** Who brings them for the merchant. */
  deliverer?: Deliverer
  /** The carrier's people who work on it. */
  handedTo: Key[]
  /** When the customer was last asked to confirm. */
  confirmationSentAt?: string
  /** The driver's work order knows of it. */
  driverTold?: boolean
}

/** Who moves the machines, when the platform's carriers do. */
function carriersOf(place: number) {
  const people = staffOf(CARRIER)
  const drivers = people.filter(({ role }) => role === 'driver')
  const driver = drivers[place % drivers.length]
  return people.filter((person) => person.role === 'carrier' || person === driver).map(({ id }) => id)
}

/** Those that work for the order, or that may have worked for it before it ended. */
const machinesOf = ({ id, status, merchantId, lines }: Order) =>
  status === 'END'
    ? lines.flatMap(({ spuId, num }) =>
        partOf(machines, merchantId)
          .filter((machine) => !machine.orderId && models.get(machine.modelId).spuId === spuId)
          .slice(0, num),
      )
    : machines.all().filter(({ orderId }) => orderId === id)

export const notices = new Collection<Notice>(23001, ofMerchant, (random) =>
  orders.all().flatMap((order, place): Draft<Notice>[] => {
    const journey = journeyOf(order)
    if (!journey) return []
    const { kind, stage } = journey
    const logisticsMethod = random.pick([1, 1, 3, 2])
    const notice = (noticeKind: NoticeKind, noticeStage: NoticeStage) => ({
      orderId: order.id,
      merchantId: order.merchantId,
      machineIds: machinesOf(order).map(({ id }) => id),
      deliveryDates: {},
      logisticsMethod,
      deliverer: logisticsMethod === 3 ? deliverers[place % deliverers.length] : undefined,
      handedTo: logisticsMethod === 1 && noticeStage !== 'dispatch' ? carriersOf(place) : [],
      kind: noticeKind,
      stage: noticeStage,
      time: noticeKind === 'ENTER_NOTICE' ? order.entryDate : order.endDate,
    })
    // Who leaves a site has come there before.
    return kind === 'ENTER_NOTICE'
      ? [notice(kind, stage)]
      : [notice('ENTER_NOTICE', 'done'), notice(kind, stage)]
  }),
)
