import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Toast } from '@/services/overlays'
import { totalOf } from './needs'
import type { Need } from './needs'

type Props = { devices: Need[]; onSubmit: () => unknown; isSending?: boolean }

/** What a notice needs and how much of it is chosen, over the button that sends the choice. */
export function DistributionDeviceCountFooter({ devices, onSubmit, isSending }: Props) {
  const { needed, chosen } = totalOf(devices)
  const submit = () => (chosen === needed ? onSubmit() : Toast.show('勾选设备未满足进场需求，无法提交'))
  return (
    <Footer>
      <ScrollArea style="flex-none max-height-140" contentContainerStyle="gap-8 pv-4">
        <View style="row items-center justify-between">
          <Text style="text-500">待调度设备</Text>
          <Text style="text-500">{`已选${chosen}台/共${needed}台`}</Text>
        </View>
        {devices.map(({ customerSellItemName, count, cost }, index) => (
          <View key={index} style="row justify-between gap-16">
            <Text style="text-13 text-2">{`${customerSellItemName ?? '-'} ×${count ?? 0}`}</Text>
            <Text style="flex-none text-13 text-2">
              已选<Text style="text-primary text-500">{cost}</Text>台
            </Text>
          </View>
        ))}
      </ScrollArea>
      <Button size="xxl" loading={isSending} onPress={submit}>
        提交
      </Button>
    </Footer>
  )
}
