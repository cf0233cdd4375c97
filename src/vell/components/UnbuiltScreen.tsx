import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'
import { unbuiltTitles } from './unbuiltTitles'

const titles = new Map(Object.entries(unbuiltTitles))

export default function Unbuilt({ route }: ScreenProps) {
  const [name = ''] = route.name.split('@')
  const isTab = !name.startsWith('/')
  return (
    <Page>
      <Header title={titles.get(name) ?? '即将上线'} Left={isTab ? null : undefined} />
      <Empty>正在建设中，敬请期待</Empty>
    </Page>
  )
}
