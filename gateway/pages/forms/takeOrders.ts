import { classes } from '../../records/models'
import { storefronts } from '../../records/storefronts'
import { back, tell, type PageForm, type Visit } from '../pageForm'

const storefrontOf = (visit: Visit) => storefronts.find(visit.account.merchantId)

/** The assistant takes leads near the merchant's warehouse by itself while it is switched on. */
const switchTo = (takesOrders: boolean) => (visit: Visit) => {
  const storefront = storefrontOf(visit)
  if (storefront) {
    const { profile } = storefront
    const assistedIds = takesOrders ? profile.categories.map(({ id }) => id) : []
    storefronts.update(storefront, { takesOrders, profile: { ...profile, assistedIds } })
  }
  return [tell('TAKE_ORDER_STATUS_CHANGE'), back]
}

/** The shop's categories, and for which of them the assistant works. */
function categoriesOf(visit: Visit) {
  const { categories = [], assistedIds = [] } = storefrontOf(visit)?.profile ?? {}
  const served = categories.filter(({ id }) => assistedIds.includes(id))
  return { names: served.map(({ id }) => classes.get(id).name), isPartly: served.length < categories.length }
}

export const takeOrderForms: PageForm[] = [
  {
    title: '接单设置',
    paths: ['/v2/pages/merchant/acceptor-setting'],
    about: (visit) => [
      ['接单助手', storefrontOf(visit)?.takesOrders ? '已开通' : '未开通'],
      ['接单品类', categoriesOf(visit).names.join('、') || '未设置'],
      ['账户余额', `${storefrontOf(visit)?.balance ?? 0} 元`],
    ],
    actions: (visit) =>
      storefrontOf(visit)?.takesOrders
        ? {
            ...(categoriesOf(visit).isPartly && { 接收全部经营品类: switchTo(true) }),
            关闭接单助手: switchTo(false),
          }
        : { 开通接单助手: switchTo(true) },
  },
]
