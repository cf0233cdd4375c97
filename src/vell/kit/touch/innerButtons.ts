import { createContext, useContext, useEffect, useState } from 'react'
import { isIOS } from '@/phone/platform'

/** Called with 1 when a button appears inside a pressable box, with -1 when it goes. */
export const InnerButtons = createContext<((change: 1 | -1) => void) | undefined>(undefined)

/** Counts the buttons in a pressable box: an iPhone's VoiceOver finds no button that lies in another one. */
export function useInnerButtons() {
  const [count, setCount] = useState(0)
  const [hear] = useState(() => (change: 1 | -1) => setCount((held) => held + change))
  return { hasButtons: count > 0, hear: isIOS ? hear : undefined }
}

/** For the button: tells the pressable box around it, if there is one. */
export function useOuterBox(isFound: boolean) {
  const tell = useContext(InnerButtons)
  useEffect(() => {
    if (!tell || !isFound) return
    tell(1)
    return () => tell(-1)
  }, [tell, isFound])
}
