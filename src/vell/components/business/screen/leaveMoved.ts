import { showFailure } from '@/services/overlays'
import { isRefused } from '@/services/request/failure'

type Ways<Record> = {
  /** Who else shows the record loads it anew. */
  tell?: () => void
  /** Asks for the record anew, or only whether the form is still of use; a new record has nothing to ask for. */
  load?: () => Promise<Record | null>
  /** Whether the form can still do with the record what it is for. */
  fits?: (record: Record) => boolean
  leave: () => void
}

/**
 * For forms: shows why something failed. After a refusal the record may turn out to have been moved on by somebody else,
 * or be refused itself, so that nothing is left to do here.
 */
export const leaveMoved =
  <Record>({ tell, load, fits = (record) => record !== false, leave }: Ways<Record>) =>
  async (error: unknown) => {
    showFailure(error)
    if (!isRefused(error)) return
    tell?.()
    const stays = await load?.().then(
      (record) => record === null || fits(record),
      (refusal: unknown) => !isRefused(refusal),
    )
    if (stays === false) leave()
  }
