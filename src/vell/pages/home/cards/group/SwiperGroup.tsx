import { css } from '@/kit/css'
import { View } from '@/kit/View'
import type { TangramCard } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { cardView, hasCard, keyed, sentStyle, type CardProps, type CardTable } from '../cardView'
import { Carousel } from '../parts/Carousel'

const HEIGHT = 32

/** A banner takes its turn only when its advertisement came with it: there is no time to load one. */
const isReady = ({ type, data }: TangramCard) =>
  type !== 'bannerV2' || (isRecord(data) && Boolean(data.adsLoadResult))

/** Cards that take turns in one place. */
export function SwiperGroup({
  table,
  tab,
  style,
  layout,
  height,
  data,
}: CardProps<TangramCard[]> & { table: CardTable }) {
  const cards = listOf(data).filter((card) => hasCard(table, card) && isReady(card))
  if (!cards.length) return null
  const pages = keyed(cards).map(({ key, card }) => (
    <View key={key} style="flex-1 justify-center">
      {cardView(table, key, card, { tab, style: css('ma-0', sentStyle(card.style)) })}
    </View>
  ))
  return (
    <Carousel
      // The carousel starts over when the number of pages changes.
      key={pages.length}
      pages={pages}
      height={numberOf(height) || HEIGHT}
      vertical={layout !== 'horizontal'}
      style={css('mh-12 mt-12 rounded-8', style)}
    />
  )
}
