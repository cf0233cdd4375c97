// What every form of an opportunity does around its sending.
import { eventEmitter } from '@/services/events'
import type { ScreenNavigation } from '@/services/routes'

/** Lists and details show what was saved. */
export function tellOthers() {
  eventEmitter.emit('refresh:list')
  eventEmitter.emit('refresh:detail')
}

type Origin = {
  isCopy?: boolean
  /** The lead is none any more: nothing leads back to it. */
  fromClue?: boolean
}

export function leaveForm(navigation: ScreenNavigation, { isCopy, fromClue }: Origin) {
  if (isCopy) return navigation.navigate('/business')
  const [first] = navigation.getState()?.routes ?? []
  if (!fromClue || !first) return navigation.goBack()
  navigation.reset({ index: 1, routes: [first, { name: '/business' }] })
}
