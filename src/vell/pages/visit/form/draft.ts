import { ownDraft } from '@/services/ownDraft'
import { withAddresses } from '@/services/signedFile'
import { noAnswers } from './answers'
import type { Answers } from './answers'

const draft = ownDraft<Partial<Answers>>('visitForm')

const photoFields = ['projectBulletinBoard', 'propagandaPoster', 'photos'] as const

export const keepDraft = (answers: Answers) => draft.change(() => answers)

export const dropDraft = () => draft.change(() => undefined)

/** Where the form starts: with what this user left unsent, else empty. */
export async function readDraft(): Promise<Answers> {
  const kept = await draft.read()
  if (!kept) return noAnswers
  await Promise.all(photoFields.map(async (name) => (kept[name] &&= await withAddresses(kept[name]))))
  return { ...noAnswers, ...kept, visitObjectType: kept.visitObjectType ?? 'CUSTOMER' }
}
