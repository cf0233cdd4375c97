import type { CarrierOrder } from '@/services/apis/types'
import { AUTH } from '@/services/constants/authority'
import { push } from '@/services/context'
import { objectToQuery } from '@/services/objectToQuery'
import { omega } from '@/services/omega'

const { redispatch, dispatch, viewCar } = AUTH.order.logistics

function openDetail({ expressOrderId, noticeTicketId, noticeTicketType }: CarrierOrder) {
  omega.onEvent('rizad_logistics_detail_ck')
  const kind = noticeTicketType === 'EXIT_NOTICE' ? 'exit' : 'enter'
  const notice = encodeURIComponent(String(noticeTicketId ?? ''))
  return push('/single-webview', {
    uri: `/logistics-detail/${kind}/${notice}?${objectToQuery({ expressOrderId })}`,
  })
}

const actions = [
  {
    text: '修改派车信息',
    right: redispatch,
    fits: ({ enableRedispatch }: CarrierOrder) => enableRedispatch === true,
    run: ({ expressOrderId }: CarrierOrder) => push('/dispatch/detail', { expressOrderId, isEdit: true }),
  },
  {
    text: '前往派车',
    right: dispatch,
    fits: ({ expressOrderStatus }: CarrierOrder) => expressOrderStatus === 'PENDING',
    run: ({ expressOrderId }: CarrierOrder) => push('/dispatch/detail', { expressOrderId }),
  },
  {
    text: '查看详情',
    right: viewCar,
    fits: ({ expressOrderStatus }: CarrierOrder) =>
      expressOrderStatus !== 'PENDING' && expressOrderStatus !== 'CANCEL',
    run: openDetail,
  },
]

/** What a carrier's user may do about an order as it stands. */
export const carrierActions = (order: CarrierOrder, can: (code: string) => unknown) =>
  actions.filter(({ right, fits }) => fits(order) && can(right.value))
