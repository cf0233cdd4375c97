import { Apis } from '@/services/apis'
import type { ScreenProps } from '@/services/routes'
import { CancelNotice } from './CancelNotice'
import type { CancelService } from './CancelNotice'

const { enter, exit } = Apis.excavator

const service: CancelService = {
  load: ({ noticeTicketType }) =>
    noticeTicketType === 'EXIT_NOTICE' ? exit.cancelReasons() : enter.cancelResons(),
  send(noticeType, answer) {
    const body = { ...answer, noticeId: answer.noticeTicketId }
    return noticeType === 'EXIT_NOTICE' ? exit.cancelExit(body) : enter.cancelEnter(body)
  },
  isRefused: (reply) => !reply || reply.operable === false,
  events: ['ENTER_NOTICE_DETAIL_REFRESH', 'refresh:order-list'],
}

/** Cancels an excavator merchant's entry or exit notice. */
export default function CancelExcavator(props: ScreenProps<'/enter/cancel'>) {
  return <CancelNotice {...props} service={service} />
}
