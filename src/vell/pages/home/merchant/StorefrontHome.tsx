import { Empty } from '@/kit/Empty'
import { Page } from '@/kit/Page'
import { View } from '@/kit/View'
import type { TabScreenProps } from '../tabs/BottomTabs'

/** The storefront's cards have still to come. */
export default function StorefrontHome({ homeHeader }: TabScreenProps) {
  return (
    <Page>
      {homeHeader}
      <View style="bg-white rounded-8 ma-12">
        <Empty>店铺首页正在建设中</Empty>
      </View>
    </Page>
  )
}
