import type { Amount } from './apis/types'
import { money } from './money'

export const priceUtil = {
  /** "1234.50", of a text the number that it begins with. */
  toTwoFloat(value?: Amount | null) {
    const amount = typeof value === 'string' ? parseFloat(value || '0') : value
    return Number.isNaN(amount) && typeof value === 'string' ? 'NaN' : money.print(amount)
  },

  /** "1,234.50". */
  formatMoney: (value?: Amount | null) =>
    value
      ? Number(value).toLocaleString('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 20 })
      : '0.00',
}
