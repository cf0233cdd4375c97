import { PlaceLine } from '@/components/business/map/PlaceLine'
import { OrderParty } from '@/components/business/order/OrderParty'
import { stageOf, stageTextOf } from '@/components/business/order/orderStage'
import { OrderStatus } from '@/components/business/order/OrderStatus'
import { OrderTags } from '@/components/business/order/OrderTags'
import { ProjectTitle } from '@/components/business/order/ProjectTitle'
import { Card } from '@/kit/Card'
import type { LeaseOrder } from '@/services/apis/types'
import { isUnsigned } from './signing'

/** How far the order is, and for whom and where it is. */
export function OverflowDetailHeader({ detailData: order }: { detailData: LeaseOrder }) {
  const { status, statusDesc, stageSigningFlag, basic, subject, construction } = order
  const stageText = stageTextOf(order)
  return (
    <>
      <OrderStatus
        status={status}
        statusDesc={statusDesc}
        aside={[isUnsigned(status) && order.overFlowOrderStatusDesc, stageText].filter(Boolean).join(' ')}
      />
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
