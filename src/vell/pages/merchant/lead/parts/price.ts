import type { MarketLead } from '@/services/apis/types'

export type LeadPrices = Pick<
  MarketLead,
  'standardPrice' | 'discountedPrice' | 'couponPrice' | 'cardInstancePrice'
>

const isPrice = (price: unknown): price is number => typeof price === 'number'

/** What a lead costs in the end, why that is less, and the prices that it had before. */
export function shownPrice({ standardPrice, discountedPrice, couponPrice, cardInstancePrice }: LeadPrices) {
  const standard = standardPrice ?? 0
  const discounted = discountedPrice ?? standard
  const own = [cardInstancePrice, couponPrice].filter(isPrice)
  const best = own.length ? Math.min(...own) : discounted
  const isBetter = best !== discounted
  const isReduced = discounted < standard
  const isByCard = isPrice(cardInstancePrice) && cardInstancePrice === Math.min(...own)

  const label = isByCard
    ? '卡折扣后'
    : isBetter
      ? '券后'
      : discounted === 0
        ? '限时免费'
        : isReduced
          ? '特惠价'
          : undefined
  const older = [
    isBetter && { amount: discounted, isStruck: discounted === standard },
    (isBetter || isReduced) && discounted !== standard && { amount: standard, isStruck: true },
  ].filter((price) => price !== false)
  return { label, amount: best, older }
}
