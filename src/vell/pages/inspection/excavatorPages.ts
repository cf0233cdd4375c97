import type { HeldId } from '@/services/apis/types'
import { push } from '@/services/context'
import { objectToQuery } from '@/services/objectToQuery'

type Page = 'enterinspection' | 'enterinspectiondetail' | 'exitinspection' | 'exitinspectiondetail'

/** Opens the platform's page where an excavator is inspected, or that shows what was found. */
export const openFulfillmentPage = (page: Page, deviceInstanceId: HeldId, noticeId: HeldId) =>
  push('/single-webview', {
    uri: `/v2/pages/fulfillment/${page}?${objectToQuery({ deviceInstanceId, noticeId })}`,
  })
