import { StatusBand } from '@/components/business/screen/StatusBand'
import type { ReorganizeTicket } from '@/services/apis/types'
import { constants } from '@/services/constants'

const { HANDLED, ...open } = constants.reorganizedOrder.status

const isOpen = (status?: string | null) => Object.values(open).some((known) => known === status)

/** How far a ticket is. */
export const StatusHeader = ({ ticket: { status, statusDesc } }: { ticket: ReorganizeTicket }) => (
  <StatusBand isDone={status === HANDLED || (isOpen(status) ? false : undefined)} status={statusDesc} />
)
