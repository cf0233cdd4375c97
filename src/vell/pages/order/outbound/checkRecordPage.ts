import type { HeldId } from '@/services/apis/types'
import { push } from '@/services/context'
import { objectToQuery } from '@/services/objectToQuery'
import { isRealId } from '../isRealId'

type Record = { spuId: HeldId; noticeId: HeldId; deviceInstanceId: HeldId; checkRecordId: HeldId }

/** What was found at a machine before it went out; nothing for one that was not inspected. */
export function recordOpener(record: Record, isReadonly = false) {
  if (!isRealId(record.checkRecordId)) return undefined
  const { spuId, noticeId, deviceInstanceId, checkRecordId } = record
  const query = objectToQuery({ spuId, noticeId, deviceInstanceId, checkRecordId })
  const uri = `/v2/pages/outbound/check-detail?${query}${isReadonly ? '&readonly=1' : ''}`
  return () => void push('/single-webview', { uri })
}
