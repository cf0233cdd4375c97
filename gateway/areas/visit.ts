import { Apis } from '@/services/apis'
import type { VisitRecord } from '@/services/apis/types'
import { on, type Call } from '../endpoints'
import { Collection } from '../store'
import { now } from '../time'

type Visit = { id: string; merchantId: string; visitTime: string; creator: string; sent: VisitRecord }

/** What the staff have recorded since the start. */
const visits = new Collection<Visit>(16001, () => [])

const visitRecord = ({ id, visitTime, creator, sent }: Visit): VisitRecord => ({
  ...sent,
  id,
  visitTime,
  creator,
})

on(Apis.lead.add, (call) => {
  call.need('visitObjectId')
  const { merchantId = '', name } = call.account
  visits.add({ merchantId, visitTime: now(), creator: name, sent: call.data as VisitRecord })
  return null
})

const own = (call: Call) => visits.filter(({ merchantId }) => merchantId === call.account.merchantId)

on(Apis.lead.page, (call) => {
  const type = call.text('visitType')
  return call.page(
    own(call)
      .filter(({ sent }) => !type || sent.visitType === type)
      .reverse()
      .map(visitRecord),
  )
})

on(Apis.lead.detail, (call) => visitRecord(call.record(visits)))

on(Apis.lead.delete, (call) => {
  visits.remove(call.record(visits).id)
  return null
})
