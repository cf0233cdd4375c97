import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'
import { titleOf } from './screenTitles'

export default function Unbuilt({ route }: ScreenProps) {
  const isTab = !route.name.startsWith('/')
  return (
    <Page>
      <Header title={titleOf(route.name) ?? '即将上线'} Left={isTab ? null : undefined} />
      <Empty>正在建设中，敬请期待</Empty>
    </Page>
  )
}
