import { LinearGradient } from 'expo-linear-gradient'
import { PlaceLine } from '@/components/business/map/PlaceLine'
import { OrderParty } from '@/components/business/order/OrderParty'
import { stageOf, stageTexts } from '@/components/business/order/orderStage'
import { OrderStatus } from '@/components/business/order/OrderStatus'
import { OrderTags } from '@/components/business/order/OrderTags'
import { ProjectTitle } from '@/components/business/order/ProjectTitle'
import { Card } from '@/kit/Card'
import { css, styleVariables } from '@/kit/css'
import { Text } from '@/kit/Text'
import type { LeaseOrder } from '@/services/apis/types'
import { isUnsigned } from './signing'

const band = [styleVariables.colorBrand4, styleVariables.colorFill2] as const

/** How far the order is, and for whom and where it is. */
export function OverflowDetailHeader({ detailData: order }: { detailData: LeaseOrder }) {
  const { status, statusDesc, stageSigningFlag, stageSigning, basic, subject, construction } = order
  const stage = stageOf(order)
  return (
    <>
      <LinearGradient colors={band} style={css('absolute top-0 left-0 right-0 height-232')} />
      <OrderStatus status={status} statusDesc={statusDesc}>
        {isUnsigned(status) ? <Text style="text-14 text-2">{order.overFlowOrderStatusDesc}</Text> : null}
        {stageSigningFlag ? (
          <Text style="text-14 text-2">
            {stageSigning?.stageSigningStatusDesc || stageTexts[stage ?? -1]}
          </Text>
        ) : null}
      </OrderStatus>
      {!stageSigningFlag || (stage ?? 0) >= 2 ? (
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
