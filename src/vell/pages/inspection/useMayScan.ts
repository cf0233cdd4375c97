import { useAuth } from '@/components/business/session/useAuth'

/** Staff of the store and drivers hold different authorities for the same work. */
export function useMayScan() {
  const { checkAuthority } = useAuth()
  return Boolean(checkAuthority('ORDER_NOTICE_VERIFY_SCAN') ?? checkAuthority('ORDER_TRANSPORT_VERIFY_SCAN'))
}
