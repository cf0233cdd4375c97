import { useEffect, useEffectEvent } from 'react'
import type { LeaseOrder } from '@/services/apis/types'
import { Toast } from '@/services/overlays'
import type { ScreenNavigation } from '@/services/routes'

const over = ['CANCEL', 'APPROVE_IN', 'END']

/** Nobody has to choose how to sign an order that a colleague has cancelled or handed in meanwhile. */
export function useOverSigning(
  order: Pick<LeaseOrder, 'status' | 'statusDesc'> | null | undefined,
  navigation: ScreenNavigation,
) {
  const isOver = over.includes(order?.status ?? '')
  const leave = useEffectEvent(() => {
    Toast.show(`订单${order?.statusDesc ?? '已变化'}`)
    navigation.goBack()
  })
  useEffect(() => {
    if (isOver) leave()
  }, [isOver])
}
