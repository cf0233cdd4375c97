import { clause } from '@/components/business/order/clause'
import type { ClauseRun } from '@/components/business/order/clause'
import type { OrderDevice, OrderValuation } from '@/services/apis/types'
import { FOOD_BED_TYPE, labelOf, VALUATION_ITEM_TEXT } from '@/services/constants'
import { listOf } from '@/services/listOf'

/** What a clause is filled in with; each kind reads its own part. */
export type ValuationFacts = {
  valuation?: OrderValuation | null
  device?: OrderDevice | null
  entryTimeBefore?: string | null
  entryTimeAfter?: string | null
  exitTimeBefore?: string | null
  exitTimeAfter?: string | null
  threeFreeTwoHalvedClause?: string | null
  logisticsExemptionClause?: string | null
}

const crewOf = ({ machineTeamUnitDeviceNum, machineTeamUnitOperatorNum }: OrderDevice) =>
  clause`每 ${machineTeamUnitDeviceNum} 台设备配备 ${machineTeamUnitOperatorNum} 名操作人员`

const policyOf = ({ tags }: OrderDevice, terms: string | null | undefined): ClauseRun[] => [
  ...clause`${listOf(tags)
    .map((tag) => `【${tag}】`)
    .join('')}`,
  { text: terms ?? '' },
]

type Kind = keyof typeof VALUATION_ITEM_TEXT

/** Clauses about the whole order. */
const general: Partial<Record<Kind, (facts: ValuationFacts) => ClauseRun[]>> = {
  ENTRY: ({ entryTimeBefore: before, entryTimeAfter: after }) =>
    clause`设备在 ${before} 之前（不含）进场，当日计 ${1} 天租金；在 ${after} 及之后进场，计 ${0} 天租金；其间进场，计 ${0.5} 天租金。`,
  EXIT: ({ exitTimeBefore: before, exitTimeAfter: after }) =>
    clause`设备在 ${before} 之前（不含）退场，当日计 ${0} 天租金；在 ${after} 及之后退场，计 ${1} 天租金；其间退场，计 ${0.5} 天租金。`,
  FOOD_BED: ({ valuation }) => clause`承租方${labelOf(FOOD_BED_TYPE, valuation?.machineTeamFoodBedType)}`,
  MONTH: () => clause`一个月按连续 ${30} 个自然日计算。`,
  DEVICE_WET_TEAM({ valuation }) {
    const { machineTeamTime: shift, timeoutInsufficient: limit } = valuation ?? {}
    return clause`每 ${shift} 小时为一个台班；超时不足 ${limit} 小时的，计 ${0.5} 个台班；超过 ${limit} 小时且不足 ${shift} 小时的，计 ${1} 个台班。`
  },
  OTHER: ({ valuation }) => [{ text: valuation?.otherValuationRemark || '-' }],
}

/** Clauses about one model: its name comes first. */
const ofDevice: Partial<Record<Kind, (device: OrderDevice, facts: ValuationFacts) => ClauseRun[]>> = {
  DEVICE_DRY: ({ dryLeaseMonthWorkTime, dryLeaseOvertimeFee }) =>
    clause`单台设备每月累计工作时间以 ${dryLeaseMonthWorkTime} 小时为限，超出部分按 ${dryLeaseOvertimeFee} 元/台/小时计费。`,
  DEVICE_WET_BASE: (device) => [
    ...crewOf(device),
    ...clause`；在 ${device.wetLeaseNightConstructionStartTime} 至次日 ${device.wetLeaseNightConstructionEndTime} 之间安排施工的，加收夜间施工费 ${device.wetLeaseNightConstructionCost} 元/小时。`,
  ],
  DEVICE_WET_BASE_EXT: (device) => [...crewOf(device), { text: '。' }],
  DEVICE_WET_MONTH: ({ wetLeaseDayWorkTime, wetLeaseMonthWorkTime, wetLeaseOvertimeFee }) =>
    clause`操作人员每日累计工作时间以 ${wetLeaseDayWorkTime} 小时为限，每月以 ${wetLeaseMonthWorkTime} 小时为限，每月超出部分按 ${wetLeaseOvertimeFee} 元/台/小时计费。`,
  DEVICE_MONTH_SMLJ: (device, { threeFreeTwoHalvedClause }) => policyOf(device, threeFreeTwoHalvedClause),
  DEVICE_LOGISTICS_EXEMPTION: (device, { logisticsExemptionClause }) =>
    policyOf(device, logisticsExemptionClause),
}

/** How rent is counted, in the words of the contract; `type` is a code of `VALUATION_ITEM_TEXT`. */
export function valuationClause(type: string, facts: ValuationFacts): ClauseRun[] {
  const kind = (Object.keys(VALUATION_ITEM_TEXT) as Kind[]).find((key) => VALUATION_ITEM_TEXT[key] === type)
  const device = facts.device ?? {}
  const own = kind && ofDevice[kind]
  if (own) return [{ text: `${device.deviceName || device.spuName || ''}：` }, ...own(device, facts)]
  return (kind && general[kind]?.(facts)) ?? [{ text: ' - ' }]
}
