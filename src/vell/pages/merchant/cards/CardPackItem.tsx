import { useEffect } from 'react'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { CardPackage } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { money } from '@/services/money'
import { listOf } from '@/services/listOf'
import { scopeTexts } from './cardState'
import { packPrice } from './packPrice'

type Props = {
  data: CardPackage
  style?: StylePart
  /** With a button that buys, as a press on the card does. */
  buyable?: boolean
  onBuy?: (pack: CardPackage) => void
  selectable?: boolean
  checked?: boolean
  showPrice?: boolean
  onPress?: () => void
}

/** A pack of lead cards on sale. */
export function CardPackItem({
  data,
  style,
  buyable,
  onBuy,
  selectable,
  checked = false,
  showPrice = true,
  onPress,
}: Props) {
  const [card] = listOf(data.cardInfos)
  const { originPrice, discountPrice } = data
  const isReduced = discountPrice != null && money.compare(discountPrice, originPrice) !== 0
  const scope = scopeTexts(card).join('')
  const desc = [card?.discountDesc, scope && `${scope}可用`].filter(Boolean).join(',')

  useEffect(() => {
    Farm.plant({ key: 'vell_app_cardpack_sw', method: 'view', params: data })
  }, [data])

  const buy = (point: 'buy' | 'card') => () => {
    Farm.plant({ key: `vell_app_cardpack_${point}_ck`, method: 'click', params: { cardpackId: data.id } })
    onBuy?.(data)
  }
  const choice = selectable && ({ role: 'checkbox', 'aria-checked': checked } as const)
  return (
    <Card {...choice} onPress={onPress ?? (buyable ? buy('card') : undefined)} style={css('gap-8', style)}>
      <View style="row items-start gap-12">
        <Text numberOfLines={1} style="flex-1 text-16 text-600">
          {card?.cardName || '-'}
        </Text>
        {showPrice ? (
          <View style={selectable ? 'row-reverse items-baseline gap-4' : 'items-end'}>
            <Text style="text-12 text-primary">
              ¥<Text style="text-20 text-500 text-din text-primary">{packPrice(data)}</Text>
            </Text>
            {isReduced ? <Text style="text-12 text-3 line-through">¥{originPrice}</Text> : null}
          </View>
        ) : null}
      </View>
      <View style="row items-center gap-8">
        <View style="flex-1 gap-8 items-start">
          <Text style="text-12 text-2">{desc}</Text>
          {card?.pricePerDay ? (
            <Badge size="xs" color="orange">
              {`低至${card.pricePerDay}元/日`}
            </Badge>
          ) : null}
        </View>
        {selectable ? <ChoiceMark isChecked={checked} /> : null}
        {buyable ? <Chevron /> : null}
      </View>
      {buyable ? (
        <Button size="md" type="secondary" style="self-end" onPress={buy('buy')}>
          立即购买
        </Button>
      ) : null}
    </Card>
  )
}
