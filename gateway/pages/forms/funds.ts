import { freeMoney, moveMoney } from '../../business/money/freeMoney'
import { yuan } from '../../business/money/rent'
import { Refusal } from '../../refusal'
import { customers } from '../../records/customers'
import { funds, type Fund } from '../../records/funds'
import { projects } from '../../records/projects'
import { linkTo } from '../links'
import { back, type PageForm, type Row, type Visit } from '../pageForm'
import { refundStates } from './leadRefunds'

function purposeOf({ orderId, projectId, refund }: Fund) {
  if (orderId) return `订单 DD${orderId}`
  if (projectId) return projects.get(projectId).name
  return refund === undefined ? '尚未使用' : `申请退款：${refundStates[refund]}`
}

const lineOf = (fund: Fund) => `${fund.way} ${fund.amount.toFixed(2)} 元，${purposeOf(fund)}`

const detailPath = '/league/finance/account/'

const rowOf = (fund: Fund, text: string): Row => [
  fund.time.slice(0, 10),
  linkTo({ uri: detailPath + fund.id }, text),
]

const newestFirst = (rows: Fund[]) => rows.sort((one, other) => other.time.localeCompare(one.time))

const nameOf = ({ customerId }: Fund) => customers.get(customerId).name

function askBack(visit: Visit) {
  if (!visit.value('fundId')) throw new Refusal(400, '请选择要退回的资金')
  const free = freeMoney(visit.merchant.id).find(({ fund }) => fund.id === visit.value('fundId'))
  if (!free) throw new Refusal(400, '该笔资金已被使用，请重新选择')
  moveMoney(free.fund, free.amount, { refund: 0 })
  return [back]
}

const fundAt = (visit: Visit) => visit.find(funds, visit.path.split('/').at(-1))

const answer = (refund: Fund['refund']) => (visit: Visit) => {
  const fund = fundAt(visit)
  if (fund?.refund === 0) funds.update(fund, { refund })
  return [back]
}

export const fundForms: PageForm[] = [
  {
    title: '资金明细',
    paths: ['/v2/pages/bill/finance-flow', '/v2/pages/bill/finance'],
    about(visit) {
      const customerId = visit.param('sourceId')
      const own = visit.list(funds).filter((fund) => !customerId || fund.customerId === customerId)
      if (!own.length) return [['资金', '暂无资金']]
      return newestFirst(own).map((fund) =>
        rowOf(fund, customerId ? lineOf(fund) : `${nameOf(fund)}，${lineOf(fund)}`),
      )
    },
  },
  {
    title: '退款申请',
    paths: ['/v2/pages/bill/refund'],
    about: (visit) => [
      ['可退资金', `${freeMoney(visit.merchant.id).length} 笔`],
      ...newestFirst(visit.list(funds).filter(({ refund }) => refund !== undefined)).map((fund) =>
        rowOf(fund, `${nameOf(fund)}，${lineOf(fund)}`),
      ),
    ],
    fields: (visit) => [
      {
        name: 'fundId',
        label: '退回给承租方',
        // Money goes back to nobody by an oversight.
        value: '',
        options: freeMoney(visit.merchant.id).map(({ fund, amount }) => [
          fund.id,
          `${nameOf(fund)} ${yuan(amount)} 元（${fund.time.slice(0, 10)}，${purposeOf(fund)}）`,
        ]),
      },
    ],
    actions: (visit) => (freeMoney(visit.merchant.id).length ? { 提交申请: askBack } : {}),
  },
  {
    title: '资金转入详情',
    paths: [detailPath],
    about(visit) {
      const fund = fundAt(visit)
      if (!fund) return [['资金', '资金不存在']]
      return [
        ['承租方', nameOf(fund)],
        ['转入金额', `${fund.amount.toFixed(2)} 元`],
        ['转入方式', fund.way],
        ['关联到', purposeOf(fund)],
        ['时间', fund.time],
      ]
    },
    actions: (visit) =>
      fundAt(visit)?.refund === 0 ? { 模拟平台同意退款: answer(10), 模拟平台拒绝退款: answer(20) } : {},
  },
]
