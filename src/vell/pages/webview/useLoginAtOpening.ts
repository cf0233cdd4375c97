import { useState } from 'react'
import { store } from '@/services/store'

/** The login for a page's address. It stays as it was: a page must not load anew when the user's flag comes in. */
export function useLoginAtOpening() {
  const [login] = useState(() => ({ token: store.state.token, flag: store.state.flag }))
  return login
}
