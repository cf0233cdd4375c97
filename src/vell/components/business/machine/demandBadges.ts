import type { DemandLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** What an opportunity's line offers, as far as it is known. */
export const demandBadges = ({ taxMonthPrice, taxDayPrice, leasingDays }: DemandLine): string[] =>
  listOf([
    Number(taxMonthPrice) ? `${taxMonthPrice}元/月/台` : null,
    Number(taxDayPrice) ? `${taxDayPrice}元/日/台` : null,
    Number(leasingDays) ? `租赁${leasingDays}天` : null,
  ])
