import { PlaceLine } from '@/components/business/map/PlaceLine'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { LabelValueList } from '@/kit/LabelValueList'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import type { ScreenProps } from '@/services/routes'
import { addressOf, regionOf, workOf } from './site'

/** Where the machines are to work, and on what. */
export default function DetailConstructionPage({
  route,
}: ScreenProps<'/league-order/detail/construction-page'>) {
  const site = route.params?.detailData?.construction ?? {}
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card>
          <Text role="heading" style="text-16 text-500">
            {site.projectName || '-'}
          </Text>
          <PlaceLine place={{ ...site.projectAddr, fullAddress: addressOf(site) || '-' }} />
          <Separator style="mt-8 mb-12" />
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
