import { createContext, useContext, useEffect, useState } from 'react'
import { isIOS } from '@/phone/platform'

/** Hears of each button that comes into a pressable box or leaves it. */
export const InnerButtons = createContext<((change: 1 | -1) => void) | undefined>(undefined)

/** Counts the buttons in a pressable box: an iPhone's VoiceOver finds no button that lies in another one. */
export function useInnerButtons() {
  const [count, setCount] = useState(0)
  const [hear] = useState(() => (change: 1 | -1) => setCount((held) => held + change))
  return { hasButtons: count > 0, hear: isIOS ? hear : undefined }
}

/** Tells the box around a button of it. */
export function useOuterBox(isFound: boolean) {
  const tell = useContext(InnerButtons)
  useEffect(() => {
    if (!tell || !isFound) return
    tell(1)
    return () => tell(-1)
  }, [tell, isFound])
}
