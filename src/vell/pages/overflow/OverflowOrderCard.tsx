import { OrderTags } from '@/components/business/order/OrderTags'
import { PhoneSaleRibbon } from '@/components/business/order/PhoneSaleRibbon'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Image } from '@/kit/Image'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { OverflowOrderRow } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { isUnsigned } from './signing'

type Props = { data: OverflowOrderRow; onPress: () => void }

/** An order that the platform hands over, in the merchant's list. */
export function OverflowOrderCard({ data, onPress }: Props) {
  return (
    <Card style="gap-8" onPress={onPress}>
      <PhoneSaleRibbon order={data} />
      <View style="row items-center gap-12">
        <Text numberOfLines={1} style="flex-1 text-16 text-500">
          {data.projectName || '-'}
        </Text>
        <Text style="text-14 text-primary">{data.statusDesc}</Text>
      </View>
      <Text style="text-14 text-2">{`预计进场时间：${data.entryDate || '-'}`}</Text>
      <Text numberOfLines={1} style="text-14 text-2">{`承租方：${data.tenantry || '-'}`}</Text>
      <OrderTags order={data} />
      <Separator />
      {listOf(data.devicesRequirements).map((line, place) => (
        <View key={place} style="row items-center gap-8">
          <Image source={line.coverImageUrl} width={40} height={40} style="rounded-4" />
          <Text numberOfLines={1} style={css('text-14', { flexShrink: 1 })}>
            {line.deviceName}
          </Text>
          <Text numberOfLines={1} style="flex-1 text-12 text-2 text-right">
            {line.rentalEquipmentDisplayInfo}
          </Text>
        </View>
      ))}
      {isUnsigned(data.status) ? (
        <>
          <Separator />
          <Button type="secondary" size="md" style="self-end" onPress={onPress}>
            去签约
          </Button>
        </>
      ) : null}
    </Card>
  )
}
