import { Badge } from '@/kit/Badge'
import type { BadgeProps } from '@/kit/Badge'
import type { ClueRecord, ClueTransferStatus } from '@/services/apis/types'

type Look = { text: string; color: BadgeProps['color'] }

const transferred: Look = { text: '已转派', color: 'grey' }

const looks: Partial<Record<ClueTransferStatus, Look>> = {
  SM_TRANSFER_UNDERWAY: { text: '待审批', color: 'orange' },
  BD_TRANSFER_UNDERWAY: { text: '待转派', color: 'orange' },
  INITIATOR_TRANSFER_RECEIVING: transferred,
  INITIATOR_TRANSFERRED: transferred,
  RECEIVER_TRANSFER_RECEIVING: { text: '待分配', color: 'red' },
  RECEIVER_TRANSFERRED: { text: '门店转入', color: 'blue' },
}

/** In the corner of a lead's card: how far its way to another store is. */
export function TransferBadge({ status }: { status: ClueRecord['transferDisplayStatus'] }) {
  const look = status ? looks[status] : undefined
  if (!look) return null
  return (
    <Badge
      color={look.color}
      style="absolute top-0 right-0 ph-8 pv-2 rounded-top-right-8 rounded-bottom-left-8"
    >
      {look.text}
    </Badge>
  )
}
