import type { HeldId, TransportWorkOrder } from '@/services/apis/types'
import { AddressCard } from './AddressCard'
import { DeviceCard } from './DeviceCard'
import { PhoneCard } from './PhoneCard'
import { TrainInfoCard } from './TrainInfoCard'
import { TransportFacts } from './TransportFacts'

type Props = {
  detail: TransportWorkOrder
  setDetail: (detail: TransportWorkOrder) => void
  isExit: boolean
  isVerified: boolean
  deleteTraner: (id: HeldId) => unknown
}

/** The cards below the driver's next step, in a file of their own that loads while he reads the step. */
export const LowerCards = ({ detail, setDetail, isExit, isVerified, deleteTraner }: Props) => (
  <>
    <PhoneCard phone={detail.loadingInfo?.phone} />
    <TrainInfoCard {...detail} isVerified={isVerified} deleteTraner={deleteTraner} />
    <DeviceCard {...{ detail, setDetail, isExit }} noticeMsg={detail.noticeMsg} />
    <AddressCard {...detail} />
    <TransportFacts {...detail} />
  </>
)
