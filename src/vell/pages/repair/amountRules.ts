import type { Checked } from '@/kit/form/types'
import type { Amount } from '@/services/apis/types'

type Given = Amount | null | undefined
type Rule = (amount: Given) => true | string

const isAboveZero =
  (message = '只能输入大于0的数'): Rule =>
  (amount) =>
    Number(amount) > 0 || message

const isNotNegative: Rule = (amount) => Number(amount) >= 0 || '只能输入大于等于0的数'

const hasDecimals =
  (most: number, message = `最多到小数点后${most}位`): Rule =>
  (amount) =>
    new RegExp(`^\\d+(\\.\\d{0,${most}})?$`).test(String(amount)) || message

const isAtMost =
  (limit: number, message = `金额不超过${limit}`): Rule =>
  (amount) =>
    Number(amount) <= limit || message

const MOST = 999999.99

/** How many parts are broken: no half ones. */
export const countRules = [(count: Given) => Number.isInteger(Number(count)) || '请正确输入']

/** What somebody is charged. */
export const priceRules = [isAboveZero(), hasDecimals(2), isAtMost(MOST)]

/** What parts cost, which may be nothing. */
export const costRules = [isNotNegative, hasDecimals(2), isAtMost(MOST)]

export const hourRules = [isAboveZero(), hasDecimals(1), isAtMost(999999.9, '总工时不超过999999.9')]

/** The hours that a customer pays for. */
export const chargedHourRules = [isAboveZero('工时不可为0'), hasDecimals(1, '工时最多到小数点后1位')]

/** What an excavator's repair costs. */
export const excavatorCostRules = [
  (amount: Given) => Number(amount) >= 0 || '请输入非负数',
  (amount: Given) => /^\d+(\.\d{1,2})?$/.test(String(amount)) || '请正确填写',
  (amount: Given) => Number(amount) <= 999999999 || '请正确填写',
].map(
  (passes) =>
    ({ value }: Checked<Given>) =>
      passes(value),
)

/** Why the chosen parts cannot be charged at these prices; nothing when they can. */
export function priceRefusal(lines: readonly { price?: Given }[]) {
  const prices = lines.map(({ price }) => price)
  if (prices.some((price) => !price || Number(price) === 0)) return '金额不可为0'
  if (prices.some((price) => Number(price) > MOST)) return `金额不超过${MOST}`
  return prices.every((price) => hasDecimals(2)(price) === true) ? undefined : '金额最多到小数点后2位'
}
