import type { ReactNode } from 'react'
import { css } from '@/kit/css'
import { IconCheckCircle } from '@/kit/icons/IconCheckCircle'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { IconWarningCircle } from '@/kit/icons/IconWarningCircle'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { LeaseOrder } from '@/services/apis/types'

function StatusIcon({ status }: Pick<LeaseOrder, 'status'>) {
  const look = { width: 24, height: 24, style: css('text-primary') }
  if (status === 'COMPLETED_SIGN' || status === 'END') return <IconCheckCircle {...look} />
  if (status === 'APPROVE_NO_PASS' || status === 'CANCEL') return <IconWarningCircle {...look} />
  return <IconClockCircle {...look} />
}

type Props = Pick<LeaseOrder, 'status' | 'statusDesc'> & { children?: ReactNode }

/** An order's state in large letters, over its cards. */
export function OrderStatus({ status, statusDesc, children }: Props) {
  return (
    <View style="row wrap items-center gap-8 ph-16 pt-16 pb-4">
      <StatusIcon status={status} />
      <Text role="heading" style="text-20 text-500">
        {statusDesc || '-'}
      </Text>
      {children}
    </View>
  )
}
