import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { Refusal } from '../refusal'
import { notices } from '../records/notices'

/** Whoever has brought machines for the merchant before is proposed again. */
on(Apis.enter.getMerchantDeliverList, (call) => {
  const known = call.list(notices).flatMap(({ deliverer }) => (deliverer?.logisticsName ? deliverer : []))
  return [...new Map(known.map((party) => [party.logisticsName, party])).values()]
})

on(Apis.enter.updateMerchantDeliver, (call) => {
  const notice = call.record(notices, 'noticeTicketId', '通知单不存在')
  if (notice.stage === 'cancelled' || notice.stage === 'done') {
    throw new Refusal(400, '通知单已结束，不可修改配送信息')
  }
  notices.update(notice, {
    deliverer: { logisticsName: call.text('logisticsName'), logisticsPhone: call.text('logisticsPhone') },
  })
  return null
})
