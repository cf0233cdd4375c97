import { useLostRecord } from '@/components/business/screen/useLostRecord'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { isLocked } from './form/buttons'

type Opportunity = { id: HeldId }

/**
 * Asks for an opportunity's approval. When the answer gets lost it may be under way all the same: the next try looks
 * first, since nothing can be changed any more then.
 */
export function useApproval(ask: (opportunity: Opportunity) => Promise<unknown>) {
  const lost = useLostRecord(async (opportunity: Opportunity) => {
    const record = await Apis.business.get(opportunity)
    return record && isLocked(record) ? opportunity.id : undefined
  })
  return {
    isUnderWay: async () => Boolean(await lost.find()),
    begin: (id: HeldId) => lost.add(ask, { id }),
  }
}
