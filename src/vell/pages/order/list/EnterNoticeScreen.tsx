import { kindOf, noticeKinds } from '@/components/business/notice/noticeKinds'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'
import { EnterNoticeList } from './EnterNoticeList'

/** The work list as a screen of its own. */
export default function EnterNoticeScreen({ route }: ScreenProps<'/order/enter-exit-list'>) {
  return (
    <Page>
      <Header title={noticeKinds[kindOf(route.params?.noticeType)].word} />
      <EnterNoticeList route={route} />
    </Page>
  )
}
