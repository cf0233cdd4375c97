import { numberOf } from '@/services/numberOf'
import { priceOf } from '../../business/sales/prices'
import { rentFor, yuan } from '../../business/money/rent'
import { Refusal } from '../../refusal'
import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { models } from '../../records/models'
import { ask, type PageForm, type Step, type Visit } from '../pageForm'

/** The usual model of each type that the merchant rents out. */
const offered = (visit: Visit) => {
  const isOwn = visit.account.merchantId === EXCAVATOR_MERCHANT
  const own = visit.list(models).filter(({ excavators }) => excavators === isOwn)
  return own.filter(({ spuId }, index) => own.findIndex((model) => model.spuId === spuId) === index)
}

function reckon(visit: Visit): Step[] {
  const [num, days] = [numberOf(visit.value('num')), numberOf(visit.value('days'))]
  if (!(Number.isInteger(num) && num > 0 && Number.isInteger(days) && days > 0)) {
    throw new Refusal(400, '请填写大于0的整数')
  }
  return [ask(visit, { modelId: visit.value('modelId'), num: `${num}`, days: `${days}` })]
}

export const calculatorForms: PageForm[] = [
  {
    title: '费用计算',
    paths: ['/v2/pages/bill/fee-calculator'],
    about(visit) {
      const model = offered(visit).find(({ id }) => id === visit.param('modelId'))
      const [num, days] = [numberOf(visit.param('num')), numberOf(visit.param('days'))]
      if (!model || !num || !days) return []
      const { monthRent: taxMonthPrice, dayRent: taxDayPrice } = model
      const rent = num * rentFor({ leasingDays: days, taxMonthPrice, taxDayPrice }, days)
      return [
        ['设备', `${model.spuName} ×${num}，${days} 天`],
        ['单价', `${model.monthRent} 元/月，${model.dayRent} 元/天`],
        ['租金合计', `${yuan(rent)} 元（含税）`],
      ]
    },
    fields: (visit) => [
      {
        name: 'modelId',
        label: '设备类型',
        options: offered(visit).map(({ id, spuName }) => [id, spuName]),
        value: visit.param('modelId') || undefined,
      },
      { name: 'num', label: '台数', type: 'number', value: visit.param('num') || '1' },
      { name: 'days', label: '租期（天）', type: 'number', value: visit.param('days') || '30' },
    ],
    actions: () => ({ 计算: reckon }),
  },
  {
    title: '价库查询',
    paths: ['/league/query-tool/add-device'],
    about: (visit) =>
      offered(visit).map(({ spuId, spuName }) => {
        const price = priceOf(spuId)
        return [
          spuName,
          `${price?.taxMonthPrice} 元/月，最低 ${price?.taxFloorMonthPrice} 元；${price?.taxDayPrice} 元/天，最低 ${price?.taxFloorDayPrice} 元`,
        ]
      }),
  },
]
