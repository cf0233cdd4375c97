import type { CardPackage } from '@/services/apis/types'

/** What a pack is sold for. */
export const packPrice = ({ discountPrice, originPrice }: CardPackage) => discountPrice ?? originPrice ?? '-'
