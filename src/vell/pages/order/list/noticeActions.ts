import type { NoticeKind } from '@/components/business/notice/noticeKinds'
import type { NoticeListItem } from '@/services/apis/types'
import type { ENTER_EXIT_NOTICE_ACTIONS } from '@/services/constants'
import { navigate, push } from '@/services/context'
import { objectToQuery } from '@/services/objectToQuery'
import { omega } from '@/services/omega'

type Code = keyof typeof ENTER_EXIT_NOTICE_ACTIONS
type Action = (notice: NoticeListItem) => unknown

const openPage = (uri: string) => push('/single-webview', { uri })
const idIn = ({ noticeId }: NoticeListItem) => encodeURIComponent(noticeId ?? '')

/** An action that is reported to the analytics before it runs. */
const tracked =
  (action: Action, ...keys: string[]): Action =>
  (notice) => {
    for (const key of keys) omega.onEvent(key)
    return action(notice)
  }

const openEntry: Action = ({ noticeId, warehouseTicketId }) =>
  navigate('/enter/detail', { noticeId, warehouseTicketId })
const openExit: Action = ({ noticeId }) => navigate('/exit/detail', { noticeId })
const openOutbound: Action = (notice) =>
  navigate('/order/stock-list', { ...notice, noticeId: notice.noticeId })
const openSigning: Action = (notice) =>
  openPage(`/v2/pages/warehousing/enter-warehouse?noticeId=${idIn(notice)}`)

const shared: Partial<Record<Code, Action>> = {
  SUBMIT_TRANSPORT_FORM: ({ noticeId, noticeType }) =>
    push('/transport/form', { noticeTicketId: noticeId, noticeTicketType: noticeType }),
  TRANSPORT_DISPATCH: ({ noticeId, noticeType }) =>
    openPage(`/v2/pages/transport/submit?${objectToQuery({ noticeId, noticeType })}`),
}

/** Where a press on a card leads. */
export const openNotice: Record<NoticeKind, Action> = { ENTER_NOTICE: openEntry, EXIT_NOTICE: openExit }

/** What each button of a card does; the server names them. */
export const noticeActions: Record<NoticeKind, Partial<Record<Code, Action>>> = {
  ENTER_NOTICE: {
    ...shared,
    DEVICE_EXIT_WAREHOUSE: tracked(openOutbound, 'rizad_orderhome_outbound_ck'),
    VIEW_WAIT_EXIT_WAREHOUSE_DEVICE: tracked(openOutbound, 'rizad_orderhome_outboundview_ck'),
    VERIFY_DEVICE: tracked(
      ({ transportId, noticeId, noticeType, warehouseTicketId, logisticsMethods }) =>
        navigate('/inspection/detail/enter', {
          transportId,
          noticeId,
          noticeType,
          warehouseTicketId,
          logisticsMethods,
        }),
      'rizad_orderhome_entercheck_ck',
    ),
    VIEW_LOGISTICS: tracked(
      (notice) => openPage(`/logistics-detail/enter/${idIn(notice)}`),
      'rizad_orderhome_enterlogisticsview_ck',
      'rizad_enterlogisticsview_ck',
    ),
    ENTER_DISPATCH: ({ noticeId }) => navigate('/distribution/form', { noticeId }),
    SIGN_ENTER_NOTICE: openEntry,
  },
  EXIT_NOTICE: {
    ...shared,
    VERIFY_DEVICE: tracked(
      (notice) => push('/inspection/detail/exit', { ...notice, noticeId: notice.noticeId }),
      'rizad_orderhome_exitcheck_ck',
    ),
    VIEW_LOGISTICS: tracked(
      (notice) => openPage(`/logistics-detail/exit/${idIn(notice)}`),
      'rizad_orderhome_exitlogisticsview_ck',
      'rizad_exitlogisticsview_ck',
    ),
    TO_SIGN: tracked(openSigning, 'rizad_leave_sign_ck'),
    CONTINUE_DETAIL: tracked(openSigning, 'rizad_orderhome_inbount_ck'),
    SIGN_DETAIL: tracked(
      (notice) => openPage(`/v2/pages/warehousing/sign-detail?noticeId=${idIn(notice)}`),
      'rizad_orderhome_inbountview_ck',
    ),
    EXIT_DISPATCH: ({ noticeId }) => navigate('/distribution/exit-form', { noticeId }),
    SIGN_EXIT_NOTICE: openExit,
  },
}
