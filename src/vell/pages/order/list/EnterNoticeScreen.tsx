import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'
import { EnterNoticeList } from './EnterNoticeList'

/** The work list as a screen of its own: it begins with its search box. */
export default function EnterNoticeScreen({ route }: ScreenProps<'/order/enter-exit-list'>) {
  return (
    <Page>
      <Header mode="safeArea" />
      <EnterNoticeList route={route} />
    </Page>
  )
}
