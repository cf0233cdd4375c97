import { BandGround } from '@/components/business/screen/StatusBand'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Image } from '@/kit/Image'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { InboundBatch } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'

/** Machines that were signed for together, with the photos of their inspection. */
function Batch({ batchRecords, batchImgs }: InboundBatch) {
  const photos = listOf(batchImgs)
  return (
    <Card style="gap-12">
      {listOf(batchRecords).map(({ sellItemName, sellItemImg, requireCount, list }, recordIndex) => (
        <View key={recordIndex} style="gap-8">
          {recordIndex ? <Separator style="mb-4" /> : null}
          <View style="row items-center gap-12">
            <Image source={sellItemImg} style="width-40 height-40 rounded-4 bg-fill-1" />
            <Text style="flex-1 text-16 text-500">{sellItemName}</Text>
            <Text style="text-16 text-warning">{`x${requireCount ?? 0}`}</Text>
          </View>
          {listOf(list).map(({ deviceNo }, index) => (
            <Text key={index} style="text-14 text-2 bg-fill-1 rounded-4 ph-12 pv-8">
              {`设备编号：${deviceNo ?? ''}`}
            </Text>
          ))}
        </View>
      ))}
      {photos.length ? (
        <>
          <Separator />
          <View style="row wrap gap-8">
            {photos.map(({ url }, index) => (
              <Image key={index} zoomable source={url} style="width-72 height-72 rounded-4" />
            ))}
          </View>
        </>
      ) : null}
    </Card>
  )
}

/** What the warehouse has signed for on an exit notice, time by time. */
export default function SignDetail({ route }: ScreenProps<'/order/enter-warehouse-sign-detail'>) {
  const { ticketId } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.order.enterExitNotice.getEnterWarehouseSignDetail, {
    query: { ticketId },
    reloadOn: ['change:records'],
  })
  const batches = listOf(data)
  return (
    <Page>
      <Header />
      {batches.length ? (
        <View style="flex-1">
          <BandGround />
          <List
            data={batches}
            renderItem={({ item }) => <Batch {...item} />}
            ListFooterComponent={<View style="height-12" />}
          />
        </View>
      ) : (
        <EmptyStatus phase={phase} shape="cards" retry={refresh} />
      )}
    </Page>
  )
}
