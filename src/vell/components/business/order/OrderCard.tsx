import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { NameLine } from '@/kit/NameLine'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { OrderListItem } from '@/services/apis/types'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'
import { OrderTags } from './OrderTags'
import { PhoneSaleRibbon } from './PhoneSaleRibbon'

type Props = {
  data: OrderListItem
  /** Comes with the rows of a list. */
  index?: number
  /** Any value, even `false`, takes the actions off the detail. */
  readOnly?: boolean
}

const Party = ({ side, name }: { side: string; name?: string | null }) => (
  <View style="row items-start gap-8">
    <Badge size="sm" style="mt-2">
      {side}
    </Badge>
    <Text style="flex-1 text-14">{name}</Text>
  </View>
)

/** A signed lease order in a list. */
export function OrderCard({ data, readOnly }: Props) {
  const { id, projectName, statusDesc, entryDate, expDate, tenantry, lessor, deviceLabel } = data
  const machines = listOf(data.devicesRequirements)
  return (
    <Card style="gap-8" onPress={() => push('/order/sign-order-detail', { id, readOnly })}>
      <PhoneSaleRibbon order={data} />
      <View style="row items-center gap-8">
        <NameLine style="flex-1 text-16 text-500">{projectName}</NameLine>
        <Text style="flex-none text-14 text-primary">{statusDesc}</Text>
      </View>
      <View style="gap-4">
        <Text style="text-12 text-2">{`预计进场时间：${entryDate ?? ''}`}</Text>
        <Text numberOfLines={1} style="text-12 text-2">{`租赁到期日：${expDate || '-'}`}</Text>
      </View>
      <OrderTags order={data} />
      <Separator />
      <Party side="承租" name={tenantry} />
      <Party side="出租" name={lessor} />
      <Separator />
      <View style="row wrap items-center gap-4">
        <Text style="text-12 text-2">{`${deviceLabel ?? ''}${machines.length ? '：' : ''}`}</Text>
        {machines.map(({ customerSellItemName, num }, index) => (
          <Badge key={index} size="sm" color="orange">
            {`${customerSellItemName ?? ''} ×${num ?? ''}`}
          </Badge>
        ))}
      </View>
    </Card>
  )
}
