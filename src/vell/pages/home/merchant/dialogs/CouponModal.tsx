import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useEffectEvent, useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useIsFocused } from '@/kit/hooks/useFocus'
import { IconCloseCircle } from '@/kit/icons/IconCloseCircle'
import { Modal } from '@/kit/overlays/Modal'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { CouponGroup } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { store, useStore } from '@/services/store'
import { merchantStore } from '@/services/stores/merchantStore'
import type { StackProps } from '../../cards/ModalStack'
import { plant } from '../../cards/plant'
import { CouponTicket } from './CouponTicket'

const NEVER = '1901-01-01 00:00:00'

const words = {
  new: { greeting: '欢迎入驻，', purpose: '直接使用' },
  known: { greeting: '欢迎回来，', purpose: '查看付费线索时使用' },
}

/** The coupons that the merchant was given since he was last here. */
export function CouponModal({ showNext }: StackProps) {
  const { isNewSettleIn = false } = useStore().state
  const isFocused = useIsFocused()
  const [coupons, setCoupons] = useState<CouponGroup[]>()
  const [isClosed, setIsClosed] = useState(false)

  const show = useEffectEvent((reply?: (CouponGroup | null)[] | null) => {
    const found = listOf(reply)
    if (!found.length) return showNext()
    plant('home_coupon_modal_sw', 'view', { isNewSettleIn })
    setCoupons(found)
  })
  useEffect(() => {
    const lastOpenTime = store.state.loginHistory[1] ?? NEVER
    Apis.merchant.coupon.homeList({ lastOpenTime }).then(
      (reply) => show(reply),
      () => show(),
    )
  }, [])
  useEffect(() => {
    if (isNewSettleIn) void merchantStore.clearSettleInFlag()
  }, [isNewSettleIn])
  if (!coupons) return null

  const use = () => {
    setIsClosed(true)
    plant('home_coupon_modal_ck', 'click', { isNewSettleIn })
    void navigate('/merchant/lead/list')
  }
  const close = () => {
    setIsClosed(true)
    plant('home_coupon_modal_cancel_ck', 'view')
  }
  const { greeting, purpose } = words[isNewSettleIn ? 'new' : 'known']
  const count = coupons.reduce((sum, { couponCount }) => sum + numberOf(couponCount), 0)
  const tickets = coupons.map((coupon, index) => <CouponTicket key={index} coupon={coupon} />)
  return (
    <Modal visible={!isClosed && isFocused} persistent label="专属权益" onEscape={close}>
      <View style="items-center gap-16 mh-32">
        <LinearGradient
          colors={['#FFE9D6', '#FFFFFF']}
          style={css('full-width rounded-16 pa-20 items-center gap-8')}
        >
          <Text style="text-14 text-warning text-500">专属权益</Text>
          <Text role="heading" style="text-20 text-600 text-center">
            {greeting}送你<Text style="text-danger">{count}</Text>张券
          </Text>
          <Text style="text-13 text-2 text-center">
            可在<Text style="text-danger">线索大厅</Text>
            {purpose}
          </Text>
          {tickets.length > 1 ? (
            <ScrollArea style="full-width max-height-200" contentContainerStyle="gap-8">
              {tickets}
            </ScrollArea>
          ) : (
            <View style="full-width">{tickets}</View>
          )}
          <View style="row full-width mt-8">
            <Button size="xxl" onPress={use}>
              立即使用
            </Button>
          </View>
          <Text style="text-12 text-3">可在左上角“菜单-优惠券”查看</Text>
        </LinearGradient>
        <Button type="flat" aria-label="关闭" onPress={close} style="width-44 height-44">
          <IconCloseCircle width={32} height={32} style={css('text-white')} />
        </Button>
      </View>
    </Modal>
  )
}
