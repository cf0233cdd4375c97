import { kindOf } from '@/components/business/notice/noticeKinds'
import type { NoticeKind } from '@/components/business/notice/noticeKinds'
import { SignChoice } from '@/components/business/order/SignChoice'
import { shareCustomerCard } from '@/components/business/hooks/customerCard'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { ExcavatorEnterNotice, ExitNoticeExcavator, HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { sidesOf, waysToConfirm } from './waysToConfirm'
import type { ConfirmAction } from './waysToConfirm'

const load = ({ kind, noticeId }: { kind: NoticeKind; noticeId: HeldId }) =>
  kind === 'EXIT_NOTICE'
    ? Apis.excavator.exit.detail({ noticeId })
    : Apis.excavator.enter.detail({ noticeId })

const hasContent = (notice?: ExcavatorEnterNotice | ExitNoticeExcavator | null) =>
  Object.keys(notice ?? {}).length > 0

/** How an excavator merchant's customer confirms an entry or exit: in his mini program, or on paper. */
export default function Sign({ navigation, route }: ScreenProps<'/enter/sign'>) {
  const { noticeId, noticeType } = route.params ?? {}
  const kind = kindOf(noticeType)
  const { data, phase, refresh } = useRequest(load, {
    query: { kind, noticeId },
    reloadOn: ['refresh:customer-sign', 'ENTER_NOTICE_DETAIL_REFRESH'],
  })
  useEvent('navigate:upload-success', () => navigation.goBack())
  const notice = hasContent(data) ? data : undefined

  const actions: Record<ConfirmAction, () => unknown> = {
    share: () =>
      shareCustomerCard(
        `您有一个设备${notice?.noticeTypeDesc ?? ''}待确认`,
        `/pages/jump/jump?action=${kind === 'EXIT_NOTICE' ? 'exit' : 'enter'}&noticeTicketId=${noticeId}`,
        'league-customer-confirm.png',
      ),
    editCustomer: () => navigation.navigate('/customer/form', { id: notice?.merchantCustomerId }),
    upload: () =>
      navigation.navigate('/enter/upload-sign-file', {
        noticeId,
        noticeType,
        deviceInstanceIds: listOf(
          listOf(notice?.noticeTicketDeviceInfoList).map(
            ({ deviceInstanceInfo }) => deviceInstanceInfo?.deviceInstanceId,
          ),
        ),
        confirmOrderFileList: listOf(notice?.confirmOrderFileList),
      }),
  }

  return (
    <SignChoice
      title="选择确认方式"
      parties={notice && { projectName: notice.projectName, ...sidesOf(kind, notice) }}
      options={notice ? waysToConfirm(notice) : []}
      phase={phase}
      retry={refresh}
      onChoose={(action) => actions[action]()}
    />
  )
}
