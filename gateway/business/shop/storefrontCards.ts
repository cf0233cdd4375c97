import type { TangramCard } from '@/services/apis/types'
import type { Call } from '../../endpoints'
import { memberOf } from '../../memberOf'
import { picture } from '../../platform/pictures'
import { articles } from '../../records/articles'
import { leadCalls, leadOrders, leads, type LeadCall } from '../../records/leads'
import type { Merchant } from '../../records/merchants'
import { messages, newestFirst } from '../../records/messages'
import { missingIn } from '../../records/shopProfile'
import type { Storefront } from '../../records/storefronts'
import { callsOf, marketLead, offerStatus, orderOf, takenLead } from './leadRecord'
import { newsArticle } from './newsArticle'
import { shopFigures } from './shopFigures'

type Shop = { call: Call; merchant: Merchant; storefront: Storefront }

const web = (uri: string) => ({ pageName: '/single-webview', params: JSON.stringify({ uri }) })
const screen = (pageName: string, params = {}) => ({ pageName, params: JSON.stringify(params) })

const entry = (
  call: Call,
  prominentId: string,
  name: string,
  icon: string,
  colour: string,
  action: object,
  tagText?: string,
) => ({
  prominentId,
  name,
  url: call.address(picture.icon(icon, colour)),
  action,
  tag: tagText ? { tagText } : undefined,
})

/** What the merchant still has to do for his shop. */
const todos = [
  {
    id: '1',
    title: '上传店铺主图',
    content: '审核通过后，店铺可在平台首页获得推广',
    config: { buttonText: '去上传', action: screen('/merchant/manage/form', { field: 'storePics' }) },
  },
  {
    id: '2',
    title: '开启智能接单',
    content: '合适的线索会自动推送给您',
    config: { buttonText: '去开启', action: web('/v2/pages/merchant/acceptor-setting') },
  },
]

const guides = [
  ['1', '完善店铺资料', '资料越完整，排名越靠前', '去完善', '/merchant/manage/summary'],
  ['2', '领取第一条线索', '线索大厅每天更新', '去看看', '/merchant/lead/list'],
] as const

const group = (cardId: string, title: string, data: TangramCard[], rest: TangramCard = {}): TangramCard => ({
  type: 'listGroup',
  cardId,
  title,
  layout: 'vertical',
  data,
  ...rest,
})

/** The leads that this merchant can have, the newest first. */
const leadsForSale = ({ call }: Shop) =>
  call.list(leads).filter((lead) => offerStatus(call, lead) === 1 && !orderOf(call, lead))

const newLeads = (shop: Shop): TangramCard[] =>
  leadsForSale(shop)
    .slice(0, 2)
    .map((lead) => ({ type: 'leadCard', cardId: `lead_${lead.id}`, data: marketLead(shop.call, lead) }))

/** The merchant's own leads whose customers he has not spoken to yet. */
const openLeads = ({ call }: Shop): TangramCard[] =>
  call
    .list(leads)
    .filter((lead) => orderOf(call, lead)?.status === 10 && callsOf(call, lead).every((row) => !row.duration))
    .slice(0, 2)
    .map((lead) => ({ type: 'leadRecordCard', cardId: `record_${lead.id}`, data: takenLead(call, lead) }))

function callRecord(call: Call, { id, leadId, number, time, duration }: LeadCall): TangramCard {
  const { title, place, phone } = leads.get(leadId)
  const isAnswered = (row: LeadCall) => row.leadId === leadId && row.isOutgoing && row.time > time
  return {
    type: 'callRecordCard',
    cardId: `call_${id}`,
    data: {
      pickupLocation: place.districtName,
      requireDeviceDesc: title.replace(place.districtName, ''),
      privateNumber: number,
      leadsInfoId: leadId,
      customerPhoneSuffix: phone.slice(-4),
      dateTime: time,
      callDetail: {
        callStatus: duration ? 2 : 1,
        callStatusDesc: duration ? '已接通' : '未接来电',
        hasCallBack: call.list(leadCalls).some(isAnswered),
      },
    },
  }
}

