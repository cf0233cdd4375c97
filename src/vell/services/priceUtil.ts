import type { Amount } from './apis/types'

export const priceUtil = {
  /** "1234.50". Rounds half a cent up, also where the binary number lies just below it. */
  toTwoFloat(value?: Amount | null) {
    const amount = typeof value === 'string' ? parseFloat(value || '0') : value
    if (!amount) return Number.isNaN(amount) && typeof value === 'string' ? 'NaN' : '0.00'
    return (Math.round((amount + Number.EPSILON) * 100) / 100).toFixed(2)
  },

  /** "1,234.50". */
  formatMoney: (value?: Amount | null) =>
    value
      ? Number(value).toLocaleString('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 20 })
      : '0.00',
}
