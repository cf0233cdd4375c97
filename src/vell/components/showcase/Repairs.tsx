/*
 * Loads one page of repair orders and shows the first in detail, followed by all of them as cards.
 * The progress of that first order is in a bottom modal opened through a ref. With no order to
 * show, the page is replaced by a hint to log in with a suitable account.
 */
import { useRef } from 'react'
import {
  CardBaseInfoHandling,
  CardContractInfo,
  CardFaultDetail,
  ModalContentProgress,
  RepairCard,
  StatusHeader,
} from '@/components/business/repair/repairComponents'
import { Button } from '@/kit/Button'
import { Empty } from '@/kit/Empty'
import { useRequest } from '@/kit/hooks/useRequest'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'

/**
 * Stands outside the component so that it is the same function at each render.
 */
const load = () => Apis.excavator.repair.page({ page: 1, size: 6 })

/** The newest repairs of an excavator merchant: the first one in full, all of them as a list. */
export function Repairs() {
  const { data } = useRequest(load)
  const progress = useRef<ModalHandle>(null)
  const orders = listOf(data?.records)
  // The first order is also part of the list below, so it appears twice. An empty list leaves this
  // undefined.
  const [order] = orders
  // Covers an empty result and also the time before data arrives, so the hint can show briefly
  // while loading. Hooks must stay above this return, since React needs the same hooks at each
  // render.
  if (!order) return <Empty>用挖机商户账号登录后可见</Empty>
  return (
    <ScrollArea>
      <StatusHeader detailData={order} />
      <CardBaseInfoHandling detailData={order} />
      <CardFaultDetail detailData={order} />
      <CardContractInfo detailData={order} />
      <Button type="secondary" style="mh-12 mt-12" onPress={() => progress.current?.show()}>
        工单进度
      </Button>
      {orders.map((row, index) => (
        <RepairCard key={row.id} data={row} index={index} />
      ))}
      <ModalBottom ref={progress} title="工单进度">
        <ModalContentProgress id={order.id} elapsedTime={order.elapsedTime} />
      </ModalBottom>
    </ScrollArea>
  )
}
