import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'
import { LOGISTICS_METHODS } from '@/services/constants'
import { useClosingSignals } from '../useClosingSignals'
import { SelfPickup } from './SelfPickup'
import { VehicleInspection } from './VehicleInspection'

/** Where an entry's machines are inspected on the site, before the customer confirms that they came. */
export default function InspectionDetailEnter({ route }: ScreenProps<'/inspection/detail/enter'>) {
  const params = route.params ?? {}
  useClosingSignals('enter')
  const method = Number(params.logisticsMethods)
  const { SELF_PICKUP, MERCHANT } = LOGISTICS_METHODS
  const Inspection =
    method === SELF_PICKUP.value || method === MERCHANT.value ? SelfPickup : VehicleInspection
  return (
    <Page>
      <Header />
      <Inspection key={`${params.noticeId} ${params.transportWorkOrderCode}`} params={params} />
    </Page>
  )
}
