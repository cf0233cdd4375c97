import { useEffect, useEffectEvent, useRef } from 'react'
import { useAuth } from '@/components/business/session/useAuth'
import { useIsFocused } from '@/kit/hooks/useFocus'
import { REPAIR_ROUTER_PARAM } from '@/services/constants'
import { authorityFor, type RepairAction } from './parts/repairActions'

type Options = {
  /** A new one each time the screen is opened. */
  params?: { autoShow?: string }
  hasDeliverer: boolean
  hasCandidates: boolean
  run: (action: RepairAction) => void
}

/** Opens, once, what the message that led here asks for, as soon as there is enough to show. */
export function useAutoShow({ params, hasDeliverer, hasCandidates, run }: Options) {
  const { checkAuthority } = useAuth()
  const isFocused = useIsFocused()
  const served = useRef<object>(undefined)

  const serve = useEffectEvent(() => {
    if (!params || served.current === params || !isFocused) return
    const { AUTO_SHOW_TYPE_DISPATCH, AUTO_SHOW_TYPE_DISPATCH_CHANGE, AUTO_SHOW_TYPE_PROGRESS } =
      REPAIR_ROUTER_PARAM
    const ready = new Map<string | undefined, RepairAction | false>([
      [AUTO_SHOW_TYPE_DISPATCH_CHANGE, hasDeliverer && 'redispatch'],
      [AUTO_SHOW_TYPE_DISPATCH, hasCandidates && 'dispatch'],
      [AUTO_SHOW_TYPE_PROGRESS, 'progress'],
    ])
    const action = ready.get(params.autoShow)
    if (!action) return
    served.current = params
    if (checkAuthority(authorityFor(action))) run(action)
  })
  useEffect(() => serve(), [params, hasDeliverer, hasCandidates, isFocused])
}
