import { useAuth } from '@/components/business/session/useAuth'
import { Button } from '@/kit/Button'
import type { TransportWorkOrder } from '@/services/apis/types'
import { labelOf, TRANSPORT_STATUS } from '@/services/constants'
import { AUTH } from '@/services/constants/authority'
import { push } from '@/services/context'
import { CarriageCard } from './CarriageCard'

/** What one vehicle moves. */
export function TransportCard({ data }: { data: TransportWorkOrder }) {
  const { checkAuthority } = useAuth()
  const { transportWorkOrderId, transportWorkOrderStatus: status } = data
  const isOpen = status !== 'CANCEL' && checkAuthority(AUTH.order.transport.view.value)
  const button = (
    <Button
      key="open"
      type="tertiary"
      size="md"
      onPress={() => push('/delivery/detail', { transportWorkOrderId })}
    >
      查看详情
    </Button>
  )
  return (
    <CarriageCard data={data} status={labelOf(TRANSPORT_STATUS, status)} buttons={isOpen ? [button] : []} />
  )
}
