import dayjs from 'dayjs'
import type { LOGISTICS_STATUS, TRANSPORT_STAGE } from '@/services/constants'
import { Collection, ofMerchant, type Key } from '../store'
import { daysAgo, TIME } from '../time'
import { accounts } from './accounts'
import { tonsOf } from './machines'
import { CARRIER } from './merchants'
import { notices, type NoticeStage } from './notices'
import type { Place } from './places'
import { typeFor, vehicles } from './vehicles'

/** A place of the merchant's on a lorry's way, and who is there. */
export type Stop = { name: string; place: Place; contacts: string; phone: string }

/** The machines that a carrier has to move for a notice. Where they are fetched, or brought, is asked of them. */
export type CarrierOrder = {
  id: Key
  merchantId: Key
  noticeId: Key
  machineIds: Key[]
  code: string
  carrierId: Key
  handedTo: Key[]
  status: keyof typeof LOGISTICS_STATUS
  /** What was agreed when it was submitted: the price, and when the lorries are to be at the site. */
  freight?: string
  siteTime?: string
}

/** What one vehicle moves of it. */
export type Transport = {
  id: Key
  merchantId: Key
  carrierOrderId: Key
  noticeId: Key
  driverId: Key
  handedTo: Key[]
  vehicleId: Key
  licensePlate: string
  machineIds: Key[]
  stage: keyof typeof TRANSPORT_STAGE | 'CANCEL'
  /** The number that the dispatcher's phone was given for it. */
  code?: string
  /** Where it loads or unloads at the merchant's, once its driver has set off by that. */
  stops?: Stop[]
  /** Those that its driver has scanned: he may have taken some off again. */
  scannedIds?: Key[]
  /** Photos of the loaded vehicle. */
  photos?: string[]
  dispatchedAt: string
}

/** How far both are by the notice's stage. */
const stages: Partial<Record<NoticeStage, [CarrierOrder['status'], Transport['stage']]>> = {
  outbound: ['PROCESSING', 'PENDING'],
  transport: ['PROCESSING', 'ARRIVE_LOAD_LOADED'],
  confirm: ['ONE_ARRIVE_UNLOADING', 'ARRIVE_UNLOAD_CLOCKED'],
  done: ['COMPLETED', 'COMPLETED'],
}

/** Lorries are sent out the day before; those that are on record have been. */
const dispatchedFor = (time: string) =>
  [dayjs(time).subtract(1, 'day').format(TIME), daysAgo(1)].toSorted()[0]!

/** The first of several vehicles on the road has arrived already. */
const stageOf = (stage: NoticeStage, index: number, count: number) =>
  stage === 'transport' && index === 0 && count > 1 ? 'ARRIVE_UNLOAD_CLOCKED' : stages[stage]?.[1]

export const carrierOrders = new Collection<CarrierOrder>(27001, ofMerchant, () =>
  notices
    .all()
    .filter(({ handedTo }) => handedTo.length)
    .map(({ id: noticeId, merchantId, handedTo, stage, machineIds }) => ({
      merchantId,
      noticeId,
      machineIds,
      code: `CY${noticeId}`,
      carrierId: CARRIER,
      handedTo: handedTo.filter((id) => accounts.get(id).role === 'carrier'),
      status: stages[stage]?.[0] ?? 'PENDING',
    })),
)

export const transports = new Collection<Transport>(28001, ofMerchant, () =>
  carrierOrders.all().flatMap(({ id: carrierOrderId, noticeId, merchantId }, index) => {
    const { handedTo, machineIds, stage, time } = notices.get(noticeId)
    return handedTo
      .filter((id) => accounts.get(id).role === 'driver')
      .map((driverId, turn, drivers) => {
        const load = machineIds.filter((_, machineIndex) => machineIndex % drivers.length === turn)
        const fleet = vehicles.all().filter(({ type }) => type === typeFor(tonsOf(load)))
        const { id: vehicleId, licensePlate } = fleet[(index + turn) % fleet.length]!
        return {
          merchantId,
          carrierOrderId,
          noticeId,
          driverId,
          handedTo,
          vehicleId,
          licensePlate,
          machineIds: load,
          stage: stageOf(stage, turn, drivers.length) ?? 'PENDING',
          dispatchedAt: dispatchedFor(time),
        }
      })
  }),
)

export const carrierOrdersOf = (noticeId: Key) =>
  carrierOrders.all().filter((order) => order.noticeId === noticeId)

/** The vehicles that move a notice's machines; one that was called off has no part in it any more. */
export const transportsOf = (noticeId: Key) =>
  transports.all().filter((transport) => transport.noticeId === noticeId && transport.stage !== 'CANCEL')

export const isLoading = ({ stage }: Transport) => stage === 'PENDING' || stage === 'ARRIVE_LOAD_CLOCKED'

export const codeOf = ({ id, code }: Transport) => code ?? `YS${id}`
