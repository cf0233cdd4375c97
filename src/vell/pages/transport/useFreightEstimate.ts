import { useRef, useState } from 'react'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { Apis } from '@/services/apis'
import type { CarrierOrderDraft, FreightEstimate, LogisticsMerchant } from '@/services/apis/types'
import { showFailure } from '@/services/overlays'
import { loadOf, usableEstimate } from './carrierOrder'

/** Estimates a company's freight. The old estimate stays in sight until that for the newest choice has come. */
export function useFreightEstimate() {
  /** Undefined before the first answer, null when nobody can tell. */
  const [estimate, setEstimate] = useState<FreightEstimate | null>()
  const [isRunning, setIsRunning] = useState(false)
  const latest = useRef(0)
  const isStillFocused = useIsStillFocused()

  /** Yields the estimate, if there is one, and whether it got lost; nothing once another was asked for. */
  const ask = async ({ id }: LogisticsMerchant, draft: CarrierOrderDraft) => {
    const call = ++latest.current
    let isLost = false
    setIsRunning(true)
    const reply = await Apis.transport
      .freightEstimate({ logisticsMerchantId: id, ...loadOf(draft) })
      .catch((error: unknown) => {
        if (call === latest.current && isStillFocused()) showFailure(error)
        isLost = true
        return null
      })
    if (call !== latest.current) return
    const found = usableEstimate(reply)
    setEstimate(found)
    setIsRunning(false)
    return { found, isLost }
  }
  return { estimate, isRunning, ask }
}
