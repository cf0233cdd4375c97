import { useRef } from 'react'
import { useFocus } from '@/kit/hooks/useFocus'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type { OverflowOrderRow } from '@/services/apis/types'
import { push } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { numberOf } from '@/services/numberOf'
import { useStore } from '@/services/store'
import { OverflowOrderCard } from './OverflowOrderCard'

async function loadPage({ page, query, setData, setHasMore }: PageRequest<OverflowOrderRow>) {
  const reply = await Apis.merchant.order.list({ ...query, page, size: 10 })
  setData(reply?.records)
  setHasMore(reply?.last === false)
  if (page === 1)
    eventEmitter.emit('overflow-refresh:order-list:count', { count: numberOf(reply?.totalElements) })
}

/** The overflow orders in some states. */
export function OverflowSignOrderList({ statusList }: { statusList: readonly string[] }) {
  const { storeId } = useStore().state.userExtra ?? {}
  const list = useRef<ListHandle>(null)
  const wasSeen = useRef(false)
  useFocus(() => {
    // The first time the list loads by itself.
    if (wasSeen.current) list.current?.reload()
    wasSeen.current = true
  })

  return (
    <List
      ref={list}
      query={{ storeId, statusList }}
      onRequest={loadPage}
      keyExtractor={({ id }, index) => String(id ?? index)}
      renderItem={({ item }) => (
        <OverflowOrderCard data={item} onPress={() => push('/overflow/order/detail', { id: item.id })} />
      )}
    />
  )
}
