import { useAuth } from '@/components/business/session/useAuth'

/** Whether the user may scan machines: the store's staff and drivers have different authorities for that. */
export function useMayScan() {
  const { checkAuthority } = useAuth()
  return Boolean(checkAuthority('ORDER_NOTICE_VERIFY_SCAN') ?? checkAuthority('ORDER_TRANSPORT_VERIFY_SCAN'))
}
