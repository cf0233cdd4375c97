import dayjs from 'dayjs'
import type { NoticePerson } from '@/services/apis/types'
import { linesOf, termsOf } from '../business/orders/agreement'
import { freightOf } from '../business/orders/terms'
import { Collection, ofMerchant, partOf, type Draft, type Key } from '../store'
import { inDays, TIME } from '../time'
import { staffOf } from './accounts'
import { isGivenBack, journeyOf } from './journeys'
import { machines } from './machines'
import { CARRIER, EXCAVATOR_MERCHANT } from './merchants'
import { classes, models } from './models'
import { orders, type Order } from './orders'
import type { Place } from './places'
import { projects } from './projects'

export type NoticeKind = 'ENTER_NOTICE' | 'EXIT_NOTICE'

/** A notice goes from the first to "done", unless it is cancelled. */
export type NoticeStage = 'dispatch' | 'outbound' | 'transport' | 'confirm' | 'done' | 'cancelled'

export type Deliverer = { logisticsName: string; logisticsPhone: string }

const deliverers: Deliverer[] = [
  { logisticsName: '江城平板拖车队', logisticsPhone: '13600000101' },
  { logisticsName: '汉口顺风吊运', logisticsPhone: '13600000102' },
  { logisticsName: '光谷设备运输服务部', logisticsPhone: '' },
]

/** So many machines of a type. */
export type MachineCount = { spuId: Key; num: number }

/** So many machines of an order's line. */
export type NoticeLine = MachineCount & {
  lineId: string
  /** For how long they are expected to be used, when that was asked at the launch. */
  leasingDays?: number
  note?: string
  /** What is fitted to each of them before it leaves. */
  refits?: string[]
}

/** The merchant's own lorry, as it was named for a machine. */
export type OwnVehicle = { plate: string; driver: string; phone: string }

/** Machines of an order that come onto a site or leave it. */
export type Notice = {
  id: Key
  kind: NoticeKind
  orderId: Key
  merchantId: Key
  stage: NoticeStage
  lines: NoticeLine[]
  /** None before they were chosen. */
  machineIds: Key[]
  /** For which of the order's lines a machine was chosen, where several want its type. */
  lineIds?: Record<string, string>
  /** When they are to come, or when their lease ends. */
  time: string
  /** When they leave the site, where that is not the lease's end. */
  leavingTime?: string
  /** For how many days machines may stay on the site after their lease. */
  stayDays?: number
  /** What the customer says about his site. */
  remark: string
  /** Who is there, when the launch has said it otherwise than the order. */
  contact?: NoticePerson
  /** Where it is: drivers go there, whatever is written of the project later. */
  site: Place
  /** What the customer pays for the way. */
  freight?: number
  /** Each machine's day of delivery, or of its lease's end, where it differs from that. */
  deliveryDates: Record<string, string>
  /** 1 the platform's carriers, 2 the customer, 3 the merchant */
  logisticsMethod: number
  /** Who brings them for the merchant. */
  deliverer?: Deliverer
  /** The carrier's driver hands them over for the merchant. */
  byDriver?: boolean
  /** Who moves each machine, where no carrier does. */
  ownVehicles?: Record<string, OwnVehicle>
  /** Who hands each machine over where it is loaded, as the merchant has named him. */
  loaders?: Record<string, { contacts: string; phone: string }>
  /** Which of the machines that end their work leave the site, once that was settled for each. */
  leavingIds?: Key[]
  /** Others are to come in place of the machines that leave. */
  isExchange?: boolean
  /** The carrier's people who work on it. */
  handedTo: Key[]
  /** When the customer was last asked to confirm. */
  confirmationSentAt?: string
  /** The driver's work order knows of it. */
  driverTold?: boolean
  /** Why it was cancelled: codes of reasons, and the user's words. */
  cancelled?: { reasons: string[]; other: string }
}

/** Why a notice may be cancelled. */
export const cancelReasons: Record<NoticeKind, Record<string, string>> = {
  ENTER_NOTICE: {
    SITE_NOT_READY: '现场不具备进场条件',
    PLAN_CHANGED: '客户施工计划变更',
    WRONG_DEVICE: '设备型号或数量填错',
    NO_DEVICE: '门店暂无可用设备',
    NO_TRANSPORT: '物流无法按时安排',
  },
  EXIT_NOTICE: {
    STILL_NEEDED: '客户继续使用设备',
    PLAN_CHANGED: '客户施工计划变更',
    WRONG_DEVICE: '退场设备填错',
    NO_TRANSPORT: '物流无法按时安排',
  },
}

/** Who moves the machines, when the platform's carriers do; two drivers take what is too much for one. */
function carriersOf(index: number, machineCount: number) {
  const people = staffOf(CARRIER)
  const drivers = people.filter(({ role }) => role === 'driver')
  const chosen = [2 * index, 2 * index + 1]
    .slice(0, machineCount > 2 ? 2 : 1)
    .map((turn) => drivers[turn % drivers.length])
  return people.filter((person) => person.role === 'carrier' || chosen.includes(person)).map(({ id }) => id)
}

/** The machines at work for an order; of an ended order, machines that may have worked for it. */
const machinesOf = ({ id, status, merchantId, lines }: Order, workedFor: Map<Key, Key>) => {
  if (status !== 'END') return machines.all().filter(({ orderId }) => orderId === id)
  const own = lines.flatMap(({ spuId, num }) =>
    partOf(machines, merchantId)
      .filter((machine) => !machine.orderId && models.get(machine.modelId).spuId === spuId)
      .filter((machine) => (workedFor.get(machine.id) ?? id) === id)
      .slice(0, num),
  )
  for (const machine of own) workedFor.set(machine.id, id)
  return own
}

