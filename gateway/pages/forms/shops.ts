import { listOf } from '@/services/listOf'
import { rankText, shopFigures } from '../../business/shop/shopFigures'
import { leadCalls, leadOrders } from '../../records/leads'
import { classes } from '../../records/models'
import { APPROVED, REJECTED, shopTags, UNDER_REVIEW } from '../../records/shopProfile'
import { storefronts, type LeadNews } from '../../records/storefronts'
import { back, tell, type PageForm, type Step, type Visit } from '../pageForm'

const profileOf = (visit: Visit) => storefronts.find(visit.account.merchantId)?.profile

/** The platform looks at the main photo, and keeps the last one that it liked in force. */
const review =
  (isGranted: boolean) =>
  (visit: Visit): Step[] => {
    const storefront = storefronts.find(visit.account.merchantId)
    const mainPhoto = storefront?.profile.mainPhoto
    if (storefront && mainPhoto) {
      const change = isGranted
        ? { mainPhoto: { ...mainPhoto, checkStatus: APPROVED }, approvedPhoto: mainPhoto }
        : { mainPhoto: { ...mainPhoto, checkStatus: REJECTED, checkRemark: '照片模糊' } }
      storefronts.update(storefront, { profile: { ...storefront.profile, ...change } })
    }
    return [tell('REFRESH_HOME'), { type: 'open', data: '' }]
  }

const leadNews: [LeadNews, string][] = [
  ['all', '所有线索'],
  ['city', '仅本市线索'],
  ['none', '不通知'],
]

export const shopForms: PageForm[] = [
  {
    title: '经营数据',
    paths: ['/v2/pages/merchant/data'],
    about(visit) {
      const shop = storefronts.find(visit.merchant.id)
      if (!shop) return [['数据', '暂无数据']]
      const called = new Set(visit.list(leadCalls).map(({ leadId }) => leadId))
      const taken = visit.list(leadOrders)
      const figures = shopFigures(shop)
      return [
        ['统计截至', shop.rankTime],
        ['昨日访问', `${figures.yesterdayVisit.count} 次`],
        ['7日访问', `${figures.recentSevenDayVisit.count} 次`],
        ['昨日来电', `${figures.yesterdayCall.count} 次`],
        ['7日来电', `${figures.recentSevenDayCall.count} 次`],
        [
          '我的线索',
          `${taken.length} 条，${taken.filter(({ leadId }) => called.has(leadId)).length} 条已联系`,
        ],
        ['城市排名', rankText(shop)],
      ]
    },
  },
  {
    title: '通知设置',
    paths: ['/v2/pages/merchant/config-notice'],
    fields: (visit) => [
      {
        name: 'leadNews',
        label: '新线索通知',
        options: leadNews,
        value: storefronts.find(visit.merchant.id)?.leadNews,
      },
    ],
    actions: () => ({
      保存(visit) {
        const shop = storefronts.find(visit.merchant.id)
        const chosen = leadNews.find(([value]) => value === visit.value('leadNews'))
        if (shop && chosen) storefronts.update(shop, { leadNews: chosen[0] })
        return [back]
      },
    }),
  },
  {
    title: '商户主页',
    playsOthers: true,
    paths: ['/v2/pages/merchant/merchant-detail'],
    about(visit) {
      const profile = profileOf(visit)
      const tags = shopTags.filter(({ id }) => profile?.tagIds.includes(id)).map(({ tagDesc }) => tagDesc)
      const categories = listOf(profile?.categories.map(({ id }) => classes.find(id)?.name))
      return [
        ['店铺名称', visit.merchant.storeName],
        ['特色标签', tags.join('、')],
        ['店铺介绍', profile?.introduction],
        ['仓库位置', visit.merchant.place.fullAddress],
        ['经营品类', categories.join('、')],
      ]
    },
    actions: (visit) =>
      profileOf(visit)?.mainPhoto?.checkStatus === UNDER_REVIEW
        ? { 模拟主图审核通过: review(true), 模拟主图审核不通过: review(false) }
        : {},
  },
]
