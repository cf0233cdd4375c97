import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'

export default function Unbuilt({ route }: ScreenProps) {
  const isTab = !route.name.startsWith('/')
  return (
    <Page>
      <Header title="即将上线" Left={isTab ? null : undefined} />
      <Empty>{`正在建设中\n${route.name}`}</Empty>
    </Page>
  )
}
