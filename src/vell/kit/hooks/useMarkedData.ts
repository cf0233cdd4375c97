import { useLayoutEffect, useRef } from 'react'

type Held<Data> = { data?: Data; setData: (data?: Data) => void }

/**
 * Changes the cached answer of a request until the next one comes. `change` always works on the newest answer, also
 * when a search screen calls it that was opened before that answer came.
 */
export function useMarkedData<Data>(request: Held<Data>) {
  const newest = useRef(request)
  useLayoutEffect(() => void (newest.current = request))
  return {
    newest: () => newest.current.data,
    change(make: (data: Data) => Data) {
      const { data, setData } = newest.current
      if (data !== undefined) setData(make(data))
    },
  }
}
