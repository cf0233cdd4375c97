import type { FileRecord, RepairPartLine, RepairType } from '@/services/apis/types'
import type { REPAIR_NODE, REPAIR_STATUS, SOLUTION_TYPE } from '@/services/constants'
import { drawnPhoto } from '../platform/photos'
import { Collection, ofMerchant, partOf, type Draft, type Key } from '../store'
import { daysAgo } from '../time'
import { staffOf } from './accounts'
import { customers } from './customers'
import { daysSince } from './journeys'
import { machines } from './machines'
import { SETTLED_MERCHANT, STORE_MERCHANT } from './merchants'
import { models } from './models'
import { orders } from './orders'

export type RepairStatus = keyof typeof REPAIR_STATUS

/** Whether something is still to be done about a repair. */
export const isOpen = ({ status }: { status: RepairStatus }) => status !== 'FINISHED' && status !== 'CANCEL'

export type RepairStep = { type: keyof typeof REPAIR_NODE; remark: string; createTime: string }

/** How a repair was solved: at once, or by a plan and its result. */
export type Solution = {
  type: keyof typeof SOLUTION_TYPE
  /** A code of the dictionary that belongs to the type. */
  issueType?: string
  remark: string
  /** The result's word on whether it could be done on site. */
  sceneType?: 'YES' | 'NO'
  planType?: string
  creatorId: Key
  time: string
}

/** The off-site repair of a store's machine. */
export type Repair = {
  id: Key
  merchantId: Key
  machineId: Key
  orderId: Key
  status: RepairStatus
  type: RepairType
  /** The newest first. */
  steps: RepairStep[]
  report: { name: string; phone: string; faults: string[]; remark: string; photos: FileRecord[] }
  call?: { summary: string; creatorId: Key; time: string }
  /** Whom of its staff the store has sent. */
  delivererId?: Key
  /** To whom the store has handed the repair. */
  provider?: { merchantId: Key; status: RepairStatus; deliverer?: { name: string; phone: string } }
  /** The plan's parts, as the app sends them. */
  items: (RepairPartLine & { id: string })[]
  solution?: Solution
}

const life: [RepairStep['type'], string][] = [
  ['WAIT_COMMUNICATION', '客户已报修，请尽快联系'],
  ['CONTACT', '已电话沟通，需要到现场检修'],
  ['ASSIGNED', '已派工，请按约定时间到达现场'],
  ['CLOCK', '维修师傅已到达现场'],
  ['SUBMIT_ERR', '维修方案已提交'],
  ['REPAIRING', '维修方案已通过，请按方案维修'],
  ['SUBMIT_RESULT', '处理结果已提交'],
  ['FINISHED', '维修完毕'],
]

/** How many of these steps a repair has behind it. */
const reached = {
  WAIT_COMMUNICATION: 1,
  WAIT_DISPATCH: 2,
  WAIT_HANDLE: 3,
  HANDLING: 4,
  AUDITING: 5,
  REPAIRING: 6,
  CONFIRMING: 7,
  FINISHED: 8,
  REJECT: 5,
  PROVIDER_REPAIRING: 3,
  CANCEL: 1,
} satisfies Record<RepairStatus, number>
const stages = Object.keys(reached) as RepairStatus[]

const faults = [
  { faults: ['无法升降'], remark: '平台升到一半停住，急停已复位', icon: 'arrow-up-down' },
  { faults: ['无法行走', '故障报警'], remark: '显示屏报警，手柄没有反应', icon: 'triangle-alert' },
  { faults: ['漏油'], remark: '油缸下方有油迹，地面已垫好', icon: 'droplets' },
]