const wantedFor = (order: Order): NoticeLine[] => {
  const note = order.merchantId === EXCAVATOR_MERCHANT ? undefined : '送达前请加满油或充满电'
  return linesOf(order).map(({ id: lineId, spuId, num }, index) => ({
    lineId,
    spuId,
    num,
    note: index ? undefined : note,
    refits: classes.get(spuId).name.includes('剪叉车') && num > 2 ? ['更换无痕轮胎'] : undefined,
  }))
}

/** A big order that is still coming onto its site is split into two notices. */
function goesOf(order: Order, { kind, stage }: Pick<Notice, 'kind' | 'stage'>): NoticeLine[][] {
  const all = wantedFor(order)
  const isBig = all.length > 1 && all.reduce((sum, { num }) => sum + num, 0) > 4
  const isComing = kind === 'ENTER_NOTICE' && stage !== 'done' && stage !== 'cancelled'
  return isBig && isComing ? [all.slice(0, 1), all.slice(1)] : [all]
}

/** What is still to be dispatched comes tomorrow at the earliest. */
const later = (time: string, stage: NoticeStage) =>
  stage === 'dispatch' && time < inDays(1) ? inDays(2, 10) : time

export const notices = new Collection<Notice>(23001, ofMerchant, () => {
  const rows: Draft<Notice>[] = []
  // A machine cannot have been on two sites at once.
  const workedFor = new Map<Key, Key>()

  function add(
    order: Order,
    kind: NoticeKind,
    stage: NoticeStage,
    extra?: NoticeLine[],
    end = order.endDate,
  ) {
    const own = stage === 'dispatch' && kind === 'ENTER_NOTICE' ? [] : machinesOf(order, workedFor)
    const { id: orderId, merchantId } = order
    for (const [turn, lines] of (extra ? [extra] : goesOf(order, { kind, stage })).entries()) {
      const index = rows.filter((row) => row.kind === kind && row.stage === stage).length
      const logisticsMethod = termsOf(order).logisticsMethods ?? 1
      const machineIds =
        stage === 'cancelled'
          ? []
          : own
              .filter(({ modelId }) => lines.some(({ spuId }) => spuId === models.get(modelId).spuId))
              .map(({ id }) => id)
      const isHandedOver = logisticsMethod === 1 && stage !== 'dispatch' && stage !== 'cancelled'
      // The carrier's driver takes the machines over, without anybody of the store.
      const isLeftToDriver =
        logisticsMethod === 1 &&
        merchantId !== EXCAVATOR_MERCHANT &&
        (isHandedOver ? index % 4 === 1 : kind === 'EXIT_NOTICE' && stage === 'dispatch')
      const handedTo = isHandedOver ? carriersOf(index, machineIds.length) : []
      let time = kind === 'ENTER_NOTICE' ? later(order.entryDate, stage) : end
      // The carrier has too few drivers for two notices at once.
      while (handedTo.length && rows.some((row) => row.handedTo.length && row.time === time))
        time = dayjs(time).add(3, 'hour').format(TIME)
      rows.push({
        orderId,
        merchantId,
        kind,
        stage,
        // What is fitted or filled before the machines come says nothing of their way back.
        lines: kind === 'ENTER_NOTICE' ? lines : lines.map(({ note, refits, ...line }) => line),
        machineIds,
        time,
        remark: kind === 'ENTER_NOTICE' ? '工地北门进场，门宽4米，需提前一小时联系门卫' : '',
        site: projects.get(order.projectId).place,
        deliveryDates: {},
        logisticsMethod,
        // The first machines bring the freight for all, there and back.
        freight: kind === 'ENTER_NOTICE' && !extra && !turn ? freightOf(order) / 100 : 0,
        deliverer: logisticsMethod === 3 ? deliverers[Math.floor(index / 3) % deliverers.length] : undefined,
        byDriver: isLeftToDriver,
        handedTo,
        cancelled: stage === 'cancelled' ? { reasons: ['PLAN_CHANGED'], other: '' } : undefined,
      })
    }
  }

  for (const order of orders.all()) {
    const journey = journeyOf(order)
    if (!journey) continue
    // Some orders have a first entry that was cancelled.
    if (rows.length % 7 === 3) add(order, 'ENTER_NOTICE', 'cancelled')
    // Machines that leave a site have a completed entry.
    if (journey.kind === 'EXIT_NOTICE') add(order, 'ENTER_NOTICE', 'done')
    add(order, journey.kind, journey.stage)
    // Some orders at work wait for a machine that replaces a broken one.
    const isRunning = journey.kind === 'ENTER_NOTICE' && journey.stage === 'done'
    if (isRunning && (rows.length % 2 || order.merchantId === EXCAVATOR_MERCHANT)) {
      const [line] = wantedFor(order)
      if (line) add(order, 'ENTER_NOTICE', 'dispatch', [{ ...line, num: 1 }])
    }
  }
  for (const order of orders.all()) {
    const back = wantedFor(order).filter((_, line) => isGivenBack(order, line))
    if (back.length) add(order, 'EXIT_NOTICE', 'dispatch', back, inDays(0, 8))
  }
  return rows
})
