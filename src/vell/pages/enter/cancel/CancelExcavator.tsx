import { Apis } from '@/services/apis'
import type { ScreenProps } from '@/services/routes'
import { CancelNotice } from './CancelNotice'
import type { CancelService } from './CancelNotice'

const { enter, exit } = Apis.excavator

/** The step of a cancelled notice. */
const CANCELLED = 110

const service: CancelService = {
  load: ({ noticeTicketType }) =>
    noticeTicketType === 'EXIT_NOTICE' ? exit.cancelReasons() : enter.cancelResons(),
  send(noticeType, answer) {
    const body = { ...answer, noticeId: answer.noticeTicketId }
    return noticeType === 'EXIT_NOTICE' ? exit.cancelExit(body) : enter.cancelEnter(body)
  },
  async isDone(noticeType, noticeId) {
    const notice = await (noticeType === 'EXIT_NOTICE' ? exit.detail : enter.detail)({ noticeId })
    return notice?.processCode === CANCELLED
  },
  isRefused: (reply) => !reply || reply.operable === false,
  events: ['ENTER_NOTICE_DETAIL_REFRESH', 'refresh:order-list'],
}

/** Cancels an excavator merchant's entry or exit notice. */
export default function CancelExcavator(props: ScreenProps<'/enter/cancel'>) {
  return <CancelNotice {...props} service={service} />
}
