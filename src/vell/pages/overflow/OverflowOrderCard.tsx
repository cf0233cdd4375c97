import { MachinePicture } from '@/components/business/machine/MachinePicture'
import { OrderTags } from '@/components/business/order/OrderTags'
import { PhoneSaleRibbon } from '@/components/business/order/PhoneSaleRibbon'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { NameLine } from '@/kit/NameLine'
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
        <NameLine style="flex-1 text-16 text-500">{data.projectName || '-'}</NameLine>
        <Text style="text-14 text-primary">{data.statusDesc}</Text>
      </View>
      <Text style="text-14 text-2">{`预计进场时间：${data.entryDate || '-'}`}</Text>
      <Text numberOfLines={1} style="text-14 text-2">{`承租方：${data.tenantry || '-'}`}</Text>
      <OrderTags order={data} />
      <Separator />
      {listOf(data.devicesRequirements).map((line, index) => (
        <View key={index} style="row items-center gap-8">
          <MachinePicture address={line.coverImageUrl} />
          <View style="flex-1">
            <Text numberOfLines={1} style="text-14">
              {line.deviceName}
            </Text>
            <Text numberOfLines={1} style="text-12 text-2">
              {line.rentalEquipmentDisplayInfo}
            </Text>
          </View>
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
