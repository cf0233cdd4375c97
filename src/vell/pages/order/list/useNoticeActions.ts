import type { NoticeKind } from '@/components/business/notice/noticeKinds'
import { useAuth } from '@/components/business/session/useAuth'
import type { NoticeListItem } from '@/services/apis/types'
import { ENTER_EXIT_NOTICE_ACTIONS } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { noticeActions } from './noticeActions'

type Code = keyof typeof ENTER_EXIT_NOTICE_ACTIONS

const isKnown = (code: string): code is Code => Object.hasOwn(ENTER_EXIT_NOTICE_ACTIONS, code)

/** The next steps that the server offers and the user may take, in the server's order. */
export function useNoticeActions(kind: NoticeKind, notice: NoticeListItem) {
  const { checkAuthority } = useAuth()
  // A driver who takes machines back for the store inspects them himself.
  const isForDriver = (code: Code) =>
    kind === 'EXIT_NOTICE' && code === 'VERIFY_DEVICE' && notice.driverDelivery === true
  return listOf(notice.buttons)
    .filter(isKnown)
    .filter((code) => checkAuthority(ENTER_EXIT_NOTICE_ACTIONS[code].code) && !isForDriver(code))
    .map((code) => ({
      children: ENTER_EXIT_NOTICE_ACTIONS[code].label,
      onPress: () => void noticeActions[kind][code]?.(notice),
    }))
}
