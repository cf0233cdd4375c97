import type { NoticeTicket, OperationCheck } from '@/services/apis/types'
import type { TimeRuleQuery } from '@/services/noticeTimeRules'
import { kindOf } from './noticeKinds'

/** What the server has to say about a time, whether it allows it or not. */
export function remarkOf(reply: OperationCheck | null | undefined) {
  const { operable, noOperableMsg, operableMsg } = reply ?? {}
  return (operable === false ? noOperableMsg : operable === true && operableMsg) || undefined
}

/** What the merchant's time rules are asked about. */
export function ruleQuery(notice: NoticeTicket): TimeRuleQuery {
  const { projectAddress, customerOrderId, noticeId, noticeType } = notice
  return {
    customerOrderId,
    noticeId,
    ticketType: kindOf(noticeType),
    deliveryAddress: {
      ...projectAddress,
      latitude: projectAddress?.latitude ?? projectAddress?.lat,
      longitude: projectAddress?.longitude ?? projectAddress?.lng,
    },
  }
}
