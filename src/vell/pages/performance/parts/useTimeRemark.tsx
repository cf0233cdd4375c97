import { remarkOf } from '@/components/business/notice/timeRules'
import { useRequest } from '@/kit/hooks/useRequest'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { HeldId, SiteAddress } from '@/services/apis/types'

type Query = {
  enterSiteTime?: string
  exitSiteTime?: string
  noticeTicketType: 'ENTER_NOTICE' | 'EXIT_NOTICE'
  addressModel?: SiteAddress | null
  customerOrderId: HeldId
}

/** A failure is not shown, as the remark is only a hint: the server checks the time again when the launch is sent. */
const ask = async (query: Query | undefined) => {
  if (!query) return undefined
  const reply = await Apis.performance.enter.operateTimePreCheck(query).catch(() => undefined)
  return remarkOf(reply)
}

/** What the server has to say about a time as soon as it is picked, as a field's help. */
export function useTimeRemark(query: Query | undefined) {
  const { data: remark } = useRequest(ask, { query })
  return remark && <Text style="text-12 text-warning">{remark}</Text>
}