const lastCalls = ({ call }: Shop) =>
  call
    .list(leadCalls)
    .filter(({ isOutgoing }) => !isOutgoing)
    .toSorted((one, other) => other.time.localeCompare(one.time))
    .slice(0, 1)
    .map((row) => callRecord(call, row))

const articleCards = ({ call }: Shop) =>
  call
    .list(articles)
    .slice(0, 3)
    .map(({ id, title, picture: cover }, index) => ({
      id,
      mainImage: call.address(cover),
      postType: index === 1 ? 2 : 1,
      title,
      authorPicture: call.address(picture.icon('hard-hat', 'ff8a1f')),
      authorNickname: '行业观察',
      behaviorInfo: { exposureCount: 1280 - index * 317 },
    }))

const lastMessages = ({ call }: Shop) =>
  JSON.stringify({
    // A task that is done is no news any more.
    message_list: newestFirst(call.list(messages))
      .filter(({ outcome }) => !outcome?.())
      .slice(0, 3)
      .map(({ id, title, content }) => ({
        id,
        title,
        content,
        navigate: { pageName: '/message/newlist', params: {} },
      })),
  })

/** The shop's figures by the names that their card reads. */
const report = (storefront: Storefront) =>
  Object.fromEntries(
    Object.entries(shopFigures(storefront)).flatMap(([name, { count, rate, trend }]) => [
      [`${name}Count`, count],
      [`${name}CountChangeRate`, rate],
      [`${name}CountChangeRateTrend`, trend],
    ]),
  )

const home = (shop: Shop): TangramCard[] => {
  const { call, merchant, storefront } = shop
  const { todosDone, profile, takesOrders } = storefront
  // The merchant may do some tasks without opening them from this list.
  const done = [...todosDone, profile.mainPhoto && '1', takesOrders && '2']
  const openTodos = todos.filter(({ id }) => !done.includes(id))
  return [
    {
      type: 'announcementCard',
      cardId: 'announcement',
      data: [
        { show: false, content: '春节期间物流安排' },
        {
          show: true,
          content: '平台将于本周日凌晨 1:00 至 3:00 进行系统维护，请提前安排工作。',
          url: 'ovplinth://app/message/newlist',
        },
      ],
    },
    {
      type: 'kingkong',
      cardId: 'entries',
      data: [
        entry(call, '1', '线索大厅', 'megaphone', '2f6bff', screen('/merchant/lead/list'), '上新'),
        entry(call, '2', '我的线索', 'phone-call', '14a67c', screen('/merchant/lead/record')),
        entry(call, '3', '店铺资料', 'store', 'ff8a1f', screen('/merchant/manage/summary')),
        entry(call, '4', '费用计算', 'calculator', '7a5cff', web('/v2/pages/bill/fee-calculator')),
      ],
    },
    { type: 'messageCard', cardId: 'messages', businessParams: lastMessages(shop) },
    group(
      'todo_card',
      '待办事项',
      openTodos.map((todo) => ({ type: 'todoCard', cardId: `todo_${todo.id}`, data: todo })),
      {
        emptyText: '都处理完了，去{线索大厅}看看',
        action: screen('/merchant/lead/list'),
        moreText: '去线索大厅',
      },
    ),
    {
      type: 'statisticCard',
      cardId: 'statistic',
      data: { date: storefront.rankTime.slice(5, 16), ...report(storefront) },
    },
    group('call_record_list', '客户来电', lastCalls(shop), {
      moreText: '全部来电',
      action: screen('/merchant/lead/record', { dataType: 2 }),
    }),
    group('lead_record_list', '待跟进线索', openLeads(shop), {
      moreText: '全部线索',
      action: screen('/merchant/lead/record'),
    }),
    group('lead_list', '最新线索', newLeads(shop), {
      desc: `{${leadsForSale(shop).length}}条在线`,
      emptyText: '暂时没有新线索',
      moreText: '查看全部线索',
      action: screen('/merchant/lead/list'),
    }),
    { type: 'bannerV2', cardId: 'banner', data: { adid: 'HOME01' } },
    group(
      'info_list',
      '新手指引',
      guides.map(([id, title, desc, buttonText, pageName]) => ({
        type: 'introduce',
        cardId: `introduce_${id}`,
        data: {
          id,
          title,
          desc,
          buttonText,
          status: storefront.guidesDone.includes(id) ? 1 : 0,
          action: screen(pageName),
        },
      })),
    ),
    {
      type: 'commonCard',
      cardId: 'profile',
      data: {
        progress: 100 - missingIn(storefront.profile).length * 20,
        title: '店铺资料完整度',
        desc: `完善后${merchant.place.cityName}客户更容易找到您`,
        buttonText: '去完善',
        action: screen('/merchant/manage/summary'),
      },
    },
    {
      type: 'contentFloor',
      cardId: 'content',
      data: {
        id: '81',
        title: '经营参考',
        cardInfo: { cardDesc: '同行都在看', recommendContents: articleCards(shop) },
      },
    },
  ]
}

