import { Refusal } from '../../refusal'
import { merchants } from '../../records/merchants'
import { back, type PageForm } from '../pageForm'

/** What a store can do without on its staff's workbench. */
const entries: [code: string, name: string][] = [
  ['CRM_MARKETING_CLUE', '线索管理'],
  ['CRM_MARKETING_PRICE', '价库查询'],
  ['CRM_MARKETING_RANK', '排行榜'],
  ['CRM_FEE_CALCULATOR', '费用计算'],
  ['CRM_MARKETING_LEAD_MANAGER', '陪访管理'],
  ['CRM_MARKETING_DASHBOARD', '数据看板'],
  ['CRM_PERFORMANCE_REPAIR', '报修管理'],
  ['CRM_TRANSFER', '调拨'],
  ['CRM_TRANSPORT', '运单'],
]

export const menuForms: PageForm[] = [
  {
    title: '自定义菜单',
    paths: ['/v2/pages/module/manage'],
    about: (visit) => [
      ['门店', visit.merchant.storeName],
      ['生效时间', '店员下次打开应用时'],
    ],
    fields: (visit) =>
      entries.map(([code, name]) => ({
        name: code,
        label: name,
        options: [
          ['shown', '显示'],
          ['hidden', '隐藏'],
        ],
        value: visit.merchant.hiddenMenu?.includes(code) ? 'hidden' : 'shown',
      })),
    actions: () => ({
      保存(visit) {
        const { merchant, account } = visit
        if (account.role !== 'manager') throw new Refusal(403, '只有店长可以修改菜单')
        const hidden = entries.filter(([code]) => visit.value(code) === 'hidden')
        merchants.update(merchant, { hiddenMenu: hidden.map(([code]) => code) })
        return [back]
      },
    }),
  },
]
