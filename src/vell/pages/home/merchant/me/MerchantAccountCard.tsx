import { LinearGradient } from 'expo-linear-gradient'
import { useEffect } from 'react'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { useFocus } from '@/kit/hooks/useFocus'
import { IconTakeOrder } from '@/kit/icons/IconTakeOrder'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { Amount } from '@/services/apis/types'
import { push } from '@/services/context'
import { Farm } from '@/services/farm'
import { numberOf } from '@/services/numberOf'
import { useStore } from '@/services/store'
import { plant } from '../../cards/plant'
import { takeOrderOffer } from './takeOrderOffer'

/** At this balance the next lead may be too dear. */
const LOW = 50

const Offer = () => (
  <LinearGradient
    colors={['#E5322D', '#D9480F']}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    style={css('absolute top-0 right-8 ph-4 rounded-7 rounded-bottom-left-0')}
  >
    <Text style="text-10 line-height-14 text-white">特惠</Text>
  </LinearGradient>
)

type FigureProps = {
  value: Amount
  unit: string
  label: string
  isLow?: boolean
  isOffered?: boolean
  onPress: () => void
}

const AccountFigure = ({ value, unit, label, isLow, isOffered, onPress }: FigureProps) => (
  <Touchable throttleTime={300} style="flex-auto items-center gap-4 pv-8" onPress={onPress}>
    <Text style={css('text-20 text-600 text-din', isLow && 'text-warning')}>
      {value}
      <Text style="text-12 text-400">{unit}</Text>
    </Text>
    <Text style="text-12 text-2">{label}</Text>
    {isOffered ? <Offer /> : null}
  </Touchable>
)

/** What the merchant has to spend on the platform. */
export function MerchantAccountCard() {
  const { merchant = {} } = useStore().state
  const balance = numberOf(merchant.fundAccountVO?.totalBalance)
  const cardCount = numberOf(merchant.cardInstanceCount)
  const isShown = merchant.isInCommercializationRange === true || balance > 0
  const takeOrder = merchant.takeOrderStatusVO
  const offer = takeOrderOffer(takeOrder)

  useFocus(() => {
    if (isShown) plant('me_tab_merchant_account_sw', 'view')
  })
  useEffect(() => {
    if (isShown) plant('me_tab_merchant_account_take_order_sw', 'view')
  }, [isShown])
  if (!isShown) return null

  const track = (what: string) => plant(`me_tab_merchant_account_${what}_ck`, 'click-static')
  const openAccount = () => {
    track('balance')
    void push('/single-webview', { uri: '/v2/pages/merchant/account' })
  }
  const openCoupons = () => {
    track('coupon')
    void push('/merchant/coupon/list', { tab: 'coupon' })
  }
  const openCards = () => {
    track('cardpackage')
    void push('/merchant/coupon/list', { tab: 'cardpack' })
  }
  return (
    <Card>
      <Text role="heading" style="text-16 text-500">
        我的账户
      </Text>
      <View style="row">
        <AccountFigure
          value={balance}
          unit="元"
          label="账户余额"
          isLow={balance <= LOW}
          onPress={openAccount}
        />
        <AccountFigure
          value={numberOf(merchant.couponCount)}
          unit="张"
          label="优惠券"
          onPress={openCoupons}
        />
        <AccountFigure
          value={cardCount}
          unit="张"
          label="卡包"
          isOffered={!cardCount && numberOf(merchant.canPurchaseCardPackageCount) > 0}
          onPress={openCards}
        />
      </View>
      {offer ? (
        <>
          <Separator style="mv-8" />
          <View style="row items-center gap-8">
            <IconTakeOrder width={20} height={20} style={css('text-primary')} />
            <Text numberOfLines={1} style="flex-1 text-13 text-2">
              {`raz | ${offer.tip}`}
            </Text>
            <Button
              size="sm"
              type="secondary"
              onPress={() => {
                Farm.plant({ key: offer.point, method: 'click-static', params: takeOrder })
                void push('/single-webview', { uri: offer.uri })
              }}
            >
              {offer.button}
            </Button>
          </View>
        </>
      ) : null}
    </Card>
  )
}
