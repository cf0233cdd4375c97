import { useState } from 'react'
import { Empty } from '@/kit/Empty'
import { useFocus } from '@/kit/hooks/useFocus'
import { List } from '@/kit/List'
import { Text } from '@/kit/Text'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type { CouponInstance } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { numberOf } from '@/services/numberOf'
import { CouponCard } from '../cards/CouponCard'

const texts = {
  PENDING: { empty: '没有可用优惠券', note: undefined },
  REDEEMED: { empty: '最近30天没有使用优惠券', note: '仅展示最近30天使用的优惠券' },
  EXPIRED: { empty: '最近30天没有过期的优惠券', note: '仅展示最近30天过期的优惠券' },
}

type Query = { redeemStatus: keyof typeof texts }

/** The merchant's coupons in one state. */
export function CouponPage({ status }: { status: keyof typeof texts }) {
  const [isEmpty, setIsEmpty] = useState(true)
  const { empty, note } = texts[status]
  useFocus(() => Farm.plant({ key: 'vell_app_coupon_page_sw', method: 'view', params: { status } }))

  const load = async ({ page, query, setData, setHasMore }: PageRequest<CouponInstance, Query>) => {
    const reply = await Apis.merchant.coupon.page({ page, size: 10, ...query })
    const count = numberOf(reply?.totalElements)
    setData(reply?.records)
    setHasMore(reply?.last === false)
    setIsEmpty(!count)
    if (page === 1 && count) Farm.plant({ key: 'vell_app_coupon_list_card_sw', method: 'view' })
  }
  return (
    <List
      style="flex-1"
      query={{ redeemStatus: status }}
      onRequest={load}
      // A purchase may have used a coupon.
      reloadOn={['update:lead-record']}
      keyExtractor={({ id }, index) => String(id ?? index)}
      renderItem={({ item }) => <CouponCard data={item} />}
      ListEmptyComponent={<Empty>{empty}</Empty>}
      ListFooterComponent={
        note && !isEmpty ? <Text style="text-12 text-2 text-center pv-16">{note}</Text> : undefined
      }
    />
  )
}
