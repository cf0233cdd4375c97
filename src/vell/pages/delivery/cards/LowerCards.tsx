import type { HeldId, TransportWorkOrder } from '@/services/apis/types'
import { AddressCard } from './AddressCard'
import { DeviceCard } from './DeviceCard'
import { TrainInfoCard } from './TrainInfoCard'
import { TransportFacts } from './TransportFacts'

type Props = {
  detail: TransportWorkOrder
  setDetail: (detail: TransportWorkOrder) => void
  isExit: boolean
  isVerified: boolean
  deleteTraner: (id: HeldId) => unknown
}

/** What follows on the driver's next step: its file comes while he reads that. */
export const LowerCards = ({ detail, setDetail, isExit, isVerified, deleteTraner }: Props) => (
  <>
    <TrainInfoCard {...detail} isVerified={isVerified} deleteTraner={deleteTraner} />
    <DeviceCard {...{ detail, setDetail, isExit }} noticeMsg={detail.noticeMsg} />
    <AddressCard {...detail} />
    <TransportFacts {...detail} />
  </>
)
