import { useEffect, useState } from 'react'

/** Whether `isSo` has been true for `ms` milliseconds. */
export function useLasting(isSo: boolean, ms: number) {
  const [isLasting, setIsLasting] = useState(false)
  if (isLasting && !isSo) setIsLasting(false)
  useEffect(() => {
    if (!isSo) return
    const timer = setTimeout(setIsLasting, ms, true)
    return () => clearTimeout(timer)
  }, [isSo, ms])
  return isLasting && isSo
}
