import { useRef } from 'react'
import { useFocus } from '@/kit/hooks/useFocus'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import { push } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { useStore } from '@/services/store'
import { OverflowOrderCard } from './OverflowOrderCard'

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
      onRequest={pagesOf(Apis.merchant.order.list)}
      onCount={(count, page) => {
        if (page === 1) eventEmitter.emit('overflow-refresh:order-list:count', { count })
      }}
      keyExtractor={({ id }, index) => String(id ?? index)}
      renderItem={({ item }) => (
        <OverflowOrderCard data={item} onPress={() => push('/overflow/order/detail', { id: item.id })} />
      )}
    />
  )
}
