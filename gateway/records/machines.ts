import type { FileRecord } from '@/services/apis/types'
import { Collection, ofMerchant, partOf, type Draft, type Key } from '../store'
import { daysAgo } from '../time'
import { isGivenBack, journeyOf } from './journeys'
import { EXCAVATOR_MERCHANT, merchants, SETTLED_MERCHANT, STORE_MERCHANT } from './merchants'
import { models } from './models'
import { orders } from './orders'
import type { Place } from './places'
import { projects } from './projects'
import { storageSites } from './storageSites'
import { switches } from './switches'
import { warehouses } from './warehouses'

/** What a machine is doing: the server's number, its text, and whether the machine is at a site. */
export const machineStatuses = {
  leaveUnused: { code: 2, desc: '待租', away: false },
  inReady: { code: 9, desc: '整备中', away: false },
  downShelvesCount: { code: 27, desc: '已下架', away: false },
  readyDepart: { code: 3, desc: '待发车', away: false },
  depart: { code: 4, desc: '已发车', away: true },
  delivered: { code: 5, desc: '已到达', away: true },
  inService: { code: 6, desc: '服务中', away: true },
  waitExited: { code: 7, desc: '待退场', away: true },
  exited: { code: 8, desc: '已退场', away: true },
  lendingOut: { code: 10, desc: '已借出', away: true },
} as const

export type MachineStatus = keyof typeof machineStatuses

// The states of machines that nobody rents, in their usual proportion.
const idle: MachineStatus[] = [
  'leaveUnused',
  'leaveUnused',
  'leaveUnused',
  'leaveUnused',
  'inReady',
  'downShelvesCount',
]

/** One machine of a merchant's fleet. */
export type Machine = {
  id: Key
  merchantId: Key
  modelId: Key
  /** The merchant's own number for it. */
  selfNo: string
  /** The number on its QR code; empty until a code is bound. */
  qrcodeNo: string
  factoryNo: string
  status: MachineStatus
  warehouseId: Key
  /** Where it stands for a while in place of its warehouse. */
  storageSiteId?: Key
  /** The order that it works for, or is about to. */
  orderId?: Key
  /** The site where it is, when it is away. */
  projectId?: Key
  place: Place
  online: 'ONLINE' | 'OFFLINE' | 'UNKNOWN'
  /** Fuel or battery in per cent. */
  energy: number
  workHours: number
  warehousingDate: string
  /** Another store's, which this one has borrowed. */
  isLent?: boolean
  /** The store that has borrowed it. */
  lentTo?: Key
  /** Its type plate, photographed when the label was put on. */
  platePhotos?: FileRecord[]
}

const fleets = [
  { merchantId: STORE_MERCHANT, prefix: 'JC', size: 260 },
  { merchantId: EXCAVATOR_MERCHANT, prefix: 'W', size: 48 },
]

/** The machines that the merchant's running orders have, each with what it is doing. */
const jobsOf = (merchantId: Key) =>
  partOf(orders, merchantId).flatMap((order) => {
    return order.lines.flatMap(({ spuId, num }, line) => {
      const status = isGivenBack(order, line) ? 'waitExited' : journeyOf(order)?.machines
      return status ? Array.from({ length: num }, () => ({ order, spuId, status })) : []
    })
  })

/** Rows like those that stand idle, as many as were asked for. None is being made ready: that is a task for somebody. */
function furtherMachines(fleet: Draft<Machine>[]) {
  const idleOnes = fleet.filter(
    ({ merchantId, orderId, isLent, status }) =>
      merchantId === STORE_MERCHANT && !orderId && !isLent && status !== 'inReady',
  )
  return Array.from({ length: switches.furtherMachines }, (_, index) => {
    const number = String(10_000 + index)
    const { factoryNo, qrcodeNo, ...machine } = idleOnes[index % idleOnes.length]!
    return {
      ...machine,
      selfNo: `JC${number}`,
      qrcodeNo: qrcodeNo && `QR2${number}`,
      factoryNo: `${factoryNo.slice(0, -7)}90${number}`,
    }
  })
}

