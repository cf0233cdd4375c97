import type { Id } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { isSameId } from '@/services/isSameId'
import { withAddresses } from '@/services/signedFile'
import { storage } from '@/services/storage'
import { noAnswers } from './answers'
import type { Answers } from './answers'

const KEY = 'visitForm'

type Draft = Partial<Answers> & {
  /** The draft is shown to its writer only, since it tells of customers and money. */
  writerId?: Id | null
}

const photoFields = ['projectBulletinBoard', 'propagandaPoster', 'photos'] as const

export const keepDraft = (answers: Answers, writerId?: Id | null) =>
  storage.setItem(KEY, { ...answers, writerId })

export const dropDraft = () => storage.removeItem(KEY)

/** Where the form starts: with what this user left unsent, else empty. */
export async function readDraft({ userId }: { userId?: Id | null }): Promise<Answers> {
  // A draft that cannot be read must keep nobody from writing a new one.
  const draft = await storage.getItem<Draft>(KEY).catch(() => null)
  if (!isRecord(draft)) return noAnswers
  const { writerId, ...kept } = draft
  if (writerId && !isSameId(writerId, userId)) return noAnswers
  await Promise.all(photoFields.map(async (name) => (kept[name] &&= await withAddresses(kept[name]))))
  return { ...noAnswers, ...kept, visitObjectType: kept.visitObjectType ?? 'CUSTOMER' }
}
