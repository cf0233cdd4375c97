import { showFailure } from '@/services/overlays'
import { isRefused } from '@/services/request/failure'

/** Shows why something failed. A refusal tells that somebody else has moved the record on: it is loaded anew. */
export const reloadRefused = (reload: () => unknown) => (error: unknown) => {
  showFailure(error)
  if (isRefused(error)) void reload()
}