export const machines = new Collection<Machine>(9001, ofMerchant, (random) => {
  const seeded = fleets.flatMap(({ merchantId, prefix, size }, fleet): Draft<Machine>[] => {
    const jobs = jobsOf(merchantId)
    const offered = models.all().filter((model) => model.excavators === (merchantId === EXCAVATOR_MERCHANT))
    // The store has borrowed one of each type.
    const lentTypes = new Set<Key>()
    return Array.from({ length: size }, (_, index) => {
      // Those at work are spread evenly over the fleet.
      const job = random.chance(jobs.length / (size - index)) ? jobs.shift() : undefined
      const any = random.pick(offered.filter(({ spuId }) => !job || spuId === job.spuId))
      // An excavator is rented by its type's first model, of which there are most.
      const isUsual = merchantId === EXCAVATOR_MERCHANT && (job || index % 3)
      const model = (isUsual && offered.find(({ spuId }) => spuId === any.spuId)) || any
      const drawn = job?.status ?? random.pick(idle)
      const isOut = drawn === 'downShelvesCount' && merchantId === STORE_MERCHANT && index % 4 === 1
      const status = isOut ? 'lendingOut' : drawn
      const lentTo = isOut ? SETTLED_MERCHANT : undefined
      const site = job && machineStatuses[status].away ? projects.get(job.order.projectId) : undefined
      const own = partOf(warehouses, merchantId)
      const drawnOne = random.pick(own)
      // The machines of an order come from one warehouse.
      const warehouse = job ? own[Number(job.order.id) % own.length]! : drawnOne
      const isParked = status === 'leaveUnused' && index % 13 === 6
      const storageSite = isParked ? partOf(storageSites, merchantId)[0] : undefined
      const number = String((fleets[fleet - 1]?.size ?? 0) + index + 1).padStart(4, '0')
      const age = random.int(100, 1500)
      // No machine leaves the yard without its code.
      const qrcodeNo = job || random.chance(0.9) ? `QR2${number}` : ''
      const isLent = status === 'leaveUnused' && qrcodeNo !== '' && !lentTypes.has(model.spuId)
      if (isLent) lentTypes.add(model.spuId)
      return {
        merchantId,
        modelId: model.id,
        selfNo: `${prefix}${number}`,
        qrcodeNo,
        factoryNo: `${model.machineType.replace(/\W/g, '')}${random.digits(7)}`,
        status,
        warehouseId: warehouse.id,
        storageSiteId: storageSite?.id,
        orderId: job?.order.id,
        projectId: site?.id,
        place: (site ?? storageSite ?? merchants.find(lentTo) ?? warehouse).place,
        online: random.pick(['ONLINE', 'ONLINE', 'ONLINE', 'OFFLINE', 'UNKNOWN']),
        energy: random.int(15, 100),
        workHours: Math.round(age * random.int(2, 6)),
        warehousingDate: daysAgo(age),
        isLent,
        lentTo,
      }
    })
  })
  return [...seeded, ...furtherMachines(seeded)]
})

/** The type that a machine is rented as. */
export const spuOf = (machineId: Key) => models.get(machines.get(machineId).modelId).spuId

/** What machines weigh together. */
export const tonsOf = (machineIds: Key[]) =>
  machineIds
    .flatMap((id) => models.get(machines.get(id).modelId).params)
    .reduce((sum, { value, unit }) => (unit === 'kg' ? sum + value / 1000 : sum), 0)

/** By which of its numbers a merchant's people know a machine. */
export const knownAs = ({ merchantId, factoryNo, selfNo }: Machine) =>
  merchantId === EXCAVATOR_MERCHANT ? factoryNo : selfNo

/** Whether a label is on a machine already, whosever that is. */
export const isTaken = (qrcodeNo: string) => machines.all().some((machine) => machine.qrcodeNo === qrcodeNo)