export const partsOf = (machineId: Key, isRepaired: boolean): Repair['items'] => [
  {
    id: `${machineId}1`,
    bomId: '711',
    repairPartManagerId: '711',
    materialPrice: 680,
    repairPartName: '控制手柄',
    num: 1,
    errType: 'DAMAGED',
    errTypeDesc: '损坏',
    errProperty: 'HUMAN',
    errPropertyDesc: '人为损坏',
    repairWay: 'CHANGE',
    repairWayDesc: '更换',
    errorSituation: '手柄被砸裂，按键失灵',
    manHourAmount: '0.5',
    manHourFee: '40.00',
    errCost: '680.00',
    beforeFiles: [drawnPhoto('gamepad-2'), drawnPhoto('cog')],
    ...(isRepaired && { afterFiles: [drawnPhoto('check-check')], compareFiles: [drawnPhoto('columns-2')] }),
  },
  {
    id: `${machineId}2`,
    bomId: '712',
    repairPartManagerId: '712',
    materialPrice: 120,
    repairPartName: '升降油缸密封件',
    num: 2,
    errType: 'DAMAGED',
    errTypeDesc: '损坏',
    errProperty: 'NATURAL',
    errPropertyDesc: '自然损耗',
    repairWay: 'REPAIR',
    repairWayDesc: '修复',
    errorSituation: '密封件老化渗油',
    manHourAmount: '1.5',
    manHourFee: '120.00',
    errCost: '0',
    beforeFiles: [drawnPhoto('droplets')],
    ...(isRepaired && { afterFiles: [drawnPhoto('check-check')] }),
  },
]

export const repairs = new Collection<Repair>(26001, ofMerchant, (random) => {
  const merchantId = STORE_MERCHANT
  const staff = staffOf(merchantId).filter(({ role }) => role === 'repairer')
  // The first repairer gets every second repair.
  const crew = staff.flatMap((person) => [staff[0] ?? person, person])
  const broken = partOf(machines, merchantId).filter(({ status }) => status === 'inService')
  const rows = broken
    .slice(0, 6 * stages.length)
    .flatMap<Draft<Repair>>(({ id: machineId, orderId }, index) => {
      const order = orders.find(orderId)
      const status = stages[index % stages.length]!
      const round = Math.floor(index / stages.length)
      const deliverer = crew[round % crew.length]
      if (!order || !deliverer) return []

      // Nothing breaks on a site before it has come there.
      const age = Math.min(Math.floor(index / 4), daysSince(order.entryDate) - 2)
      const count = reached[status]
      const timeOf = (step: number) => daysAgo(age + 1, 8 + step, random.int(0, 59))
      const steps = life
        .slice(0, count)
        .map(([type, remark], step): RepairStep => ({ type, remark, createTime: timeOf(step) }))
      if (status === 'REJECT') {
        steps.push({ type: 'REJECT', remark: '维修方案被驳回', createTime: timeOf(count) })
      }
      if (status === 'CANCEL') {
        const createTime = daysAgo(age + 1, 9 + count, 20)
        steps.push({ type: 'FINISHED', remark: '设备恢复正常，客户取消报修', createTime })
      }
      const isInnerOnly = status === 'FINISHED' || round % 2 === 1
      const isOutside = status === 'PROVIDER_REPAIRING' || (status === 'FINISHED' && round % 3 === 2)
      const isSent = status === 'FINISHED' || round % 2 === 1
      const isPlanned = count > 4
      const isRepaired = count > 6
      const { icon, ...fault } = random.pick(faults)
      const { name, phone } = customers.get(order.customerId)
      return {
        merchantId,
        machineId,
        orderId: order.id,
        status,
        type: isInnerOnly && !isOutside ? 'INNER_NOT_OUTER' : 'INNER_HAS_OUTER',
        steps: steps.reverse(),
        report: { ...fault, name, phone, photos: [drawnPhoto(icon), drawnPhoto('construction')] },
        call:
          count > 1
            ? {
                summary: '客户已按提示重启，故障仍在，约定当天到场',
                creatorId: deliverer.id,
                time: timeOf(1),
              }
            : undefined,
        delivererId: count > 2 && !isOutside ? deliverer.id : undefined,
        provider: isOutside
          ? {
              merchantId: SETTLED_MERCHANT,
              status: status === 'FINISHED' ? 'FINISHED' : isSent ? 'HANDLING' : 'WAIT_DISPATCH',
              deliverer: isSent ? { name: '程师傅', phone: '13700009001' } : undefined,
            }
          : undefined,
        items: isPlanned ? partsOf(machineId, isRepaired) : [],
        solution: isPlanned
          ? {
              type: 'REPAIR',
              remark: isRepaired ? '更换手柄和密封件后试机正常' : '',
              ...(isRepaired && { sceneType: 'YES', planType: 'DELIVERER_SCENE_REPAIR' }),
              creatorId: deliverer.id,
              time: timeOf(count - 1),
            }
          : undefined,
      }
    })
  // A generator has none of the parts that are at fault here.
  return rows.filter(({ machineId }) => models.get(machines.get(machineId).modelId).shape !== 'generator')
})
