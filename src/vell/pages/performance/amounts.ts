import type { Amount } from '@/services/apis/types'
import { plainAmount } from '@/services/money'

type Given = Amount | null | undefined

const MOST_FREIGHT = 999999.99

/** What a freight that the user types has to be. */
export const freightRules = [
  (amount: Given) => Number(amount) >= 0 || '只能输入大于等于0的数',
  (amount: Given) => /^\d+(\.\d{0,2})?$/.test(String(amount)) || '最多到小数点后2位',
  (amount: Given) => Number(amount) <= MOST_FREIGHT || '金额不超过999999.99',
]

/** The freight as it is sent: 0 where nobody is charged for it. */
export const sentFreight = (amount: Given, isCharged: boolean) =>
  isCharged && /^\d+(\.\d*)?$/.test(String(amount)) ? plainAmount(amount) : 0
