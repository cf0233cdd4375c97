import { billFor, receivableFor, receivablesOf, type Bill } from '../../business/money/billing'
import { receivableRecord } from '../../business/money/billRecords'
import { cents, yuan } from '../../business/money/rent'
import { Refusal } from '../../refusal'
import { adjustments } from '../../records/adjustments'
import { customers } from '../../records/customers'
import { invoices } from '../../records/invoices'
import { projects } from '../../records/projects'
import { now } from '../../time'
import { back, type PageForm, type Visit } from '../pageForm'
import { sumIn } from './payments'

const receivableAt = (visit: Visit) =>
  receivableFor(visit, visit.param('projectId'), visit.param('customerId'))

const openOf = ({ total, paid }: Bill) => total - paid

const isReduction = (visit: Visit) =>
  visit.param('type') === 'reduce' || visit.path === '/league/receivable-reduction'

const nameOf = (visit: Visit) => (isReduction(visit) ? '应收减免' : '费用补录')

/** Nothing can be taken off a bill that is paid. */
const billsAt = (visit: Visit) =>
  receivableAt(visit)
    .bills.filter((bill) => !isReduction(visit) || openOf(bill) > 0)
    .reverse()

function adjust(visit: Visit) {
  const { project, customer } = receivableAt(visit)
  const bill = billsAt(visit).find(({ month }) => month === visit.value('month'))
  if (!bill) throw new Refusal(409, '账单已变化，请重新打开')
  const amount = sumIn(visit)
  if (isReduction(visit) && cents(amount) > openOf(bill))
    throw new Refusal(400, `减免金额不能大于待核销的 ${yuan(openOf(bill))} 元`)
  adjustments.add({
    ...{ merchantId: project.merchantId, projectId: project.id, customerId: customer.id },
    month: bill.month,
    name: nameOf(visit),
    amount: isReduction(visit) ? -amount : amount,
    note: visit.value('note'),
  })
  return [back]
}

/** Of one site, or of all where the customer has machines. */
const billsOfCustomer = (visit: Visit) =>
  receivablesOf(visit)
    .filter(
      ({ project, customer }) =>
        customer.id === visit.param('customerId') && [project.id, ''].includes(visit.param('projectId')),
    )
    .flatMap(({ project, bills }) => bills.map((bill) => ({ project, bill })).reverse())

function addToBill(visit: Visit) {
  const { receivable, bill } = billFor(visit, visit.value('billId'))
  const { project, customer } = receivable
  adjustments.add({
    ...{ merchantId: project.merchantId, projectId: project.id, customerId: customer.id },
    ...{ month: bill.month, name: visit.value('name'), amount: sumIn(visit), note: visit.value('note') },
  })
  return [back]
}

/** What the customer has paid and no invoice covers yet, in cents. */
function withoutInvoice(visit: Visit) {
  const { project, customer, paid } = receivableAt(visit)
  const covered = visit
    .list(invoices)
    .filter(({ projectId, customerId }) => projectId === project.id && customerId === customer.id)
  return paid - covered.reduce((sum, { amount }) => sum + cents(amount), 0)
}

function applyForInvoice(visit: Visit) {
  const { project, customer } = receivableAt(visit)
  const amount = sumIn(visit)
  if (cents(amount) > withoutInvoice(visit)) throw new Refusal(400, '开票金额不能大于可开票金额')
  invoices.add({
    ...{ merchantId: project.merchantId, projectId: project.id, customerId: customer.id },
    ...{ type: visit.value('type'), title: visit.value('title'), amount, time: now() },
  })
  return [back]
}

const partiesAt = (visit: Visit): [string, string | undefined][] => {
  const { projectName, lessee } = receivableRecord(receivableAt(visit))
  return [
    ['工程', projectName ?? undefined],
    ['承租方', lessee ?? undefined],
  ]
}

const invoiceTypes = ['增值税专用发票', '增值税普通发票']

/** What the staff change about a site's bills by hand. */
export const adjustmentForms: PageForm[] = [
  {
    title: '费用调整',
    paths: ['/v2/pages/bill/fee', '/league/receivable-reduction', '/league/bill/supplement'],
    about: (visit) => [
      ...partiesAt(visit),
      ['调整方式', nameOf(visit)],
      ['账单', billsAt(visit).length ? undefined : '没有待核销的账单'],
    ],
    fields: (visit) => [
      {
        name: 'month',
        label: '账单',
        options: billsAt(visit).map((bill) => [bill.month, `${bill.month} 待核销 ${yuan(openOf(bill))} 元`]),
      },
      { name: 'amount', label: '金额（元）', type: 'number' },
      { name: 'note', label: '原因', type: 'textarea' },
    ],
    actions: (visit) => (billsAt(visit).length ? { 提交: adjust } : {}),
  },
  {
    title: '新增账单',
    paths: ['/v2/pages/bill/add'],
    about: (visit) => [
      ['承租方', visit.find(customers, visit.param('customerId'))?.name],
      ['账单', billsOfCustomer(visit).length ? undefined : '暂无账单，设备进场后可以新增'],
    ],
    fields: (visit) => [
      {
        name: 'billId',
        label: '计入账单',
        options: billsOfCustomer(visit).map(({ project, bill }) => [
          bill.id,
          `${bill.month} ${project.name}`,
        ]),
      },
      { name: 'name', label: '费用名称' },
      { name: 'amount', label: '金额（元）', type: 'number' },
      { name: 'note', label: '说明', type: 'textarea', isOptional: true },
    ],
    actions: (visit) => (billsOfCustomer(visit).length ? { 提交: addToBill } : {}),
  },
  {
    title: '申请发票',
    paths: ['/v2/pages/bill/invoice-add'],
    about: (visit) => [...partiesAt(visit), ['可开票金额', `${yuan(withoutInvoice(visit))} 元`]],
    fields: (visit) => [
      { name: 'type', label: '发票类型', options: invoiceTypes.map((type) => [type, type]) },
      { name: 'title', label: '发票抬头', value: receivableRecord(receivableAt(visit)).customerName ?? '' },
      { name: 'amount', label: '开票金额（元）', type: 'number', value: yuan(withoutInvoice(visit)) },
    ],
    actions: (visit) => (withoutInvoice(visit) > 0 ? { 提交申请: applyForInvoice } : {}),
  },
  {
    title: '发票管理',
    paths: ['/v2/pages/bill/invoice'],
    about(visit) {
      const rows = visit
        .list(invoices)
        .reverse()
        .map(({ projectId, type, title, amount, time }): [string, string] => [
          projects.get(projectId).name,
          `${title}，${type} ${amount.toFixed(2)} 元，${time.slice(0, 10)} 申请`,
        ])
      return rows.length ? rows : [['发票', '暂无发票']]
    },
  },
]
