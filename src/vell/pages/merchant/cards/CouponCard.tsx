import { useEffect } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconCouponExpired } from '@/kit/icons/IconCouponExpired'
import { IconCouponUsed } from '@/kit/icons/IconCouponUsed'
import { IconMaskCorner } from '@/kit/icons/IconMaskCorner'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { PowerfulText } from '@/kit/PowerfulText'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { CouponInstance, HeldId } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'

type Props = {
  data: CouponInstance
  style?: StylePart
  /** It can't be used on the lead in question. */
  invalid?: boolean
  selectable?: boolean
  checked?: boolean
  onSelect?: (coupon: CouponInstance) => void
  /** The lead in question, for the tracking. */
  leadsInfoId?: HeldId
}

const stamps = new Map([
  ['REDEEMED', <IconCouponUsed key="used" width={58} height={58} />],
  ['EXPIRED', <IconCouponExpired key="expired" width={58} height={58} />],
])

const papers = {
  usable: { ground: '#FFF3F3', dashes: '#FF6767' },
  over: { ground: '#F8F8F9', dashes: '#AEAFB7' },
}

/** The notches and the dashed line between the amount and the rest. */
const Perforation = ({ dashes }: { dashes: string }) => (
  <View style="width-12 items-center justify-between">
    <IconMaskCorner style={css('text-fill-2', { transform: [{ rotate: '180deg' }] })} />
    <View style={css('flex-1 width-0 border-left-0.5 border-dashed', { borderColor: dashes })} />
    <IconMaskCorner style={css('text-fill-2')} />
  </View>
)

/** A coupon of the merchant's: red while it may be used, grey afterwards. */
export function CouponCard({
  data,
  style,
  invalid = false,
  selectable = false,
  checked = false,
  onSelect,
  leadsInfoId,
}: Props) {
  const { id, name, redeemStatus } = data
  const stamp = stamps.get(redeemStatus ?? '')
  const isUsable = !invalid && !stamp
  const paper = papers[isUsable ? 'usable' : 'over']
  const tint = isUsable ? 'text-danger' : 'text-3'
  const rules = listOf(data.usageRules)

  useEffect(() => {
    const params = { couponId: id, status: redeemStatus, ...(leadsInfoId && { leadsInfoId }) }
    Farm.plant({ key: 'vell_app_coupon_card_sw', params })
  }, [id, redeemStatus, leadsInfoId, invalid, selectable, checked])

  const use = () => {
    const params = { couponId: id }
    Farm.plant({ key: 'vell_app_coupon_card_use_ck', method: 'click-static', params })
    void navigate('/merchant/lead/list', params)
  }
  return (
    <View
      style={css(
        'row min-height-90 mh-12 mt-12 rounded-4 overflow-hidden',
        { backgroundColor: paper.ground },
        style,
      )}
    >
      <View style="width-96 items-center justify-center pv-12 pl-4">
        <Text style={css('text-14', tint)}>
          ¥<Text style={css('text-24 text-600 text-din', tint)}>{data.discountAmount ?? '-'}</Text>
        </Text>
        <Text style={css('text-12 text-center', tint)}>{data.fullMinusRuleDesc}</Text>
      </View>
      <Perforation dashes={paper.dashes} />
      <View style="flex-1 pl-8 pr-12 pv-12 gap-4">
        <View style="row items-center gap-8">
          <View style="flex-1">
            <Text style={css('text-500', !isUsable && 'text-3')}>{name || '-'}</Text>
            <Text
              style={css('text-12', isUsable ? 'text-2' : 'text-3')}
            >{`${data.validEndTime ?? '-'}到期`}</Text>
          </View>
          {isUsable && selectable ? (
            <Touchable
              role="checkbox"
              aria-checked={checked}
              aria-label={name ?? undefined}
              hitSlop={12}
              onPress={() => onSelect?.(data)}
            >
              <ChoiceMark isChecked={checked} />
            </Touchable>
          ) : null}
          {isUsable && !selectable ? (
            <Button size="sm" style="bg-danger border-danger" onPress={use}>
              去使用
            </Button>
          ) : null}
        </View>
        {invalid && data.unavailableReason ? (
          <Text style="text-12 text-danger">{data.unavailableReason}</Text>
        ) : null}
        {rules.length ? (
          <PowerfulText
            collapsable
            textStyle={css('text-12', isUsable ? 'text-2' : 'text-3')}
            highlightedStyle={isUsable ? undefined : 'text-3'}
          >
            {rules.join('\n')}
          </PowerfulText>
        ) : null}
      </View>
      {stamp ? (
        <View pointerEvents="none" style="absolute top-0 right-0">
          {stamp}
        </View>
      ) : null}
    </View>
  )
}
