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

const photosOf = ({ photos }: VisitRecord) => listOf(listOf(photos).map(({ url }) => url))

/** What the server has of this visit. Every photo is stored under a name of its own. */
async function findKept({ storeId, merchantId, visitType, salesBdId, ...visit }: SentVisit) {
  const own = { storeId, merchantId, visitType, salesBdIds: [salesBdId] }
  const reply = await Apis.lead.page({ ...own, page: 1, size: 10 })
  const sent = photosOf(visit)
  return listOf(reply?.records).find((other) => photosOf(other).some((name) => sent.includes(name)))
}

/** The last visit that got no answer. It is remembered here, since its form may be left and gone on with. */
let unanswered: string | undefined

/**
 * Sends a visit once. When the connection broke, the visit may have arrived and only the answer been lost: the next
 * try looks for it first.
 */
export async function sendVisit(visit: SentVisit) {
  const content = contentOf([visit.visitObjectId, visit.purposes, visit.photos])
  const kept = unanswered === undefined ? undefined : await findKept(visit)
  if (!kept || unanswered !== content) {
    // What has been changed since takes its place: a visit cannot be edited.
    if (kept && visit.visitType === 'VISIT') await Apis.lead.delete({ id: kept.id })
    try {
      await Apis.lead.add(visit)
    } catch (error) {
      unanswered = isLostCall(error) ? content : undefined
      throw error
    }
  }
  unanswered = undefined
}
