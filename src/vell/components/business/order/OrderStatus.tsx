import { IconCheckCircle } from '@/kit/icons/IconCheckCircle'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { IconWarningCircle } from '@/kit/icons/IconWarningCircle'
import type { LeaseOrder } from '@/services/apis/types'
import { BandGround, StatusBand } from '../screen/StatusBand'

function iconOf(status: LeaseOrder['status']) {
  if (status === 'COMPLETED_SIGN' || status === 'END') return IconCheckCircle
  if (status === 'APPROVE_NO_PASS' || status === 'CANCEL') return IconWarningCircle
  return IconClockCircle
}

const groundStyle = 'height-232'

type Props = Pick<LeaseOrder, 'status' | 'statusDesc'> & { aside?: string }

/** The ground behind an order's first cards. */
export const OrderGround = () => <BandGround style={groundStyle} />

/** An order's state in large letters, over its cards. */
export const OrderStatus = ({ status, statusDesc, aside }: Props) => (
  <StatusBand Icon={iconOf(status)} status={statusDesc} aside={aside} groundStyle={groundStyle} />
)
