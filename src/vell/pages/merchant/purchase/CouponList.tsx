import { useFocus } from '@/kit/hooks/useFocus'
import { List } from '@/kit/List'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type { CouponInstance, HeldId } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { isSameId } from '@/services/isSameId'
import { CouponCard } from '../cards/CouponCard'

type Query = {
  leadsInfoId: HeldId
  /** Lists the coupons that can be used on the lead, else the others. */
  isAvailable: boolean
}

type Props = Query & {
  selectedCoupon?: CouponInstance | null
  onSelect: (coupon: CouponInstance) => void
}

async function load({ query, setData }: PageRequest<CouponInstance, Query>) {
  setData(await Apis.merchant.coupon.list(query))
}

/** The merchant's coupons as far as one lead is concerned. */
export function CouponList({ leadsInfoId, isAvailable, selectedCoupon, onSelect }: Props) {
  useFocus(() => {
    const key = `vell_app_coupon_${isAvailable ? 'available' : 'invalid'}_list_sw`
    Farm.plant({ key, method: 'view', params: { leadsInfoId } })
  })
  return (
    <List
      style="flex-1"
      query={{ leadsInfoId, isAvailable }}
      onRequest={load}
      keyExtractor={({ id }, index) => String(id ?? index)}
      renderItem={({ item }) => (
        <CouponCard
          data={item}
          selectable
          checked={isSameId(item.id, selectedCoupon?.id)}
          onSelect={onSelect}
          invalid={!isAvailable}
          leadsInfoId={leadsInfoId}
        />
      )}
    />
  )
}
