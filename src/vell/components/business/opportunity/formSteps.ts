// What every form of an opportunity does around its sending.
import { beginAnew, leadOn } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { showFailure } from '@/services/overlays'
import type { ScreenNavigation } from '@/services/routes'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { underLoading } from '@/services/underLoading'

/** Lists and details show what was saved. */
export function tellOthers() {
  timeLockStore.markAllStale()
  eventEmitter.emit('refresh:list')
  eventEmitter.emit('refresh:detail')
}

/**
 * Sends under the overlay. After a failure lists and details load anew: the opportunity may have changed. Who has opened
 * a message meanwhile is told, too.
 */
export const tellingOthers = (send: () => Promise<unknown>) =>
  underLoading(send).catch((error: unknown) => {
    tellOthers()
    showFailure(error)
    throw new Error()
  })

type Origin = {
  isCopy?: boolean
  /** The lead has become an opportunity: no way leads back to the lead. */
  fromClue?: boolean
}

export function leaveForm(navigation: ScreenNavigation, { isCopy, fromClue }: Origin) {
  if (isCopy) return leadOn(navigation, 1, '/business')
  if (fromClue) beginAnew(navigation, { name: '/business' })
  else navigation.goBack()
}
