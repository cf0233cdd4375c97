import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { Card } from '@/kit/Card'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { LeaseOrder } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { OrderDeviceCard } from './OrderDeviceCard'

const SHOWN = 2

/** The first models on an order, and the way to all of them. */
export function DetailCardDevice({ detailData }: { detailData?: LeaseOrder | null }) {
  const order = detailData ?? {}
  const lines = listOf(order.devices)
  const total = lines.reduce((sum, { num }) => sum + numberOf(num), 0)
  return (
    <Card style="gap-12">
      <Title>租赁设备</Title>
      <View style="gap-4">
        <Text style="text-14 text-2">{`预计进场时间: ${lines[0]?.entryDate ?? ''}`}</Text>
        <Text style="text-14 text-2">{`物流方式: ${order.construction?.logisticsMethodsDesc ?? ''}`}</Text>
      </View>
      <Separator />
      {lines.slice(0, SHOWN).map((line, index) => (
        <OrderDeviceCard
          key={line.id ?? index}
          cardType={false}
          detail={order}
          data={line}
          showSeparator={index === 0 && lines.length > 1}
        />
      ))}
      {lines.length > SHOWN ? (
        <Button
          type="flat"
          hitSlop={12}
          onPress={() => navigate('/league-order/detail/device-page', { detailData: order })}
        >
          <Text style="text-14 text-primary">{`查看全部设备 (共${total}台)`}</Text>
          <Chevron style="text-primary ml-4" />
        </Button>
      ) : null}
    </Card>
  )
}
