import { useRef } from 'react'
import { Apis } from '@/services/apis'
import type { Id, VisitRecord } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import { isLostCall } from '@/services/request/failure'

export type SentVisit = VisitRecord & {
  storeId?: Id | null
  merchantId?: Id | null
  /** "CUSTOMER_OUTDATE": the found customers count although they are no new ones. */
  confirm?: string
}

/** Every photo is stored under a name of its own. */
const nameOf = ({ photos }: VisitRecord) => listOf(photos)[0]?.url

async function isKept({ storeId, merchantId, visitType, ...visit }: SentVisit) {
  const reply = await Apis.lead.page({ storeId, merchantId, visitType, page: 1, size: 10 })
  return listOf(reply?.records).some((other) => nameOf(other) === nameOf(visit))
}

/**
 * Sends a visit once. When the connection broke, the visit may have arrived and only the answer been lost: the next
 * try looks for it first.
 */
export function useVisitSending() {
  const unanswered = useRef<string>(undefined)

  return async (visit: SentVisit) => {
    const content = contentOf([visit.visitObjectId, visit.purposes, visit.photos])
    if (unanswered.current === content && nameOf(visit) && (await isKept(visit))) return
    try {
      await Apis.lead.add(visit)
    } catch (error) {
      unanswered.current = isLostCall(error) ? content : undefined
      throw error
    }
  }
}
