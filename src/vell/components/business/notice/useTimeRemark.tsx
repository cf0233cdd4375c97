import { useRequest } from '@/kit/hooks/useRequest'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { HeldId, SiteAddress } from '@/services/apis/types'
import { remarkOf } from './timeRules'

type Query = {
  enterSiteTime?: string | null
  exitSiteTime?: string | null
  noticeTicketId?: HeldId
  noticeTicketType: 'ENTER_NOTICE' | 'EXIT_NOTICE'
  addressModel?: SiteAddress | null
  customerOrderId: HeldId
}

/** A failure is not shown, as the remark is only a hint: the server checks the time again when the form is sent. */
const ask = async (query: Query | undefined) =>
  query && remarkOf(await Apis.performance.enter.operateTimePreCheck(query))

/** What the server has to say about a time as soon as it is picked, as a field's help. */
export function useTimeRemark(query: Query | undefined) {
  const { data: remark } = useRequest(ask, { query, isQuiet: true })
  return remark && <Text style="text-12 text-warning">{remark}</Text>
}
