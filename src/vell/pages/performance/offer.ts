import { refusal } from '@/components/business/screen/refusal'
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

/** Keeps the same machines from being sent for twice: two colleagues may have been called by one customer. */
export async function checkOffer({ offer, renew }: Offer, word: string, ask: () => Promise<Lines>) {
  if (offer === undefined || offerOf(await ask()) === offer) return
  renew?.()
  throw refusal(`可${word}设备刚有变化，请返回上一步核对`)
}
