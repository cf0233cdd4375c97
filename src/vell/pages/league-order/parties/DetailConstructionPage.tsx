import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { IconAddress } from '@/kit/icons/IconAddress'
import { LabelValueList } from '@/kit/LabelValueList'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { devices } from '@/services/devices'
import type { ScreenProps } from '@/services/routes'
import { addressOf, regionOf, workOf } from './site'

/** Where the machines are to work, and on what. */
export default function DetailConstructionPage({
  route,
}: ScreenProps<'/league-order/detail/construction-page'>) {
  const site = route.params?.detailData?.construction ?? {}
  const { lat, lng, address, addressTitle } = site.projectAddr ?? {}
  return (
    <Page>
      <Header title="施工信息" />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card>
          <Text role="heading" style="text-16 text-500">
            {site.projectName || '-'}
          </Text>
          <Touchable
            style="row items-center min-height-44"
            onPress={() => devices.geo({ lat, lng, address, addressTitle: addressTitle || address })}
          >
            <IconAddress width={16} height={16} style={css('text-primary mr-4')} />
            <Text style="flex-1 text-14 text-2">{addressOf(site) || '-'}</Text>
          </Touchable>
          <Separator style="mb-12" />
          <LabelValueList
            alignment="justify"
            data={[
              { label: '工程所在地', value: regionOf(site) },
              { label: '预计进场日期', value: site.entryDate },
              { label: '设备交付方式', value: site.deliveryMethodDesc },
              { label: '施工内容', value: workOf(site) },
            ]}
          />
        </Card>
      </ScrollArea>
    </Page>
  )
}
