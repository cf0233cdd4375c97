import { useRef } from 'react'
import type { BusinessRecord, BusinessSaveReply, HeldId, Id, PageResult } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { useLostRecord } from '../screen/useLostRecord'
import { useNewcomers } from '../screen/useNewcomers'

type Demand = Pick<BusinessRecord, 'id' | 'customerId' | 'projectId' | 'entryDate' | 'devices'>
type Save = (record: object) => Promise<BusinessSaveReply | null>

type Options = {
  /** Of the record that the form was opened with. */
  id?: HeldId
  /** That record is only the model of a new one. */
  isCopy?: boolean
  add: Save
  copy: Save
  save: Save
  /** Looks whether a colleague has changed the known record since it was opened, and hands back what is to be sent. */
  renew?: <Sent extends Demand>(record: Sent) => Promise<Sent>
  /** The records among which a new one then stands, the newest first. */
  list: () => Promise<PageResult<Demand> | null>
}

const wantOf = ({ entryDate, devices }: Demand) =>
  contentOf([entryDate?.slice(0, 10), listOf(devices).map(({ num }) => numberOf(num))])

const isSameDemand = (one: Demand, other: Demand) =>
  isSameId(one.customerId, other.customerId) &&
  isSameId(one.projectId, other.projectId) &&
  wantOf(one) === wantOf(other)

/**
 * Sends a form's record: a new one is added, a copy copied. What was saved once is only saved again from then on, so
 * that nothing is there twice when an approval or an order fails after it.
 */
export function useSaving({ id, isCopy, add, copy, save, renew, list }: Options) {
  const saved = useRef<Id>(undefined)
  const ownId = isCopy ? undefined : id
  const newcomers = useNewcomers(
    async () => (ownId ? null : list()),
    (row) => row.id,
  )
  const lost = useLostRecord(
    async (sent: Demand) => (await newcomers()).find((row) => isSameDemand(row, sent))?.id,
  )

  return async <Sent extends Demand>(record: Sent) => {
    const known = saved.current ?? ownId ?? (await lost.find())
    const isKnown = known != null
    // After that the newest change is the user's own.
    const isOpened = isKnown && saved.current === undefined && known === ownId
    const sent = isOpened && renew ? await renew(record) : record
    const reply = await (isKnown ? save({ ...sent, id: known }) : lost.add(isCopy ? copy : add, record))
    const savedId = reply?.id ?? known
    if (savedId != null) saved.current = savedId
    return { id: savedId, reply }
  }
}
