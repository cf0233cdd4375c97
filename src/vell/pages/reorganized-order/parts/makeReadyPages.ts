import type { HeldId, ReorganizeTicket, ReorganizeTicketItem } from '@/services/apis/types'
import { push } from '@/services/context'
import { objectToQuery } from '@/services/objectToQuery'

/** One task at one machine. */
export type ReadyTask = {
  opType?: string | null
  deviceInstanceId: HeldId
  reorganizeDetailId: HeldId
}

export const taskOf = (
  { deviceInstanceId }: ReorganizeTicket,
  { opType, reorganizeDetailId }: ReorganizeTicketItem,
): ReadyTask => ({ opType, deviceInstanceId, reorganizeDetailId })

const open = (page: string, query: object) =>
  push('/single-webview', { uri: `/v2/pages/reorganize/${page}?${objectToQuery(query)}` })

/** Opens the page where a task's result is entered. */
export const openCheckPage = ({ opType, deviceInstanceId, reorganizeDetailId }: ReadyTask) =>
  open('check', { opType, deviceInstanceId, reorganizeDetailId })

/** Opens the page that shows a task's result. */
export const openResultPage = (task: ReadyTask, checkRecordId: HeldId) =>
  open('check-detail', { ...task, checkRecordId })
