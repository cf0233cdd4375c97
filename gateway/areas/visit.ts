import { Apis } from '@/services/apis'
import type { VisitRecord } from '@/services/apis/types'
import { on } from '../endpoints'
import { Collection, ofMerchant, type Key } from '../store'
import { now } from '../time'

type Visit = { id: Key; merchantId: Key; visitTime: string; creator: string; sent: VisitRecord }

/** What the staff have recorded since the start. */
export const visits = new Collection<Visit>(16001, ofMerchant, () => [])

const visitRecord = ({ id, visitTime, creator, sent }: Visit): VisitRecord => ({
  ...sent,
  id,
  visitTime,
  creator,
})

on(Apis.lead.add, (call) => {
  call.need('visitObjectId')
  const { merchant, account } = call
  const sent = call.data as VisitRecord
  visits.add({ merchantId: merchant.id, visitTime: now(), creator: account.name, sent })
  return null
})

on(Apis.lead.page, (call) => {
  const type = call.text('visitType')
  return call.page(
    call
      .list(visits)
      .filter(({ sent }) => !type || sent.visitType === type)
      .reverse()
      .map(visitRecord),
  )
})

on(Apis.lead.detail, (call) => visitRecord(call.record(visits)))

on(Apis.lead.delete, (call) => {
  visits.remove(call.record(visits))
  return null
})
