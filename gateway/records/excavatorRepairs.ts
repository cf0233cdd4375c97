import type { AdditionFee, RepairPartLine } from '@/services/apis/types'
import { drawnPhoto } from '../platform/photos'
import { Collection, ofMerchant, partOf, type Key } from '../store'
import { daysAgo } from '../time'
import { staffOf } from './accounts'
import { daysSince } from './journeys'
import { machines } from './machines'
import { EXCAVATOR_MERCHANT } from './merchants'
import { models } from './models'
import { orders } from './orders'
import type { RepairStatus } from './repairs'

/** The work order of an excavator's repair. */
export type ExcavatorRepair = {
  id: Key
  merchantId: Key
  machineId: Key
  status: RepairStatus
  /** 1 in the yard, 2 off site */
  scene: 1 | 2
  /** 1 improvement, 2 consumables, 3 normal repair */
  classification: 1 | 2 | 3
  orderId?: Key
  /** 1 earthwork to 5 tunnels */
  operatingConditions?: number[]
  delivererId: Key
  /** The plan's parts, as the app sends them, with their results once these are in. */
  items: (RepairPartLine & { id: string })[]
  fees: AdditionFee[]
  result?: { sceneType: number; remark: string; time: string }
  nodes: { typeDesc: string; createTime: string; remark: string }[]
  createTime: string
}

const stages: RepairStatus[] = ['FINISHED', 'AUDITING', 'REPAIRING', 'REJECT', 'CONFIRMING', 'CANCEL']

const steps = [
  ['提交工单', '司机反馈设备动作迟缓，需要检查液压系统'],
  ['方案审批通过', ''],
  ['提交维修结果', '已更换磨损部件，试机正常'],
  ['已完成', '结果审批通过，工单完成'],
]
const stepsOf: Partial<Record<RepairStatus, number>> = { REPAIRING: 2, CONFIRMING: 3, FINISHED: 4 }

const photos = (...icons: string[]) => icons.map(drawnPhoto)

export const excavatorRepairs = new Collection<ExcavatorRepair>(29001, ofMerchant, (random) => {
  const merchantId = EXCAVATOR_MERCHANT
  const staff = staffOf(merchantId)
  const broken = partOf(machines, merchantId).filter(
    ({ projectId, status }) => projectId || status === 'inReady',
  )
  const rows = broken.slice(0, 18).map(({ id: machineId, projectId, orderId }, index) => {
    const status = stages[index % stages.length] ?? 'FINISHED'
    const isDone = status === 'FINISHED' || status === 'CONFIRMING'
    const order = orders.find(orderId)
    // Nothing breaks on a site before it has come there.
    const age = Math.min(index * 2 + 1, order ? daysSince(order.entryDate) - 1 : Infinity)
    const nodes = steps.slice(0, stepsOf[status] ?? 1).map(([typeDesc = '', remark = ''], step) => ({
      typeDesc,
      remark,
      createTime: daysAgo(age, 9 + step * 2, 20),
    }))
    if (status === 'REJECT') {
      nodes.push({ typeDesc: '方案已驳回', remark: '请补充液压泵的故障照片', createTime: daysAgo(age, 15) })
    }
    if (status === 'CANCEL') {
      nodes.push({ typeDesc: '已关闭', remark: '设备恢复正常，无需维修', createTime: daysAgo(age, 15) })
    }
    return {
      merchantId,
      machineId,
      status,
      scene: projectId ? (2 as const) : (1 as const),
      classification: random.pick([1, 2, 3] as const),
      orderId: projectId && orderId,
      operatingConditions: projectId ? [1, 3] : undefined,
      delivererId: random.pick(staff).id,
      items: [
        {
          id: `${machineId}1`,
          bomId: '701',
          repairPartName: '液压主泵总成',
          num: 1,
          errType: 1,
          errTypeDesc: '损坏',
          errProperty: 3,
          errPropertyDesc: '自然损坏',
          repairWay: 2,
          repairWayDesc: '更换',
          errorSituation: '主泵内泄，动臂提升无力，热机后更明显',
          claim: true,
          beforeFiles: photos('wrench', 'cog'),
          ...(isDone && {
            repaired: 1,
            errCost: 8600,
            afterFiles: photos('check-check', 'cog'),
            compareFiles: photos('columns-2'),
            voucherFiles: photos('receipt'),
          }),
        },
        {
          id: `${machineId}2`,
          bomId: '702',
          repairPartName: '斗齿',
          num: 5,
          errType: 2,
          errTypeDesc: '缺失',
          errProperty: 1,
          errPropertyDesc: '人为原因',
          repairWay: 3,
          repairWayDesc: '添加',
          errorSituation: '两侧斗齿脱落',
          claim: false,
          beforeFiles: photos('pickaxe'),
          ...(status === 'CONFIRMING' && { repaired: 2 }),
          ...(status === 'FINISHED' && {
            repaired: 1,
            errCost: 350,
            afterFiles: photos('check-check'),
            compareFiles: photos('columns-2'),
            voucherFiles: photos('receipt'),
          }),
        },
      ],
      fees: isDone
        ? [
            { feeName: '拖车费', feeAmount: 600, claim: true, voucherFiles: photos('truck', 'receipt') },
            { feeName: '夜间施工补贴', feeAmount: 120.5, claim: false, voucherFiles: photos('moon') },
          ]
        : [],
      result: isDone
        ? { sceneType: 1, remark: '更换主泵后试机两小时，动作正常', time: daysAgo(age, 13, 20) }
        : undefined,
      nodes: nodes.reverse(),
      createTime: daysAgo(age, 9, 20),
    }
  })
  // A roller has none of the parts that are at fault here.
  return rows.filter(({ machineId }) => models.get(machines.get(machineId).modelId).shape !== 'roller')
})
