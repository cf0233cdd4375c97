import type { LabelValueRow } from '@/kit/LabelValues'
import type { Amount } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'

/** What the platform takes off a price for a while; no line when that is nothing. */
export const discountLine = (amount: Amount | null | undefined): LabelValueRow =>
  numberOf(amount) !== 0 && { label: '限时特惠', value: `-¥${amount}`, valueStyle: 'text-danger' }
