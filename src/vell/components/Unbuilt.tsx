import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'

export default function Unbuilt({ route }: ScreenProps) {
  return (
    <Page>
      <Header title="即将上线" />
      <Empty>{`${route.name} 正在建设中`}</Empty>
    </Page>
  )
}
