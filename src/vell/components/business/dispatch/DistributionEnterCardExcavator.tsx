import type { StylePart } from '@/kit/css'
import type { EnterDispatch } from '@/services/apis/types'
import { dayText } from '@/services/dates'
import { DispatchCard, methodRow, personRow } from './DispatchCard'

type Props = EnterDispatch & { style?: StylePart }

/** What an entry notice says of the way to the site. */
export const DistributionEnterCardExcavator = ({
  projectName,
  useCarAddress,
  receiverOnSite,
  deliveryDate,
  logisticsMethod,
  style,
}: Props) => (
  <DispatchCard
    title={projectName || useCarAddress?.addressName}
    address={useCarAddress?.fullAddress}
    rows={[
      { label: '预计交付日期', value: dayText(deliveryDate) },
      receiverOnSite ? personRow('现场联系人', receiverOnSite.personName, receiverOnSite.phoneNo) : false,
      methodRow(logisticsMethod),
    ]}
    style={style}
  />
)
