import type { Storefront } from '../../records/storefronts'

const UP = 1
const DOWN = 2

const sum = (days: number[]) => days.reduce((all, day) => all + day, 0)

/** How many came in the last so many days, and how that compares with as many days before. */
function figureOf(days: number[], length: number) {
  const count = sum(days.slice(0, length))
  const before = sum(days.slice(length, 2 * length))
  const change = before ? Math.round((100 * (count - before)) / before) : 0
  const trend = change > 0 ? UP : change < 0 ? DOWN : 0
  return { count, rate: before ? `${Math.abs(change)}%` : undefined, trend }
}

/** A new shop has no rank yet. */
export const rankText = ({ rank, rankedStores }: Storefront) =>
  rank ? `第 ${rank} 名，共 ${rankedStores} 家` : '暂无排名'

/** Customers who looked at the shop and who called it, yesterday and in seven days. */
export const shopFigures = ({ visits, calls }: Storefront) => ({
  yesterdayVisit: figureOf(visits, 1),
  yesterdayCall: figureOf(calls, 1),
  recentSevenDayVisit: figureOf(visits, 7),
  recentSevenDayCall: figureOf(calls, 7),
})
