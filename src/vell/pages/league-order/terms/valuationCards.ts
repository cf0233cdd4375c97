import type { LeaseOrder, OrderDevice } from '@/services/apis/types'
import { VALUATION_ITEM_TEXT as kinds } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { valuationUtil } from '@/services/valuationUtil'
import type { ValuationFacts } from './valuationClauses'

export type ValuationLine = ValuationFacts & { type: string }
type Card = { title: string; lines: ValuationLine[] }

/** The clauses that the order's machines need, by the ways in which they are leased and paid for. */
export function valuationCards(order: LeaseOrder | null | undefined): Card[] {
  const devices = listOf(order?.devices)
  const valuation = order?.valuation ?? {}
  const { threeFreeTwoHalvedClause, logisticsExemptionClause } = order?.settlementInvoiceTerms ?? {}
  const { hasDryDay, hasDryMonth, hasWetMonth, hasWetMachineTeam, hasWetExt } =
    valuationUtil.getShowValuationsNeed(devices)
  const leased = (model: string, way: string) =>
    devices.filter(({ leasingModel, valuationWay }) => leasingModel === model && valuationWay === way)
  const isByWork = ({ valuationWay }: OrderDevice) => valuationUtil.checkValuationWayExt(valuationWay)
  const hasCrew = (device: OrderDevice) =>
    device.leasingModel === 'WET_LEASE' &&
    (isByWork(device) || device.valuationWay === 'MONTH' || device.valuationWay === 'MACHINE_TEAM')
  const hasTags = ({ tags }: OrderDevice) => listOf(tags).length > 0

  const cards: (Card & { isShown: unknown })[] = [
    {
      title: '进场日条款（适用干租、按月/按日计价）',
      isShown: hasDryDay || hasDryMonth,
      lines: [
        {
          type: kinds.ENTRY,
          entryTimeBefore: valuation.dryEntryRuleTimeBefore,
          entryTimeAfter: valuation.dryEntryRuleTimeAfter,
        },
      ],
    },
    {
      title: '退场日条款（适用干租、按月/按日计价）',
      isShown: hasDryDay || hasDryMonth,
      lines: [
        {
          type: kinds.EXIT,
          exitTimeBefore: valuation.dryExitRuleTimeBefore,
          exitTimeAfter: valuation.dryExitRuleTimeAfter,
        },
      ],
    },
    {
      title: '干租-月租条款（适用干租、按月计价）',
      isShown: hasDryMonth,
      lines: [
        { type: kinds.MONTH },
        ...leased('DRY_LEASE', 'MONTH').flatMap((device) => [
          { type: kinds.DEVICE_DRY, device },
          ...(hasTags(device)
            ? [{ type: kinds.DEVICE_LOGISTICS_EXEMPTION, device, logisticsExemptionClause }]
            : []),
        ]),
      ],
    },
    {
      title: '湿租基础条款（适用于湿租、各计价方式）',
      isShown: hasWetMonth || hasWetMachineTeam || hasWetExt,
      lines: [
        ...devices.filter(hasCrew).map((device) => ({
          type: isByWork(device) ? kinds.DEVICE_WET_BASE_EXT : kinds.DEVICE_WET_BASE,
          device,
        })),
        { type: kinds.FOOD_BED, valuation },
      ],
    },
    {
      title: '湿租-月租条款（适用于湿租、按月计价）',
      isShown: hasWetMonth,
      lines: [
        { type: kinds.MONTH },
        {
          type: kinds.ENTRY,
          entryTimeBefore: valuation.wetEntryRuleTimeBefore,
          entryTimeAfter: valuation.wetEntryRuleTimeAfter,
        },
        {
          type: kinds.EXIT,
          exitTimeBefore: valuation.wetExitRuleTimeBefore,
          exitTimeAfter: valuation.wetExitRuleTimeAfter,
        },
        ...leased('WET_LEASE', 'MONTH').flatMap((device) => [
          { type: kinds.DEVICE_WET_MONTH, device },
          ...(hasTags(device) ? [{ type: kinds.DEVICE_MONTH_SMLJ, device, threeFreeTwoHalvedClause }] : []),
        ]),
      ],
    },
    {
      title: '湿租-台班条款（适用于湿租、按台班计价）',
      isShown: hasWetMachineTeam,
      lines: leased('WET_LEASE', 'MACHINE_TEAM').map(() => ({ type: kinds.DEVICE_WET_TEAM, valuation })),
    },
    {
      title: '其他',
      isShown: valuation.otherValuationRemark,
      lines: [{ type: kinds.OTHER, valuation }],
    },
  ]
  return cards.filter(({ isShown }) => isShown)
}
