import type { Demand } from '../seed/opportunities'

/** By the day while that is cheaper than a month, and only for less than 30 days. */
export const rentOf = (lines: Demand[]) =>
  lines.reduce((sum, { num, leasingDays, taxDayPrice, taxMonthPrice }) => {
    const byDay = taxDayPrice * leasingDays
    return sum + num * (leasingDays < 30 && byDay < taxMonthPrice ? byDay : taxMonthPrice)
  }, 0)
