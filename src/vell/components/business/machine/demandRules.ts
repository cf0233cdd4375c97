import type { Amount, DemandLine, SpuPrice } from '@/services/apis/types'

type Price = 'taxMonthPrice' | 'taxDayPrice'
type Limit = Exclude<keyof SpuPrice, 'blockFlag'>

/** Nothing, or 0, is a limit that the store has not set: it holds nobody back. */
const limitOf = ({ price }: DemandLine, name: Limit) =>
  price && Number(price.blockFlag) !== 2 ? Number(price[name]) || undefined : undefined

const isAbove0 = (amount: Amount | null | undefined) => Number(amount) > 0
const isAtLeast = (price: Price, floor: Limit) => (line: DemandLine) =>
  Number(line[price]) >= (limitOf(line, floor) ?? -Infinity)
const isAtMost = (price: Price, list: Limit) => (line: DemandLine) =>
  Number(line[price]) <= (limitOf(line, list) ?? Infinity)

const tooLow = '当前价格已过低，请调整报价'
const tooHigh = '当前价格已过高，请调整报价'

const rules: [holds: (line: DemandLine) => boolean, message: string][] = [
  [(line) => isAbove0(line.taxMonthPrice), '月租单价要大于0'],
  [(line) => isAbove0(line.taxDayPrice), '日租单价要大于0'],
  [isAtLeast('taxMonthPrice', 'taxFloorMonthPrice'), tooLow],
  [isAtMost('taxMonthPrice', 'taxListMonthPrice'), tooHigh],
  [isAtLeast('taxDayPrice', 'taxFloorDayPrice'), tooLow],
  [isAtMost('taxDayPrice', 'taxListDayPrice'), tooHigh],
  [(line) => isAbove0(line.leasingDays), '点击添加租赁时间'],
]

/** What is wrong with a demand line's offer; nothing when it is in order. */
export const complaintAbout = (line: DemandLine) => rules.find(([holds]) => !holds(line))?.[1]
