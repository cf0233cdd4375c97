import { refusal } from '@/components/business/screen/refusal'
import { useSentOnce } from '@/components/business/screen/useSentOnce'
import type { Amount, Id } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'

type Line = Partial<
  Record<
    'customerOrderDeviceId' | 'contractDeviceId' | 'customerSellItemId' | 'deviceInstanceId',
    Id | null
  > &
    Record<'num' | 'count' | 'maxCount', Amount | null>
>
type Lines = (Line | null)[] | null | undefined

/** What an order lets come or leave, as a text that changes when a colleague launches some of it. */
export const offerOf = (lines: Lines) =>
  contentOf(
    listOf(lines).map((line) => [
      line.customerOrderDeviceId ?? line.contractDeviceId ?? line.customerSellItemId ?? line.deviceInstanceId,
      line.num ?? line.maxCount ?? line.count,
    ]),
  )

/** What the first step hands over of it. */
export type Offer = {
  offer?: string
  /** Shows in the first step what may be launched now. */
  renew?: () => unknown
}

type Launch<Sent, Reply> = {
  word: string
  /** What the order lets come or leave now. */
  load: () => Promise<Lines>
  send: (sent: Sent) => Promise<Reply>
  isDone: (sent: Sent) => Promise<boolean>
}

/**
 * Launches what the first step has offered. The same machines are not sent for twice, also when two colleagues were
 * called by one customer.
 */
export function useLaunchOnce<Sent, Reply>(
  { offer, renew }: Offer,
  { word, load, send, isDone }: Launch<Sent, Reply>,
) {
  return useSentOnce(async (sent: Sent) => {
    if (offer === undefined || offerOf(await load()) === offer) return send(sent)
    renew?.()
    throw refusal(`可${word}设备刚有变化，请返回上一步核对`)
  }, isDone)
}
