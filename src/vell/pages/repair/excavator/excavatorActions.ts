/*
 * Decides what a user may do with an excavator repair, from a table of rules. A rule holds when
 * its statuses include the order's and its authority is either absent or granted. Filtering keeps
 * the table's order, so moving a row also moves its action in what the screen is given. The names
 * in the table are the source of the ExcavatorAction type.
 */
import type { ExcavatorRepairOrder } from '@/services/apis/types'
import { constants, REPAIR_STATUS } from '@/services/constants'

/** Whose repairs are asked for. */
export const ofExcavators = {
  bizGroup: constants.common.businessGroup.RENTALS,
  bizType: constants.common.businessType.EXCAVATOR,
}

export const CREATE = 'REPAIR_ORDER_CREATE'
export const APPROVE = 'REPAIR_ORDER_APPROVE'

const { AUDITING, REJECT, REPAIRING, CONFIRMING, FINISHED } = REPAIR_STATUS

/** What can be done with an excavator's repair, in the order in which it is offered. */
const rules = [
  { name: 'result', title: '填写维修结果', type: 'primary', at: [REPAIRING], authority: CREATE, waits: true },
  { name: 'approvePlan', title: '去审批', type: 'primary', at: [AUDITING], authority: APPROVE },
  { name: 'approveResult', title: '去审批', type: 'primary', at: [CONFIRMING], authority: APPROVE },
  { name: 'close', title: '关闭工单', type: 'tertiary', at: [REJECT], authority: CREATE, waits: true },
  {
    name: 'progress',
    title: '工单进度',
    type: 'secondary',
    at: [AUDITING, CONFIRMING, FINISHED],
    authority: undefined,
  },
  { name: 'edit', title: '修改维修方案', type: 'secondary', at: [REJECT], authority: CREATE, waits: true },
] as const

export type ExcavatorAction = (typeof rules)[number]['name']

/**
 * Number lets a status of '51' match the code 51, while an undefined one becomes NaN and matches
 * nothing. The authority is asked for only when the status fits.
 */
export const excavatorActionsFor = ({ status }: ExcavatorRepairOrder, may: (authority: string) => unknown) =>
  rules.filter(
    ({ at, authority }) => at.some(({ code }) => code === Number(status)) && (!authority || may(authority)),
  )
