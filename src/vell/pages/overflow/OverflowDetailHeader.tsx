import { PlaceLine } from '@/components/business/map/PlaceLine'
import { OrderParty } from '@/components/business/order/OrderParty'
import { stageOf, stageTextOf } from '@/components/business/order/orderStage'
import { OrderStatus } from '@/components/business/order/OrderStatus'
import { OrderTags } from '@/components/business/order/OrderTags'
import { ProjectTitle } from '@/components/business/order/ProjectTitle'
import { StatusBand } from '@/components/business/order/StatusBand'
import { Card } from '@/kit/Card'
import { Text } from '@/kit/Text'
import type { LeaseOrder } from '@/services/apis/types'
import { isUnsigned } from './signing'

/** How far the order is, and for whom and where it is. */
export function OverflowDetailHeader({ detailData: order }: { detailData: LeaseOrder }) {
  const { status, statusDesc, stageSigningFlag, basic, subject, construction } = order
  const stageText = stageTextOf(order)
  return (
    <>
      <StatusBand />
      <OrderStatus status={status} statusDesc={statusDesc}>
        {isUnsigned(status) ? <Text style="text-14 text-2">{order.overFlowOrderStatusDesc}</Text> : null}
        {stageText ? <Text style="text-14 text-2">{stageText}</Text> : null}
      </OrderStatus>
      {!stageSigningFlag || (stageOf(order) ?? 0) >= 2 ? (
        <Card style="gap-8">
          <ProjectTitle name={construction?.projectName} />
          <OrderParty side="承租" name={basic?.partyBName || subject?.lessee?.name || '-'} />
          <PlaceLine place={construction?.projectAddr} />
          <OrderTags order={order} />
        </Card>
      ) : null}
    </>
  )
}
