import type { Amount } from '@/services/apis/types'
import { money } from '@/services/money'
import { isAmount } from '../parts/amounts'

type Typed = Amount | null | undefined

const wrongForm = '只能输入最多两位小数的正数'

const makeUp = (amounts: Typed[], whole: Typed) => !money.compare(money.add(...amounts), whole)

/** What is wrong with the parts that a fund's projects get, if anything. */
export function checkProjects(amounts: Typed[], whole: Typed) {
  for (const amount of amounts) {
    const text = String(amount ?? '')
    if (!text) return '请填写关联金额'
    if (!isAmount(text)) return wrongForm
  }
  return makeUp(amounts, whole) ? undefined : '各工程关联资金之和，需等于本笔转入金额'
}

/** What is wrong with the parts that a fund's orders get, if anything. Some orders may get nothing. */
export function checkOrders(amounts: Typed[], whole: Typed) {
  if (amounts.some((amount) => amount && !isAmount(String(amount)))) return wrongForm
  const isWhole = makeUp(amounts, whole) && amounts.some((amount) => money.compare(amount, 0) > 0)
  return isWhole ? undefined : '该笔资金，需全部拆分到指定订单'
}
