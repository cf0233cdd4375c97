import { useEffect, useRef } from 'react'
import { noteNews } from '@/services/news'
import type { Shown } from '@/services/routes'

/**
 * For a record's screen: the list behind it shows its state too, and loads anew when it is seen again, once a load has
 * brought another state than the one before. `shown` is what stood in the row that was pressed.
 */
export function useStateNews(state: string | null | undefined, shown?: Shown['shown']) {
  const last = useRef(shown)
  useEffect(() => {
    if (last.current && state && last.current !== state) noteNews()
    last.current = state ?? last.current
  }, [state])
}
