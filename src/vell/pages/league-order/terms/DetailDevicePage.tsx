/*
 * Shows one card for each device line of an order, below the expected entry date and the total
 * number of machines. All of it comes from the order in the route params, which is also handed to
 * each card as its context.
 */
import { OrderDeviceCard } from '@/components/business/order/OrderDeviceCard'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import type { ScreenProps } from '@/services/routes'

/** All models on the order. */
export default function DetailDevicePage({ route }: ScreenProps<'/league-order/detail/device-page'>) {
  // Opened without params, the screen works on an empty order, so the date reads '-'.
  const order = route.params?.detailData ?? {}
  const lines = listOf(order.devices)
  // Counts machines, not lines: two lines with num 2 and 3 give 5. The entry date, in contrast, is
  // taken from the first line alone.
  const total = lines.reduce((sum, { num }) => sum + numberOf(num), 0)
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <View style="row items-center justify-between ph-16 pt-12">
          <Text style="text-14 text-2">{`预计进场时间：${lines[0]?.entryDate || '-'}`}</Text>
          <Text style="text-12" highlightedTexts={[String(total)]}>{`设备总台量：${total}`}</Text>
        </View>
        {lines.map((line, index) => (
          <OrderDeviceCard key={line.id ?? index} data={line} detail={order} />
        ))}
      </ScrollArea>
    </Page>
  )
}
