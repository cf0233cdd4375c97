import { useEffect, useRef, useState } from 'react'
import { Loading, showFailure } from '@/services/overlays'

/** What the server asks for a purchase. The latest question wins; one that fails leaves the last answer as it was. */
export function useQuote<Quote>() {
  const [quoted, setQuoted] = useState<Quote>()
  const latest = useRef<object>(undefined)
  useEffect(() => () => void (latest.current = undefined), [])

  return {
    quoted,
    ask(load: () => Promise<Quote>) {
      const own = {}
      latest.current = own
      const unlessOutdated =
        <Value>(take: (value: Value) => void) =>
        (value: Value) => {
          if (latest.current === own) take(value)
        }
      return load().then(unlessOutdated(setQuoted), unlessOutdated(showFailure)).finally(Loading.hold())
    },
    /** Ends the purchase, and drops answers that are still to come. */
    forget() {
      latest.current = undefined
      setQuoted(undefined)
    },
  }
}
