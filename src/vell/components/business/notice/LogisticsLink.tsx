import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { Text } from '@/kit/Text'
import type { HeldId } from '@/services/apis/types'
import { push } from '@/services/context'
import { omega } from '@/services/omega'
import { Authenticator } from '../session/Authenticator'
import type { NoticeKind } from './noticeKinds'

const pages = {
  ENTER_NOTICE: { path: 'enter', tracking: 'rizad_enterdetail_enterlogisticsview_ck' },
  EXIT_NOTICE: { path: 'exit', tracking: 'rizad_exitdetail_exitlogisticsview_ck' },
}

/** Opens the page that follows a notice's vehicles. */
export function LogisticsLink({ kind, noticeId }: { kind: NoticeKind; noticeId: HeldId }) {
  const { path, tracking } = pages[kind]
  const open = () => {
    omega.onEvent(tracking)
    return push('/single-webview', {
      uri: `/logistics-detail/${path}/${encodeURIComponent(String(noticeId))}`,
    })
  }
  return (
    <Authenticator code="ORDER_NOTICE_DETAIL_TRANSPORT_DETAIL">
      <Button type="flat" hitSlop={12} onPress={open}>
        <Text style="text-14 text-primary">查看物流</Text>
        <Chevron style="text-primary ml-4" />
      </Button>
    </Authenticator>
  )
}
