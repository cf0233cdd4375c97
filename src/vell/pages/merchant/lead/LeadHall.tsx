import { useRef, useState } from 'react'
import { SCENE } from '@/components/business/shop/scenes'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus, useIsFocused } from '@/kit/hooks/useFocus'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { Text } from '@/kit/Text'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { Amount, HeldId, MarketLead } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { numberOf } from '@/services/numberOf'
import { LeadCard } from './LeadCard'
import { SortButton } from './parts/SortButton'

const orders = [
  { label: '综合排序', value: 3 },
  { label: '发布时间由近到远', value: 1 },
  { label: '距离由近到远', value: 2 },
]

type Query = { orderField: number; methodVersion: number; couponId?: HeldId }

/** The tracking has names of its own for the leads of a coupon. */
const plant = (what: '' | 'card_', couponId: HeldId, params?: object) =>
  Farm.plant({
    key: `vell_app_lead_list_${what}${couponId ? 'coupon_filter_' : ''}sw`,
    method: 'view',
    params: couponId ? { couponId, ...params } : params,
  })

/** The leads on offer, or those on which a coupon can be used. */
export function LeadHall({ couponId }: { couponId?: HeldId }) {
  const list = useRef<ListHandle>(null)
  const [orderField, setOrderField] = useState(3)
  const [total, setTotal] = useState<Amount | null>()
  const isFocused = useIsFocused()

  useFocus(() => plant('', couponId))
  // A list in sight stays as it is under the user's thumb.
  useEvent('update:lead-record', () => {
    if (!isFocused) list.current?.reload()
  })

  // Somebody else has taken a lead that is in sight.
  useEvent('refresh:lead-hall', () => {
    if (isFocused) list.current?.reload()
  })

  const load = async ({ page, query, setData, setHasMore }: PageRequest<MarketLead, Query>) => {
    const reply = await Apis.merchant.lead.list({ page, size: 10, ...query })
    const totalElements = reply?.totalElements
    setData(reply?.records)
    setHasMore(reply?.last === false)
    setTotal(totalElements)
    if (page === 1 && numberOf(totalElements) > 0) plant('card_', query.couponId, { totalElements })
  }
  const sort = (value: number) => {
    Farm.plant({ key: 'vell_app_lead_center_sort_ck', method: 'click', params: { selectType: value } })
    setOrderField(value)
  }

  return (
    <>
      <View style="row items-center justify-between ph-12 min-height-40">
        <Text style="text-12 text-2">
          {numberOf(total) ? (
            <>
              共 <Text style="text-primary">{total}</Text> 条线索
            </>
          ) : null}
        </Text>
        <SortButton value={orderField} options={orders} onChange={({ value }) => sort(value)} />
      </View>
      <List
        ref={list}
        style="flex-1"
        query={{ orderField, methodVersion: 2, ...(couponId && { couponId }) }}
        onRequest={load}
        staysFresh
        keyExtractor={({ leadId }, index) => String(leadId ?? index)}
        renderItem={({ item }) => (
          <LeadCard data={item} scene={couponId ? SCENE.LEAD_COUPON_FILTER_LIST : SCENE.LEAD_LIST} />
        )}
      />
    </>
  )
}
