import { useEffect, useState, type ReactNode } from 'react'

type Props = { children?: ReactNode; waitBeforeShow?: number }

/** Draws its children once the time has passed since it last changed; from then on they stay. */
export function ViewDelayed({ children, waitBeforeShow = 0 }: Props) {
  const [isShown, setIsShown] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), waitBeforeShow)
    return () => clearTimeout(timer)
  }, [waitBeforeShow])
  return isShown ? children : null
}
