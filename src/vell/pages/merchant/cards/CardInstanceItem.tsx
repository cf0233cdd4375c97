import { PixelRatio } from 'react-native'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconWarningCircle } from '@/kit/icons/IconWarningCircle'
import { LabelValue } from '@/kit/LabelValue'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { CardInstance } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { Farm } from '@/services/farm'
import { LeadStatus } from '../lead/parts/LeadStatus'
import { cardState, scopeTexts } from './cardState'

type Props = {
  data?: CardInstance | null
  style?: StylePart
  /** Leaves out the cities and machines for which the card is good. */
  simple?: boolean
  withStatus?: boolean
  /** A press chooses it instead of opening it. */
  selectable?: boolean
  disabled?: boolean
  checked?: boolean
  onSelect?: (card: CardInstance) => void
}

/** The stamp grows with the text on it, which the kit enlarges by no more than this. */
const stampSize = Math.round(60 * Math.min(PixelRatio.getFontScale(), 1.3))

/** A lead card that the merchant holds. */
export function CardInstanceItem({
  data,
  style,
  simple,
  withStatus,
  selectable,
  disabled,
  checked = false,
  onSelect,
}: Props) {
  const card = data ?? {}
  const { color, timeLabel, time, days, count } = cardState(card)
  const scope = scopeTexts(card.cardInfo)

  const press = () => {
    if (selectable) return onSelect?.(card)
    Farm.plant({ key: 'vell_app_card_instance_item_ck', method: 'click', params: { id: card.id } })
    void navigate('/merchant/cardpack/instance-detail', { id: card.id })
  }
  const choice = selectable && ({ role: 'checkbox', 'aria-checked': checked } as const)
  return (
    <Card {...choice} onPress={disabled || !data ? undefined : press} style={style}>
      {withStatus && card.instanceStatusDesc ? (
        <LeadStatus size={stampSize} desc={card.instanceStatusDesc} color={color} style="top--12 right--8" />
      ) : null}
      <View style="row items-center gap-12">
        <View style="flex-1 gap-4">
          <View style={css('row items-center gap-8', withStatus && 'pr-48')}>
            <Text style="flex-1 text-16 text-600">{card.cardName || '-'}</Text>
            {days ? (
              <Text
                style="text-12 text-2 line-height-24"
                highlightedTexts={[count]}
                highlightedStyle="text-20 text-din text-1 line-height-24"
              >
                {days}
              </Text>
            ) : null}
          </View>
          {timeLabel ? <Text style="text-12 text-2">{`${timeLabel}: ${time || '-'}`}</Text> : null}
          {card.invalidReasons ? (
            <View style="row items-center gap-4">
              <IconWarningCircle width={16} height={16} style={css('text-danger')} />
              <Text style="text-12 text-danger">{card.invalidReasons}</Text>
            </View>
          ) : null}
          {!simple && scope.length ? (
            <LabelValue
              label="适用范围"
              labelStyle="text-12"
              valueStyle="text-12"
              value={`${scope.join(',')}线索可用`}
            />
          ) : null}
        </View>
        {selectable ? <ChoiceMark isChecked={checked} /> : null}
      </View>
    </Card>
  )
}
