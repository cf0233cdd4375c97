import { rankText } from '../../business/shop/shopFigures'
import { cardPacks, cards } from '../../records/cards'
import { leadOrders, leads } from '../../records/leads'
import { receipts } from '../../records/receipts'
import { serviceCharges } from '../../records/serviceCharges'
import { storefronts } from '../../records/storefronts'
import { today } from '../../time'
import { back, type PageForm, type Visit } from '../pageForm'

const shopAt = (visit: Visit) => storefronts.find(visit.merchant.id)

/** What the merchant has paid in and spent on the platform, the newest first. */
function movementsOf(visit: Visit): [string, string][] {
  const packs = visit.list(cards).map(({ packId, boughtAt: time, ...card }) => {
    const { name, price, discount } = cardPacks.get(packId)
    return { ...card, time, paid: price - discount, bought: `购买${name}`, returned: `${name}退款` }
  })
  const taken = visit.list(leadOrders).map((order) => {
    const { title } = leads.get(order.leadId)
    return { ...order, bought: `购买线索：${title}`, returned: `线索退款：${title}` }
  })
  const purchases = [...packs, ...taken].flatMap((purchase) => {
    const { time, refundedAt, paid, fromWechat, bought, returned } = purchase
    const way = fromWechat ? `（微信支付 ${fromWechat} 元）` : ''
    return [
      { time, text: bought + way, amount: -paid },
      ...(refundedAt ? [{ time: refundedAt, text: returned + way, amount: paid }] : []),
    ]
  })
  const paidIn = visit
    .list(receipts)
    .filter(({ kind }) => kind === 'recharge')
    .map(({ time, amount }) => ({ time, text: '账户充值', amount }))
  const rows = [...purchases, ...paidIn].filter(({ amount }) => amount)
  if (!rows.length) return [['收支', '暂无记录']]
  return rows
    .sort((one, other) => other.time.localeCompare(one.time))
    .map(({ time, text, amount }) => [
      time.slice(0, 10),
      `${text} ${amount > 0 ? '+' : ''}${amount.toFixed(2)} 元`,
    ])
}

const chargePath = '/league/service-charge/tenant'

/** What a merchant has to do with the platform about money. */
export const accountForms: PageForm[] = [
  {
    title: '商户账户',
    paths: ['/v2/pages/merchant/account'],
    about: (visit) => [['账户余额', `${shopAt(visit)?.balance ?? 0} 元`], ...movementsOf(visit)],
    actions: () => ({
      去充值: () => [
        { type: 'push', data: { uri: '/v2/pages/merchant/recharge', webview: '/single-webview' } },
      ],
    }),
  },
  { title: '消费记录', paths: ['/v2/pages/merchant/billing-record'], about: movementsOf },
  {
    title: '商户榜单',
    paths: ['/v2/pages/merchant/rank'],
    about(visit) {
      const shop = shopAt(visit)
      if (!shop) return [['排名', '暂无排名']]
      return [
        ['城市', visit.merchant.place.cityName],
        ['排名', rankText(shop)],
        ['更新时间', shop.rankTime],
      ]
    },
  },
  {
    title: '每日签到',
    paths: ['/v2/pages/merchant/checkin'],
    about: (visit) => [['今日', shopAt(visit)?.signedOn === today() ? '已签到' : '未签到']],
    actions: (visit) =>
      shopAt(visit)?.signedOn === today()
        ? {}
        : {
            签到(visit) {
              const shop = shopAt(visit)
              if (shop) storefronts.update(shop, { signedOn: today() })
              return [back]
            },
          },
  },
  {
    title: '服务费账单',
    paths: [chargePath, `${chargePath}/`],
    about(visit) {
      const one = visit.find(serviceCharges, visit.path.split('/').at(-1))
      const rows = (one ? [one] : visit.list(serviceCharges)).map(
        ({ name, serviceChargeAmount, isConfirmed }): [string, string] => [
          name,
          `${serviceChargeAmount} 元，${isConfirmed ? '已确认' : '待确认'}`,
        ],
      )
      return rows.length ? rows : [['账单', '暂无账单']]
    },
    actions(visit) {
      const one = visit.find(serviceCharges, visit.path.split('/').at(-1))
      if (!one || one.isConfirmed) return {}
      return {
        确认账单() {
          serviceCharges.update(one, { isConfirmed: true })
          return [back]
        },
      }
    },
  },
]