const service = ({ call }: Shop): TangramCard[] => [
  {
    type: 'kingkong',
    cardId: 'services',
    data: [
      entry(call, '11', '失信查询', 'shield-alert', 'e5484d', web('/v2/pages/tools/dishonest')),
      entry(call, '12', '接单设置', 'bot', 'ff8a1f', web('/v2/pages/merchant/acceptor-setting')),
      entry(call, '13', '行业资讯', 'newspaper', '2f6bff', screen('/merchant/news/list')),
      entry(call, '14', '费用计算', 'calculator', '7a5cff', web('/v2/pages/bill/fee-calculator')),
      entry(call, '15', '优惠券', 'ticket-percent', 'e5484d', screen('/merchant/coupon/list')),
    ],
  },
  {
    type: 'tile',
    cardId: 'tiles',
    data: {
      tileArranges: [
        { rows: [{ ads: [{ adid: 'TILE01' }, { adid: 'TILE02' }] }, { ads: [{ adid: 'TILE03' }] }] },
        { rows: [{ ads: [{ adid: 'TILE02' }] }, { ads: [{ adid: 'TILE01' }] }] },
      ],
    },
  },
  {
    type: 'swiperGroup',
    cardId: 'tips',
    height: '40',
    data: ['下雨天装卸设备，请检查绑带和坡板。', '低温天气请在入库前为电动设备充满电。'].map(
      (content, index) => ({
        type: 'announcementCard',
        cardId: `tip_${index}`,
        data: { show: true, content },
      }),
    ),
  },
  group(
    'news',
    '行业资讯',
    call
      .list(articles)
      .slice(0, 2)
      .map((article) => ({
        type: 'newsCard',
        cardId: `news_${article.id}`,
        data: newsArticle(call, article),
      })),
    { moreText: '更多资讯', action: screen('/merchant/news/list') },
  ),
]

const figures = ({ call, storefront }: Shop) => [
  {
    name: '我的线索',
    value: call.list(leadOrders).length,
    unit: '条',
    action: screen('/merchant/lead/record'),
  },
  {
    name: '7日访问',
    value: shopFigures(storefront).recentSevenDayVisit.count,
    unit: '次',
    desc: '最近七天打开过店铺主页的客户人次',
  },
  {
    name: '7日来电',
    value: shopFigures(storefront).recentSevenDayCall.count,
    unit: '次',
    action: web('/v2/pages/merchant/data'),
  },
]

const me = (shop: Shop): TangramCard[] => [
  group(
    'figures',
    '经营概览',
    figures(shop).map((figure, index) => ({
      type: 'critical',
      cardId: `figure_${index}`,
      data: { ...figure, criticalDataId: String(index + 1) },
    })),
    { layout: 'horizontal', itemGap: 0 },
  ),
]

/** The scenes by the number that the app asks with. */
const scenes: Record<string, typeof home> = { 2: home, 4: service, 5: me }

export const cardsOf = (scene: string, shop: Shop) => memberOf(scenes, scene)?.(shop) ?? []
