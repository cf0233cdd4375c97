import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { NoticeTicket } from '@/services/apis/types'
import { checkEnterExitTimeAlert, enterExitCanStartTime } from '@/services/noticeTimeRules'
import type { TimeRuleQuery } from '@/services/noticeTimeRules'
import { ruleQuery } from './timeRules'

/** The merchant's rules, and where they limit the hours, the earliest time for machines to come or leave. */
async function load(query: TimeRuleQuery) {
  const [merchant, start] = await Promise.all([
    Apis.common.merchantRule({ orderId: query.customerOrderId }),
    enterExitCanStartTime(query),
  ])
  return { merchant, start: merchant?.noticeTicketLimitationRules ? start : undefined }
}

/** The merchant's hours, for a form that says when a notice's machines come or leave. */
export function useTimeRules(notice: NoticeTicket) {
  const query = ruleQuery(notice)
  const isStillFocused = useIsStillFocused()
  const { data, runAsync: reload } = useRequest(load, { query, isLoading: true })
  return {
    /** Nothing while they load, and when they could not be loaded. */
    merchant: data?.merchant,
    start: data?.start,
    reload,
    /** Whether the hours forbid a time; the user has then been told why. */
    async isForbidden(preSiteTime?: string) {
      // The rules may have failed to load when the form opened.
      const rules = data ?? (await reload().catch(() => undefined))
      const isForbidden =
        Boolean(rules?.start) && (await checkEnterExitTimeAlert({ ...query, preSiteTime }, isStillFocused))
      // The first hours that the form offers have passed since it opened.
      if (isForbidden && data) reload().catch(() => undefined)
      return isForbidden
    },
  }
}
