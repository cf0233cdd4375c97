/*
 * Seeds repair work orders for the excavator merchant's machines, so that the repair screens have
 * a case for each status. A machine's position in the list fixes its status and age, and the
 * status in turn decides how much history, results and fees the order carries. Chance picks just
 * the classification and the deliverer. Both items and their wording are the same on every order.
 */
import { Collection, ofMerchant, partOf, type Key } from '../store'
import { daysAgo } from '../time'
import { staffOf } from './accounts'
import { machines } from './machines'
import { EXCAVATOR_MERCHANT } from './merchants'
import type { RepairStatus } from './repairs'

/** A part of the repair. Photos are the names of the icons that the gateway draws for them. */
export type RepairItem = {
  id: string
  bomId: string
  repairPartName: string
  num: number
  errTypeDesc: string
  errPropertyDesc: string
  repairWayDesc: string
  errorSituation: string
  claim: boolean
  before: string[]
  /** Once the result is in. */
  result?: { repaired: 1 | 2; errCost: number; after: string[]; compare: string[]; vouchers: string[] }
}

export type RepairFee = { feeName: string; feeAmount: number; claim: boolean; vouchers: string[] }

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
  /**
   * Set for a machine at a site; one in the yard has none, even if the machine still carries an
   * order.
   */
  orderId?: Key
  delivererId: Key
  items: RepairItem[]
  fees: RepairFee[]
  /**
   * Newest first.
   */
  nodes: { typeDesc: string; createTime: string; remark: string }[]
  createTime: string
}

/**
 * Dealt out in turn by position, so six machines in a row show all six; the eighth, at index 7, is
 * AUDITING again.
 */
const stages: RepairStatus[] = ['FINISHED', 'AUDITING', 'REPAIRING', 'REJECT', 'CONFIRMING', 'CANCEL']

const steps = [
  ['提交工单', '司机反馈设备动作迟缓，需要检查液压系统'],
  ['方案审批通过', ''],
  ['提交维修结果', '已更换磨损部件，试机正常'],
  ['已完成', '结果审批通过，工单完成'],
]
/**
 * How many of the steps above have been reached. A status without an entry, such as AUDITING or
 * CANCEL, shows just the submission.
 */
const stepsOf: Partial<Record<RepairStatus, number>> = { REPAIRING: 2, CONFIRMING: 3, FINISHED: 4 }

export const excavatorRepairs = new Collection<ExcavatorRepair>(29001, ofMerchant, (random) => {
  const merchantId = EXCAVATOR_MERCHANT
  const staff = staffOf(merchantId)
  // Machines at a site or being made ready. Since the second kind matters only without a site,
  // whatever lacks a projectId below is in the yard.
  const broken = partOf(machines, merchantId).filter(
    ({ projectId, status }) => projectId || status === 'inReady',
  )
  return broken.slice(0, 18).map(({ id: machineId, projectId, orderId }, index) => {
    const status = stages[index % stages.length] ?? 'FINISHED'
    // A repair that awaits confirmation has its result and fees in already, just like a finished
    // one.
    const isDone = status === 'FINISHED' || status === 'CONFIRMING'
    // In days: 1 for the first order, 3 for the second, up to 35 for the eighteenth.
    const age = index * 2 + 1
    // Steps of one order fall on the same day two hours apart, from 9:20; a finished one ends at
    // 15:20.
    const nodes = steps.slice(0, stepsOf[status] ?? 1).map(([typeDesc = '', remark = ''], step) => ({
      typeDesc,
      remark,
      createTime: daysAgo(age, 9 + step * 2, 20),
    }))
    // Must be added before the list is reversed below, so that the rejection comes out on top of
    // the submission.
    if (status === 'REJECT') {
      nodes.push({ typeDesc: '方案已驳回', remark: '请补充液压泵的故障照片', createTime: daysAgo(age, 15) })
    }
    return {
      merchantId,
      machineId,
      status,
      scene: projectId ? (2 as const) : (1 as const),
      classification: random.pick([1, 2, 3] as const),
      orderId: projectId && orderId,
      delivererId: random.pick(staff).id,
      items: [
        {
          id: `${machineId}1`,
          bomId: '701',
          repairPartName: '液压主泵总成',
          num: 1,
          errTypeDesc: '损坏',
          errPropertyDesc: '自然损坏',
          repairWayDesc: '更换',
          errorSituation: '主泵内泄，动臂提升无力，热机后更明显',
          claim: true,
          before: ['wrench', 'cog'],
          result: isDone
            ? {
                repaired: 1,
                errCost: 8600,
                after: ['check-check', 'cog'],
                compare: ['columns-2'],
                vouchers: ['receipt', 'receipt-text'],
              }
            : undefined,
        },
        {
          id: `${machineId}2`,
          bomId: '702',
          repairPartName: '斗齿',
          num: 5,
          errTypeDesc: '缺失',
          errPropertyDesc: '人为原因',
          repairWayDesc: '添加',
          errorSituation: '两侧斗齿脱落',
          claim: false,
          before: ['pickaxe'],
          result: isDone ? { repaired: 2, errCost: 0, after: [], compare: [], vouchers: [] } : undefined,
        },
      ],
      fees: isDone
        ? [
            { feeName: '拖车费', feeAmount: 600, claim: true, vouchers: ['truck', 'receipt'] },
            { feeName: '夜间施工补贴', feeAmount: 120.5, claim: false, vouchers: ['moon'] },
          ]
        : [],
      nodes: nodes.reverse(),
      createTime: daysAgo(age, 9, 20),
    }
  })
})
