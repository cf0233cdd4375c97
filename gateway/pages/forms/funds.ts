import { Refusal } from '../../refusal'
import { customers } from '../../seed/customers'
import { funds, isFree, type Fund } from '../../seed/funds'
import { projects } from '../../seed/projects'
import { back, type PageForm, type Visit } from '../pageForm'

function purposeOf({ orderId, projectId }: Fund) {
  if (orderId) return `订单 DD${orderId}`
  return projectId ? projects.get(projectId).name : '尚未使用'
}

const lineOf = (fund: Fund) => `${fund.way} ${fund.amount.toFixed(2)} 元，${purposeOf(fund)}`

/** Money that serves nothing yet can go back to who has paid it. */
const freeFunds = (visit: Visit) => visit.list(funds).filter((fund) => isFree(fund) && fund.amount > 0)

function refund(visit: Visit) {
  const fund = freeFunds(visit).find(({ id }) => id === visit.value('fundId'))
  if (!fund) throw new Refusal(400, '该笔资金已被使用，请重新选择')
  funds.remove(fund)
  return [back]
}

export const fundForms: PageForm[] = [
  {
    title: '资金明细',
    paths: ['/v2/pages/bill/finance-flow', '/v2/pages/bill/finance'],
    about(visit) {
      const customerId = visit.param('sourceId')
      const own = visit
        .list(funds)
        .filter((fund) => fund.amount > 0 && (!customerId || fund.customerId === customerId))
        .sort((one, other) => other.time.localeCompare(one.time))
      if (!own.length) return [['资金', '暂无资金']]
      return own.map((fund) => [
        fund.time.slice(0, 10),
        customerId ? lineOf(fund) : `${customers.get(fund.customerId).name}，${lineOf(fund)}`,
      ])
    },
  },
  {
    title: '退款申请',
    paths: ['/v2/pages/bill/refund'],
    about: (visit) => [['可退资金', `${freeFunds(visit).length} 笔`]],
    fields: (visit) => [
      {
        name: 'fundId',
        label: '退回给承租方',
        options: freeFunds(visit).map(({ id, customerId, amount, time }) => [
          id,
          `${customers.get(customerId).name} ${amount.toFixed(2)} 元（${time.slice(0, 10)}）`,
        ]),
      },
    ],
    actions: (visit) => (freeFunds(visit).length ? { 提交申请: refund } : {}),
  },
  {
    title: '资金转入详情',
    paths: ['/league/finance/account/'],
    about(visit) {
      const fund = visit.find(funds, visit.path.split('/').at(-1))
      if (!fund) return [['资金', '资金不存在']]
      return [
        ['承租方', customers.get(fund.customerId).name],
        ['转入金额', `${fund.amount.toFixed(2)} 元`],
        ['转入方式', fund.way],
        ['关联到', purposeOf(fund)],
        ['时间', fund.time],
      ]
    },
  },
]
