import { Card } from '@/kit/Card'
import { Empty } from '@/kit/Empty'
import { Page } from '@/kit/Page'
import type { TabScreenProps } from '../tabs/BottomTabs'

/** The storefront's cards have still to come. */
export default function StorefrontHome({ homeHeader }: TabScreenProps) {
  return (
    <Page>
      {homeHeader}
      <Card>
        <Empty>店铺首页正在建设中</Empty>
      </Card>
    </Page>
  )
}
