import { showFailure } from '@/services/overlays'
import { isRefused } from '@/services/request/failure'

type Ways = {
  /** Who else shows the record loads it anew. */
  tell: () => void
  /** Asks for the record again. */
  reload?: () => Promise<unknown>
  leave: () => void
}

/**
 * Shows why something could not be sent. A refusal may mean that somebody else was quicker: where the record itself is
 * refused by now, there is nothing left to do here.
 */
export async function followRefusal(error: unknown, { tell, reload, leave }: Ways) {
  showFailure(error)
  if (!isRefused(error)) return
  tell()
  const answer = await reload?.().catch((refusal: unknown) => refusal)
  if (isRefused(answer)) leave()
}
