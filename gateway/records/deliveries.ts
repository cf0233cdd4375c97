import type { FileRecord } from '@/services/apis/types'
import { Collection, ofMerchant, type Draft, type Key, type Viewer } from '../store'
import { staffOf } from './accounts'
import { EXCAVATOR_MERCHANT } from './merchants'
import { idCardNumber, personName } from './names'
import { notices, type Notice } from './notices'
import { transports, transportsOf } from './transports'

/** Somebody on the site who was shown how the machines work. */
export type Trainee = {
  id: Key
  merchantId: Key
  deliveryId: Key
  name: string
  idCardNo: string
  operationNo: string
}

/** How the customer confirmed that the machines came or left. */
export type Confirmation = {
  /** 1 online, 2 on paper that was uploaded, 3 without a signature */
  type: 1 | 2 | 3
  /** Why it needs no signature. */
  reason?: 1 | 2
  remark?: string
  /** What was uploaded; without any the platform's own sheet was signed. */
  files: FileRecord[]
}

/**
 * The handing over of what one vehicle moves for a notice, or of all its machines where no carrier's vehicle does. It is
 * the delivery order and the delivery ticket in one.
 */
export type Delivery = {
  id: Key
  merchantId: Key
  noticeId: Key
  /** The vehicle's. */
  transportId?: Key
  /** When the machines reached the site. */
  arrivedAt?: string
  /** When their lease begins, or ends. */
  leaseTime?: string
  delivererName?: string
  /** Once the customer has confirmed. */
  confirmation?: Confirmation
}

const confirmations: Confirmation[] = [
  { type: 1, files: [] },
  { type: 2, files: [] },
  { type: 3, reason: 2, remark: '老客户，现场口头确认', files: [] },
]

/** A notice's delivery as it stands when the gateway starts. */
function seeded(notice: Notice, index: number, transportId?: Key): Draft<Delivery> {
  const { id: noticeId, merchantId, stage, time } = notice
  const isThere = stage === 'confirm' || stage === 'done'
  return {
    merchantId,
    noticeId,
    transportId,
    arrivedAt: isThere ? time : undefined,
    leaseTime: isThere ? time : undefined,
    delivererName: staffOf(merchantId).find(({ role }) => role === 'warehouse')?.name,
    confirmation: stage === 'done' ? confirmations[index % 3] : undefined,
  }
}

/** A carrier's driver sees the deliveries of his vehicle too, since he may hand the machines over for the store. */
const ofDeliverers = (delivery: Delivery, viewer: Viewer) =>
  ofMerchant({ ...delivery, handedTo: transports.find(delivery.transportId)?.handedTo }, viewer)

export const deliveries = new Collection<Delivery>(66001, ofDeliverers, () =>
  notices.all().flatMap((notice, index) => {
    const { id: noticeId, merchantId } = notice
    const vehicles = transportsOf(noticeId)
    const isByVehicle = vehicles.length > 0 && merchantId !== EXCAVATOR_MERCHANT
    return [undefined, ...vehicles.map(({ id }) => id)].map((transportId) =>
      Boolean(transportId) === isByVehicle
        ? seeded(notice, index, transportId)
        : { merchantId, noticeId, transportId },
    )
  }),
)

/** Adds the delivery of a new notice, or of a vehicle that is sent for it. */
export const beginDelivery = ({ id: noticeId, merchantId }: Notice, transportId?: Key) =>
  deliveries.add({ merchantId, noticeId, transportId })

/** A vehicle's delivery, or that of all the notice's machines. */
export function deliveryOf({ id: noticeId }: Notice, transportId?: Key): Delivery {
  const own = deliveries.all().find((row) => row.noticeId === noticeId && row.transportId === transportId)
  if (!own) throw new Error(`Notice ${noticeId} has no delivery for ${transportId ?? 'all its machines'}`)
  return own
}

/** The delivery that a machine belongs to. */
export function deliveryWith(notice: Notice, machineId: Key) {
  const vehicle = transportsOf(notice.id).find(({ machineIds }) => machineIds.includes(machineId))
  return deliveryOf(notice, notice.logisticsMethod === 1 ? vehicle?.id : undefined)
}

/** What is handed over with a delivery. */
export const machinesOf = (notice: Notice, { transportId }: Delivery) =>
  transports.find(transportId)?.machineIds ?? notice.machineIds

/** Entries are confirmed vehicle by vehicle, exits only when the carrier's driver hands them over. */
export const isSignedByVehicle = ({ kind, byDriver }: Notice) => kind === 'ENTER_NOTICE' || Boolean(byDriver)

/** All deliveries of a notice: one for each carrier's vehicle, or one for all its machines. */
export function deliveriesOf(notice: Notice) {
  const isByVehicle = notice.logisticsMethod === 1 && notice.merchantId !== EXCAVATOR_MERCHANT
  const vehicles = isByVehicle ? transportsOf(notice.id) : []
  return vehicles.length ? vehicles.map(({ id }) => deliveryOf(notice, id)) : [deliveryOf(notice)]
}

const ofTrainers = ({ deliveryId }: Trainee, viewer: Viewer) =>
  ofDeliverers(deliveries.get(deliveryId), viewer)

export const trainees = new Collection<Trainee>(67001, ofTrainers, (random) =>
  deliveries
    .all()
    .filter(({ noticeId, arrivedAt }) => arrivedAt && notices.get(noticeId).kind === 'ENTER_NOTICE')
    .map(({ id: deliveryId, merchantId }) => {
      const [name, idCardNo] = [personName(random), idCardNumber(random)]
      return { merchantId, deliveryId, name, idCardNo, operationNo: `T${idCardNo}` }
    }),
)
