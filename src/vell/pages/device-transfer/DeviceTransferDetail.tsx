import { Fragment } from 'react'
import { PropertyCard } from '@/components/business/machine/PropertyCard'
import { InfoCard } from '@/components/business/screen/InfoCard'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import type { LabelValueRow } from '@/kit/LabelValues'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { DeviceTransfer } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { sameMerchant } from './transfer'

const phoneRow = (phone: string | null | undefined): LabelValueRow => ({
  label: '司机联系电话',
  value: phone ? (
    <View style="row items-center gap-8">
      <Text>{phone}</Text>
      <IconPhoneFilled width={16} height={16} style={css('text-primary')} />
    </View>
  ) : null,
  onPress: phone ? () => devices.tel(phone) : undefined,
})

const rowsOf = (transfer: DeviceTransfer): LabelValueRow[] => [
  { label: '调拨类型', value: transfer.type === sameMerchant.value ? sameMerchant.label : ' ' },
  { label: '调出位置', value: transfer.transferOutAddress?.name },
  { label: '调入位置', value: transfer.transferInAddress?.name },
  { label: '是否物流', value: transfer.logistics ? '是' : '否' },
  ...(transfer.logistics
    ? [
        { label: '物流司机姓名', value: transfer.logisticsDriver },
        phoneRow(transfer.contactPhone),
        { label: '物流费', value: `${transfer.logisticsFee ?? 0}元` },
      ]
    : []),
  { label: '调拨人', value: transfer.transferOperatorName },
  { label: '调拨时间', value: transfer.transferTime },
  { label: '调拨理由', value: transfer.reason },
]

/** One transfer: from where to where, who moved it, and which machines. */
export default function DeviceTransferDetail({ route }: ScreenProps<'/device-transfer/detail'>) {
  const { data, phase, refresh } = useRequest(Apis.deviceTransfer.detail, {
    query: { id: route.params?.id },
    reloadOn: ['change:records'],
  })
  const assets = listOf(data?.transferDevices)
  return (
    <Page>
      <Header />
      {data ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <InfoCard title="调拨信息" rows={rowsOf(data)} />
          <Card>
            <Title role="heading">调拨资产</Title>
            {assets.map((asset, index) => (
              <Fragment key={asset.id ?? index}>
                {index ? <Separator style="ml-56" /> : null}
                <PropertyCard data={asset} />
              </Fragment>
            ))}
          </Card>
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}
