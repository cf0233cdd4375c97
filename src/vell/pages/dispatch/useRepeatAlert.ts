import { useEffect, useEffectEvent } from 'react'
import { Modal } from '@/kit/overlays/Modal'
import type { CarrierOrder } from '@/services/apis/types'
import { push } from '@/services/context'
import { omega } from '@/services/omega'

const dispatched = ['PROCESSING', 'COMPLETED']

/** Warns a user who opens an old push message that the order's vehicles were sent out already. */
export function useRepeatAlert(order: CarrierOrder | undefined, isFromPush: boolean) {
  const isRepeated = isFromPush && dispatched.includes(order?.expressOrderStatus ?? '')
  const tell = useEffectEvent(() => {
    omega.onEvent('rizad_vehicledispatch_repeatnotice_sw')
    const kind = order?.noticeTicketType === 'EXIT_NOTICE' ? 'exit' : 'enter'
    void Modal.alert({
      title: '温馨提醒',
      text: '你已经完成派车操作了~',
      confirmText: '查看详情',
      onConfirm: () =>
        void push('/single-webview', { uri: `/logistics-detail/${kind}/${order?.noticeTicketId}` }),
    })
  })
  useEffect(() => {
    if (isRepeated) tell()
  }, [isRepeated])
}
