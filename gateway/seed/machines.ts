import { Collection } from '../store'
import { daysAgo } from '../time'
import { EXCAVATOR_MERCHANT, STORE_MERCHANT } from './merchants'
import { models } from './models'
import type { Place } from './places'
import { projects } from './projects'
import { warehousesOf } from './warehouses'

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
} as const

export type MachineStatus = keyof typeof machineStatuses

/** One machine of a merchant's fleet. */
export type Machine = {
  id: string
  merchantId: string
  modelId: string
  /** The merchant's own number for it. */
  selfNo: string
  /** The number on its QR code; empty until a code is bound. */
  qrcodeNo: string
  factoryNo: string
  status: MachineStatus
  warehouseId: string
  /** The site where it works, when it is away. */
  projectId?: string
  place: Place
  online: 'ONLINE' | 'OFFLINE' | 'UNKNOWN'
  /** Fuel or battery in per cent. */
  energy: number
  workHours: number
  warehousingDate: string
}

const STORE_MACHINES = 260
const EXCAVATORS = 48

export const machines = new Collection<Machine>(9001, (random) =>
  Array.from({ length: STORE_MACHINES + EXCAVATORS }, (_, index) => {
    const excavators = index >= STORE_MACHINES
    const merchantId = excavators ? EXCAVATOR_MERCHANT : STORE_MERCHANT
    const model = random.pick(models.filter((row) => row.excavators === excavators))
    const status: MachineStatus = random.chance(0.55)
      ? 'inService'
      : random.chance(0.5)
        ? 'leaveUnused'
        : random.pick(Object.keys(machineStatuses) as MachineStatus[])
    const site = machineStatuses[status].away
      ? random.pick(projects.filter((row) => row.merchantId === merchantId))
      : undefined
    const warehouse = random.pick(warehousesOf(merchantId))
    const number = String(index + 1).padStart(4, '0')
    const age = random.int(40, 1500)
    return {
      merchantId,
      modelId: model.id,
      selfNo: `${excavators ? 'W' : 'JC'}${number}`,
      qrcodeNo: random.chance(0.94) ? `QR2${number}` : '',
      factoryNo: `${model.machineType.replace(/\W/g, '')}${random.digits(7)}`,
      status,
      warehouseId: warehouse.id,
      projectId: site?.id,
      place: (site ?? warehouse).place,
      online: random.pick(['ONLINE', 'ONLINE', 'ONLINE', 'OFFLINE', 'UNKNOWN']),
      energy: random.int(15, 100),
      workHours: Math.round(age * random.int(2, 6)),
      warehousingDate: daysAgo(age),
    }
  }),
)

export const machinesOf = (merchantId?: string) =>
  machines.filter((machine) => machine.merchantId === merchantId)
