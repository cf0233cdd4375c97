import { FileViewer } from '@/components/business/viewers/FileViewer'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { Image } from '@/kit/Image'
import { LabelValueList } from '@/kit/LabelValueList'
import type { LabelValueRow } from '@/kit/LabelValues'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { FileRecord, HeldId, WarehouseRecord } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import type { ScreenProps } from '@/services/routes'
import { NoStock, StockText } from './StockText'
import { WarehouseAddress } from './WarehouseAddress'

const load = async (query: { warehouseId: HeldId }) => (await Apis.warehouse.detail(query)) ?? {}

const Rows = ({ data }: { data: LabelValueRow[] }) => (
  <Card>
    <LabelValueList labelWidth={100} data={data} style="gap-12" />
  </Card>
)

const Stock = ({ deviceTotalCount, deviceIdleCount }: WarehouseRecord) => (
  <Text style="text-14 text-1">
    共 <Text style="text-warning">{deviceTotalCount ?? 0}</Text> 台，闲置待租{' '}
    <Text style="text-warning">{deviceIdleCount ?? 0}</Text> 台
  </Text>
)

const Phone = ({ phone }: { phone: string }) => (
  <View style="row items-center gap-8">
    <Text style="text-14 text-1">{phone}</Text>
    <IconPhoneFilled width={16} height={16} style={css('text-primary')} />
  </View>
)

const Pictures = ({ images }: { images: FileRecord[] }) => (
  <View style="row wrap gap-8">
    {images.map((image, index) => (
      <Touchable
        key={image.url ?? index}
        aria-label={`查看第${index + 1}张仓库图片`}
        throttleTime={300}
        onPress={() => FileViewer.open({ value: [image] })}
      >
        <Image source={image} containerStyle="rounded-4 overflow-hidden" style="width-60 height-60" />
      </Touchable>
    ))}
  </View>
)

function Cards({ warehouse }: { warehouse: WarehouseRecord }) {
  const { warehouseName, categoryNames, serviceRadius, contacts, phone, remark } = warehouse
  const images = listOf(warehouse.images)
  return (
    <ScrollArea style="flex-1" contentContainerStyle="pb-12">
      <Card type="flat" style="gap-4">
        <Text role="heading" style="text-18 text-600">
          {warehouseName || '-'}
        </Text>
        <WarehouseAddress warehouse={warehouse} />
      </Card>
      <Rows
        data={[
          { label: '库存品类', value: <StockText warehouse={warehouse} /> },
          { label: '库存台量', value: categoryNames?.length ? <Stock {...warehouse} /> : <NoStock /> },
        ]}
      />
      <Rows
        data={[
          { label: '服务半径', value: numberOf(serviceRadius) ? `${serviceRadius} km` : '-' },
          { label: '仓库联系人', value: contacts },
          {
            label: '联系人电话',
            value: phone ? <Phone phone={phone} /> : '-',
            onPress: phone ? () => devices.tel(phone) : undefined,
          },
        ]}
      />
      <Rows
        data={[
          { label: '仓库备注', value: remark },
          { label: '仓库图片', value: images.length ? <Pictures images={images} /> : '-' },
        ]}
      />
    </ScrollArea>
  )
}

/** One warehouse: what stands there, whom to call and how to get there. */
export default function WarehouseDetail({ route }: ScreenProps<'/warehouse/detail'>) {
  const { data, phase, refresh } = useRequest(load, {
    query: { warehouseId: route.params?.warehouseId },
    reloadOn: ['change:records'],
  })
  return (
    <Page>
      <Header />
      {data ? <Cards warehouse={data} /> : <EmptyStatus shape="cards" phase={phase} retry={refresh} />}
    </Page>
  )
}
