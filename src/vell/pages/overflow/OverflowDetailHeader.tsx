import { LinearGradient } from 'expo-linear-gradient'
import { PlaceLine } from '@/components/business/map/PlaceLine'
import { OrderParty } from '@/components/business/order/OrderParty'
import { stageOf, stageTexts } from '@/components/business/order/orderStage'
import { OrderStatus } from '@/components/business/order/OrderStatus'
import { ProjectTitle } from '@/components/business/order/ProjectTitle'
import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { css, styleVariables } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { LeaseOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { isUnsigned } from './signing'

const band = [styleVariables.colorBrand4, styleVariables.colorFill2] as const

/** How far the order is, and for whom and where it is. */
export function OverflowDetailHeader({ detailData: order }: { detailData: LeaseOrder }) {
  const { status, statusDesc, stageSigningFlag, stageSigning, basic, subject, construction } = order
  const stage = stageOf(order)
  const tags = listOf(order.orderTagDescList)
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
          {tags.length ? (
            <View style="row wrap gap-4">
              {tags.map((tag, place) => (
                <Badge key={place} size="sm" color="red" type="hollow">
                  {tag}
                </Badge>
              ))}
            </View>
          ) : null}
        </Card>
      ) : null}
    </>
  )
}
