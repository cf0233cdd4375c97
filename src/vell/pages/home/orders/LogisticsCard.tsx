import { useAuth } from '@/components/business/session/useAuth'
import { Button } from '@/kit/Button'
import type { CarrierOrder } from '@/services/apis/types'
import { labelOf, LOGISTICS_STATUS } from '@/services/constants'
import { CarriageCard } from './CarriageCard'
import { carrierActions } from './carrierActions'

const { PENDING, PROCESSING, COMPLETED, UNCONFIRMED, CANCEL } = LOGISTICS_STATUS
const told = [PENDING, COMPLETED, UNCONFIRMED, CANCEL]

/** The states between the dispatch and the end have whole sentences for labels: on a card they are all "under way". */
const statusText = (status: CarrierOrder['expressOrderStatus']) => {
  const isUnderWay = labelOf(LOGISTICS_STATUS, status) && !told.some(({ value }) => value === status)
  return isUnderWay ? PROCESSING.label : labelOf(LOGISTICS_STATUS, status)
}

/** What a carrier moves for a notice. */
export function LogisticsCard({ data }: { data: CarrierOrder }) {
  const { checkAuthority } = useAuth()
  return (
    <CarriageCard
      data={data}
      status={statusText(data.expressOrderStatus)}
      buttons={carrierActions(data, checkAuthority).map(({ text, run }) => (
        <Button key={text} type="tertiary" size="md" onPress={() => run(data)}>
          {text}
        </Button>
      ))}
    />
  )
}
