import { useState } from 'react'
import { AmountStepper } from '@/components/business/fields/AmountStepper'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import type { ScreenProps } from '@/services/routes'
import { stockText } from '../parts/stockText'
import { startOf } from './plan'

/** How many machines of which model a place gives for one line of a notice. */
export default function InventoryPicker({
  navigation,
  route,
}: ScreenProps<'/distribution/inventory-picker'>) {
  const { device, noticeTicketId, locationId, locationType, onResult } = route.params ?? {}
  const maxCount = numberOf(route.params?.maxCount)
  const { data, phase, refresh } = useRequest(Apis.distribution.acn.getDeviceInventory, {
    query: { customerSellItemId: device?.customerSellItemId, locationId, locationType, noticeTicketId },
  })
  const [typed, setTyped] = useState<Record<number, number>>({})

  const stock = listOf(data?.deviceSkuInventoryVos)
  const counts = startOf(stock, device?.deviceSkuInventors, maxCount).map(
    (count, index) => typed[index] ?? count,
  )
  const total = counts.reduce((sum, count) => sum + count, 0)

  const confirm = () => {
    onResult?.(stock.map(({ skuId, skuName }, index) => ({ skuId, skuName, count: counts[index] })))
    navigation.goBack()
  }

  return (
    <Page>
      <Header />
      <Banner type="warning" noIcon>
        {`【${device?.customerSellItemName ?? ''}】可选择数量为${maxCount}，请自行调配`}
      </Banner>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {stock.length ? null : <EmptyStatus shape="cards" phase={phase} retry={refresh} />}
        {stock.map((model, index) => (
          <Card key={model.skuId ?? index}>
            <AmountStepper
              aria-label={model.skuName ?? undefined}
              value={counts[index]}
              min={0}
              max={Math.min(numberOf(model.inventory), maxCount - total + (counts[index] ?? 0))}
              label={
                <View style="gap-4">
                  <Text style="text-500">{model.skuName}</Text>
                  <Text style="text-12 text-2">{stockText(model)}</Text>
                </View>
              }
              onChange={({ value }) => setTyped({ ...typed, [index]: value ?? 0 })}
            />
          </Card>
        ))}
      </ScrollArea>
      <Footer>
        {/* What was chosen before stays, until the stock is known. */}
        <Button size="xxl" disabled={data === undefined} onPress={confirm}>
          {`确认 ${total ? `（共${total}台）` : ''}`}
        </Button>
      </Footer>
    </Page>
  )
}
