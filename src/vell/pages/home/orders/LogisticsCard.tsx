import { useAuth } from '@/components/business/session/useAuth'
import { Button } from '@/kit/Button'
import type { CarrierOrder } from '@/services/apis/types'
import { labelOf, LOGISTICS_STATUS } from '@/services/constants'
import { CarriageCard } from './CarriageCard'
import { carrierActions } from './carrierActions'

/** What a carrier moves for a notice. */
export function LogisticsCard({ data }: { data: CarrierOrder }) {
  const { checkAuthority } = useAuth()
  return (
    <CarriageCard
      data={data}
      status={labelOf(LOGISTICS_STATUS, data.expressOrderStatus)}
      buttons={carrierActions(data, checkAuthority).map(({ text, run }) => (
        <Button key={text} type="tertiary" size="md" onPress={() => run(data)}>
          {text}
        </Button>
      ))}
    />
  )
}
