import { allowsClueAction } from '@/services/clueActions'
import type { Call } from '../../endpoints'
import { Refusal } from '../../refusal'
import { clues } from '../../records/clues'
import { opportunities, type Opportunity } from '../../records/opportunities'
import { now } from '../../time'
import { clueRecord, ownerOf } from './clueRecord'

/** What the lead of an id would be as an opportunity; nothing when the id names none, or one that is an opportunity. */
export function clueAsOpportunity(call: Call<'id'>): Opportunity | undefined {
  const clue = call.find(clues, call.text('id'))
  if (!clue || clue.stage === 'CONVERTED') return undefined
  const owner = ownerOf(clue, call.account.merchantId)
  if (!owner || !allowsClueAction(clueRecord(clue, call.account), 'convert'))
    throw new Refusal(400, '该线索当前状态不可转为商机')
  const { id, demands, entryDate } = clue
  const { customerId, projectId, salesId } = owner
  return {
    id,
    merchantId: call.merchant.id,
    customerId,
    projectId,
    salesId,
    status: 'INCOMPLETE',
    demands,
    entryDate,
    createTime: now(),
    terms: {},
  }
}

/** A lead becomes an opportunity when the opportunity's form is saved for the first time. */
export function convertClue(call: Call<'id'>) {
  const opportunity = clueAsOpportunity(call)
  const clue = call.find(clues, opportunity?.id)
  if (!opportunity || !clue) return
  opportunities.add(opportunity)
  clues.update(clue, { stage: 'CONVERTED' })
}
