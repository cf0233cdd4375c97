import type { TangramCard } from '@/services/apis/types'
import { memberOf } from '../memberOf'
import { picture } from '../pictures'
import type { Merchant } from './merchants'
import type { Storefront } from './storefronts'

const web = (uri: string) => ({ pageName: '/single-webview', params: JSON.stringify({ uri }) })
const screen = (pageName: string) => ({ pageName, params: '{}' })

type Address = (path: string) => string

const entry = (
  address: Address,
  prominentId: string,
  name: string,
  icon: string,
  colour: string,
  action: object,
) => ({
  prominentId,
  name,
  url: address(picture.icon(icon, colour)),
  action,
})

const home = (merchant: Merchant, storefront: Storefront, address: Address): TangramCard[] => [
  {
    type: 'announcementCard',
    cardId: 'announcement',
    data: [
      { show: true, content: '平台将于本周日凌晨 1:00 至 3:00 进行系统维护，请提前安排工作。', url: '' },
    ],
  },
  {
    type: 'kingkong',
    cardId: 'entries',
    data: [
      entry(address, '1', '线索大厅', 'megaphone', '2f6bff', screen('/merchant/lead/list')),
      entry(address, '2', '我的线索', 'phone-call', '14a67c', screen('/merchant/lead/record')),
      entry(address, '3', '店铺资料', 'store', 'ff8a1f', screen('/merchant/manage/summary')),
      entry(address, '4', '费用计算', 'calculator', '7a5cff', web('/v2/pages/bill/fee-calculator')),
    ],
  },
  {
    type: 'statisticCard',
    cardId: 'statistic',
    data: {
      date: storefront.rankTime.slice(5, 16),
      yesterdayVisitCount: storefront.visits[0],
      yesterdayVisitCountChangeRate: '12%',
      yesterdayVisitCountChangeRateTrend: 1,
      yesterdayCallCount: storefront.calls[0],
      yesterdayCallCountChangeRate: '20%',
      yesterdayCallCountChangeRateTrend: 2,
      recentSevenDayVisitCount: storefront.visits[1],
      recentSevenDayVisitCountChangeRate: '8%',
      recentSevenDayVisitCountChangeRateTrend: 1,
      recentSevenDayCallCount: storefront.calls[1],
    },
  },
  { type: 'bannerV2', cardId: 'banner', data: { adid: 'HOME01' } },
  {
    type: 'listGroup',
    cardId: 'info_list',
    title: '新手指引',
    desc: '查看全部',
    action: web('/v2/pages/merchant/guide'),
    layout: 'vertical',
    data: [
      ['1', '完善店铺资料', '资料越完整，排名越靠前', '去完善', '/merchant/manage/summary'],
      ['2', '领取第一条线索', '线索大厅每天更新', '去看看', '/merchant/lead/list'],
    ].map(([id, title, desc, buttonText, pageName = '']) => ({
      type: 'introduce',
      cardId: `introduce_${id}`,
      data: {
        id,
        title,
        desc,
        buttonText,
        status: storefront.guidesDone.includes(String(id)) ? 1 : 0,
        action: screen(pageName),
      },
    })),
  },
  {
    type: 'commonCard',
    cardId: 'profile',
    data: {
      progress: 100 - storefront.missingColumns.length * 20,
      title: '店铺资料完整度',
      desc: `完善后${merchant.place.cityName}客户更容易找到您`,
      buttonText: '去完善',
      action: screen('/merchant/manage/summary'),
    },
  },
]

const service = (_merchant: Merchant, _storefront: Storefront, address: Address): TangramCard[] => [
  {
    type: 'kingkong',
    cardId: 'services',
    data: [
      entry(address, '11', '失信查询', 'shield-alert', 'e5484d', web('/v2/pages/tools/dishonest')),
      entry(address, '12', '二手设备', 'forklift', 'ff8a1f', web('/v2/pages/tools/second-hand')),
      entry(address, '13', '行业资讯', 'newspaper', '2f6bff', screen('/merchant/news/list')),
      entry(address, '14', '费用计算', 'calculator', '7a5cff', web('/v2/pages/bill/fee-calculator')),
    ],
  },
]

/** The scenes by the number that the app asks with. */
const scenes: Record<string, typeof home> = { 2: home, 4: service }

export const cardsOf = (scene: string, merchant: Merchant, storefront: Storefront, address: Address) =>
  memberOf(scenes, scene)?.(merchant, storefront, address) ?? []
