import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import type { Phase } from '@/kit/ListStatus'
import { eventEmitter } from '@/services/events'
import type { Signal } from '@/services/events'

/** Leaves a notice that cannot be dispatched any more, and has the screens below load its new state. */
export function useLeaveOnFailure(phase: Phase, event: Signal, page: 'enter' | 'exit') {
  const navigation = useNavigation()
  const giveUp = useEffectEvent(() => {
    eventEmitter.emit(event)
    eventEmitter.emit('refresh:list:order', { page })
    navigation.goBack()
  })
  useEffect(() => {
    if (phase === 'failed') giveUp()
  }, [phase])
}
