import { useState } from 'react'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { CouponInstance, HeldId } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { isSameId } from '@/services/isSameId'
import { ChoicePage } from './ChoicePage'
import { CouponList } from './CouponList'

type Props = {
  leadsInfoId: HeldId
  value?: CouponInstance | null
  onSelect: (coupon?: CouponInstance | null) => void
  switchCoupon: () => void
}

/** Chooses one of the merchant's coupons for a lead, or none. */
export function CounponPage({ leadsInfoId, value, onSelect, switchCoupon }: Props) {
  const [chosen, setChosen] = useState(value)
  const { data } = useRequest(Apis.merchant.coupon.count, { query: { leadsInfoId }, isQuiet: true })

  const toggle = (coupon: CouponInstance) => {
    const isChosen = isSameId(coupon.id, chosen?.id)
    Farm.plant({
      key: `vell_app_lead_detail_payment_coupon_${isChosen ? 'cancel' : 'select'}`,
      method: 'click-static',
      params: { leadsInfoId, couponId: coupon.id },
    })
    setChosen(isChosen ? undefined : coupon)
  }
  const confirm = () => {
    onSelect(chosen)
    switchCoupon()
  }
  return (
    <ChoicePage
      tabs={{
        available: ['可用优惠券', data?.availableCouponCount],
        unavailable: ['不可用优惠券', data?.unavailableCouponCount],
      }}
      renderTab={(tab) => (
        <CouponList
          leadsInfoId={leadsInfoId}
          isAvailable={tab === 'available'}
          selectedCoupon={chosen}
          onSelect={toggle}
        />
      )}
      onConfirm={confirm}
      onBack={switchCoupon}
    />
  )
}
