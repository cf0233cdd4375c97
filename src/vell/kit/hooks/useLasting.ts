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

/**
 * Whether `isSo`, for the first second only: what stands below a part that is still on its way waits for it, so as not
 * to be pushed down, but not for an answer that is slow or lost.
 */
export function useBriefly(isSo: boolean) {
  const isLasting = useLasting(isSo, 1000)
  return isSo && !isLasting
}
