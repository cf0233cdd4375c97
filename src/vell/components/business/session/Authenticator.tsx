import type { ReactNode } from 'react'
import { useAuth } from './useAuth'

/** Shows its content only to a user who holds the authority. */
export function Authenticator({ code, children }: { code: string; children?: ReactNode }) {
  return useAuth().checkAuthority(code) ? children : null
}
