import { useState } from 'react'

export type Opened = {
  uri?: string
  /** Gives the address anew, as `freshAddress` does. */
  renew?: () => Promise<string | undefined>
}

/** How far a file has come, and the address to open it by. After a failure that may have run out. */
export function useOpenedFile({ uri, renew }: Opened) {
  const [address, setAddress] = useState(uri)
  const [state, setState] = useState<'asking' | 'loading' | 'shown' | 'failed'>(uri ? 'loading' : 'failed')
  const retry = async () => {
    setState('asking')
    // Where no other can be had, the old one may open after all.
    const fresh = await renew?.().catch(() => undefined)
    setAddress(fresh ?? uri)
    setState('loading')
  }
  return {
    address,
    state,
    retry: uri ? retry : undefined,
    onLoad: () => setState('shown'),
    onError: () => setState('failed'),
  }
}
