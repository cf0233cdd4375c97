import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { NameLine } from '@/kit/NameLine'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { ExcavatorOrderRow } from '@/services/apis/types'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'

type Props = { data: ExcavatorOrderRow; readOnly?: boolean }

/** An excavator merchant's lease order, with what its machines are doing. */
export function OrderCardExcavator({ data, readOnly }: Props) {
  const { id, projectName, statusDesc, tenantry, lessor } = data
  const situations = listOf(data.deviceSituations)
  const open = () => push('/order/sign-order-detail', { id, readOnly })
  return (
    <Card style="gap-8" onPress={open}>
      <View style="row items-center gap-8">
        <NameLine style="flex-1 text-16 text-500">{projectName || '-'}</NameLine>
        <Text style="flex-none text-14 text-primary">{statusDesc}</Text>
      </View>
      <Text numberOfLines={1} style="text-14 text-2">{`承租方：${tenantry ?? ''}`}</Text>
      <Text numberOfLines={1} style="text-14 text-2">{`出租方：${lessor ?? ''}`}</Text>
      {situations.length ? <Separator /> : null}
      {situations.map(({ situationDesc, devices }, situationIndex) => (
        <View key={situationIndex} style="row items-center gap-8">
          <Text style="flex-none text-12 text-2">{situationDesc}</Text>
          <ScrollArea horizontal style="flex-1">
            {/* While the card is pressed, Android lets nothing in it be scrolled: so the strip takes its own presses. */}
            <Touchable
              role="none"
              accessible={false}
              tabIndex={-1}
              throttleTime={300}
              style="row gap-4"
              onPress={open}
            >
              {listOf(devices).map(({ skuName, num }, index) => (
                <Badge key={index} size="sm" color="purple">
                  {`${skuName ?? ''} x${num ?? 0}`}
                </Badge>
              ))}
            </Touchable>
          </ScrollArea>
        </View>
      ))}
    </Card>
  )
}
