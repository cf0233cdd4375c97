import type { OrderCost } from '@/services/apis/types'
import { money } from '@/services/money'

/** The sum of the costs. Refunds, which are below 0, do not lower it. */
export const subtotalOf = (costs: readonly OrderCost[]) =>
  money.print(money.add(...costs.map((cost) => (money.compare(cost.money, 0) > 0 ? cost.money : 0))))

const bearers = new Map([
  ['PARTY_A', '出租方'],
  ['PARTY_B', '承租方'],
])

export const bearerOf = ({ undertakeObjectCode, undertakeObjectDesc }: OrderCost) =>
  bearers.get(undertakeObjectCode ?? '') ?? undertakeObjectDesc
