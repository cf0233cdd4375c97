import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { notices } from '../seed/notices'

/** Whoever has brought machines for the merchant before is proposed again. */
on(Apis.enter.getMerchantDeliverList, (call) => {
  const known = call.list(notices).flatMap(({ deliverer }) => (deliverer?.logisticsName ? deliverer : []))
  return [...new Map(known.map((party) => [party.logisticsName, party])).values()]
})

on(Apis.enter.updateMerchantDeliver, (call) => {
  const notice = call.record(notices, 'noticeTicketId', '通知单不存在')
  notices.update(notice, {
    deliverer: { logisticsName: call.text('logisticsName'), logisticsPhone: call.text('logisticsPhone') },
  })
  return null
})
