import type { TakeOrderStatus } from '@/services/apis/types'

const ON = 2
/** Spelled as the tracking knows them. */
const pointOf = (what: string) => `vell_appm_me_tab_merchant_account_take_order_${what}_ck`

const settings = '/v2/pages/merchant/acceptor-setting'

/** What the assistant that takes leads says; nothing for merchants who are not offered it. */
export function takeOrderOffer(status: TakeOrderStatus | null | undefined) {
  if (status?.gray !== true) return undefined
  if (status.takeOrderStatus !== ON) {
    return { tip: '精准推荐 客户来找', button: '去开启', point: pointOf('tips'), uri: settings }
  }
  if (status.amountInsufficient) {
    return {
      tip: '余额不足，接单已暂停',
      button: '去充值',
      point: pointOf('recharge'),
      uri: '/v2/pages/merchant/recharge',
    }
  }
  return {
    tip: `累计接收${status.totalOrderNum ?? 0}条线索`,
    button: '查看',
    point: pointOf('tips2'),
    uri: settings,
  }
}
