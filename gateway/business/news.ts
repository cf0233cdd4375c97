import type { NavTarget } from '@/services/apis/types'
import { accounts, holds, staffOf, type Account } from '../seed/accounts'
import { clues } from '../seed/clues'
import { customers } from '../seed/customers'
import { machines } from '../seed/machines'
import { EXCAVATOR_MERCHANT, merchants } from '../seed/merchants'
import { models } from '../seed/models'
import { notices, type Notice } from '../seed/notices'
import { opportunities } from '../seed/opportunities'
import { orders } from '../seed/orders'
import { projects } from '../seed/projects'
import { readyStatus, readyTickets } from '../seed/readyTickets'
import { repairs, type Repair } from '../seed/repairs'
import { suspensions } from '../seed/suspensions'
import { transfers } from '../seed/transfers'
import { carrierOrders, transports } from '../seed/transports'
import { partOf, type Key } from '../store'
import { today } from '../time'
import { change, task } from './telling'
import { yardWith } from './yards'

type OfMerchant = { merchantId: Key }

const idsOf = (people: Account[]) => people.map(({ id }) => id)

/** Who may do something for a merchant. */
const holders =
  (right: string) =>
  ({ merchantId }: OfMerchant) =>
    idsOf(staffOf(merchantId).filter((person) => holds(person, right)))

const leads = ({ role }: Account) => role === 'manager' || role === 'excavator'

/** Whose job something is; where nobody has it, whoever leads the store does it. */
const staffAs =
  (role: Account['role']) =>
  ({ merchantId }: OfMerchant) => {
    const staff = staffOf(merchantId)
    const own = staff.filter((person) => person.role === role)
    return idsOf(own.length ? own : staff.filter(leads))
  }

const to = (pageName: string, params: NavTarget['params'] = {}): NavTarget => ({ pageName, params })

const siteName = (projectId?: Key) => projects.find(projectId)?.name ?? ''
const siteOf = ({ orderId }: { orderId: Key }) => siteName(orders.get(orderId).projectId)

const noticeScreens = {
  ENTER_NOTICE: { dispatch: '/distribution/form', detail: '/enter/detail' },
  EXIT_NOTICE: { dispatch: '/distribution/exit-form', detail: '/exit/detail' },
}
const toNotice = ({ id, kind }: Notice) => to(noticeScreens[kind].detail, { noticeId: id })
/** Where its machines are chosen. For excavators that begins at the notice itself. */
const toDispatch = (notice: Notice) =>
  notice.merchantId === EXCAVATOR_MERCHANT
    ? toNotice(notice)
    : to(noticeScreens[notice.kind].dispatch, { noticeId: notice.id })

const toRepair = ({ id }: Repair) => to('/repair/detail', { id })
const faultOf = ({ machineId, report }: Repair) =>
  `${machines.get(machineId).selfNo}${report.faults.join('、')}：${report.remark}。`

const toTicket = ({ id }: { id: Key }) => to('/reorganized-order/detail', { reorganizeTicketId: id })

/**
 * Who has to do what, by how the records stand. A line is enough: whoever is asked by something that a colleague does is
 * told of it then, and the task leaves his feed once the record has moved on or went to somebody else.
 */
const tasks = [
  task({
    of: merchants,
    subject: 'FUND',
    title: '有资金待关联',
    when: ({ id }) => partOf(transfers, id).some(({ isLinked }) => !isLinked),
    who: ({ id }) => idsOf(staffOf(id).filter(leads)),
    text: () => '收到客户转入的资金，请关联到对应的工程或订单。',
    button: '去关联',
    way: () => to('/project-billing/unlinked-amount-list'),
  }),
  task({
    of: merchants,
    subject: 'SUSPENSION',
    title: '报停申请待确认',
    when: ({ id }) => partOf(suspensions, id).some(({ isConfirmed }) => !isConfirmed),
    who: ({ id }) => idsOf(staffOf(id).filter(leads)),
    text({ id }) {
      const open = partOf(suspensions, id).filter(({ isConfirmed }) => !isConfirmed)
      return `${[...new Set(open.map(siteOf))].join('、')}申请设备报停，确认后暂停计费。`
    },
    button: '去确认',
    way: () => to('/single-webview', { uri: '/v2/pages/suspension/list' }),
  }),

  task({
    of: clues,
    subject: 'CLUE',
    title: '线索待转化',
    when: ({ stage, entryDate }) => stage === 'OPEN' && entryDate >= today(),
    // While it is on its way to another store, nobody can go on with it.
    who: ({ salesId, transfer }) => [transfer ? transfer.owner?.salesId : salesId],
    text: ({ projectId }) => `${siteName(projectId)}需要设备，请联系客户并转为商机。`,
    button: '去转化',
    way: ({ id }) => to('/clue/detail', { id }),
  }),
  task({
    of: opportunities,
    subject: 'BUSINESS',
    title: '商机已通过审批',
    when: ({ status }) => status === 'APPROVED',
    who: ({ salesId }) => [salesId],
    text: ({ projectId }) => `${siteName(projectId)}的报价已通过，请创建订单。`,
    button: '去创建',
    way: ({ id }) => to('/business/detail', { id }),
  }),

  task({
    of: notices,
    subject: 'ENTER',
    title: '进场通知待处理',
    when: ({ kind, stage }) => kind === 'ENTER_NOTICE' && stage === 'dispatch',
    who: holders('ORDER_NOTICE_ENTER_DISPATCH'),
    text: (notice) => `${siteOf(notice)}申请设备进场，请尽快安排配货。`,
    button: '去处理',
    way: toDispatch,
    then: toNotice,
  }),
  task({
    of: notices,
    subject: 'EXIT',
    title: '退场通知待处理',
    when: ({ kind, stage }) => kind === 'EXIT_NOTICE' && stage === 'dispatch',
    who: holders('ORDER_NOTICE_EXIT_DISPATCH'),
    text: (notice) => `${siteOf(notice)}有设备申请退场，请安排物流。`,
    button: '去处理',
    way: toDispatch,
    then: toNotice,
  }),
  task({
    of: notices,
    subject: 'ENTER',
    title: '设备待出库',
    when: ({ kind, stage }) => kind === 'ENTER_NOTICE' && stage === 'outbound',
    who: staffAs('warehouse'),
    text: (notice) => `${siteOf(notice)}的${notice.machineIds.length}台设备已调度，请安排出库。`,
    button: '去出库',
    way: ({ id, kind }) => to('/order/stock-list', { noticeId: id, noticeType: kind }),
    then: toNotice,
  }),

  task({
    of: carrierOrders,
    subject: 'TRANSPORT',
    title: '新的承运单',
    when: ({ status }) => status === 'PENDING',
    who: ({ handedTo }) => handedTo,
    text: ({ noticeId, yardId }) =>
      `${siteOf(notices.get(noticeId))}有设备待运输（${yardWith(yardId).name}），请尽快派车。`,
    button: '去派车',
    way: ({ id }) => to('/dispatch/detail', { expressOrderId: id }),
  }),
  task({
    of: transports,
    subject: 'TRANSPORT',
    title: '新的运输任务',
    when: ({ stage }) => stage === 'PENDING',
    who: ({ driverId }) => [driverId],
    text: ({ noticeId }) => `请按时前往${siteOf(notices.get(noticeId))}的装车地。`,
    button: '去查看',
    way: ({ id }) => to('/delivery/detail', { transportWorkOrderId: id }),
  }),

  task({
    of: readyTickets,
    subject: 'OTHER',
    title: '设备待整备',
    when: (ticket) => readyStatus(ticket) === 'WAIT_DISPATCH',
    who: holders('REORGANIZED_ORDER_DISPATCH'),
    text({ machineId }) {
      const { modelId, selfNo } = machines.get(machineId)
      return `${models.get(modelId).name}（${selfNo}）已入库，请安排整备。`
    },
    button: '去整备',
    way: () => to('/reorganized-order/list'),
    then: toTicket,
  }),
  task({
    of: readyTickets,
    subject: 'OTHER',
    title: '新的整备工单',
    when: (ticket) => readyStatus(ticket) === 'WAIT_HANDLE',
    who: ({ processorId }) => [processorId],
    text: ({ machineId }) => `${machines.get(machineId).selfNo}已派给您，请尽快清洗和检查。`,
    button: '去整备',
    way: toTicket,
  }),

  task({
    of: repairs,
    subject: 'REPAIR',
    title: '新的报修',
    when: ({ status }) => status === 'WAIT_COMMUNICATION',
    who: staffAs('repairer'),
    text: faultOf,
    button: '去联系',
    way: toRepair,
  }),
  task({
    of: repairs,
    subject: 'REPAIR',
    title: '维修工单待派工',
    when: ({ status }) => status === 'WAIT_DISPATCH',
    who: staffAs('repairer'),
    text: faultOf,
    button: '去派工',
    way: ({ id }) => to('/repair/detail', { id, autoShow: 'dispatch' }),
    then: toRepair,
  }),
  task({
    of: repairs,
    subject: 'REPAIR',
    title: '维修方案被驳回',
    when: ({ status }) => status === 'REJECT',
    who: ({ delivererId }) => [delivererId],
    text: faultOf,
    button: '去修改',
    way: toRepair,
  }),
  // Whoever has sold the order sees to it that the machine leaves the site.
  task({
    of: repairs,
    subject: 'REPAIR',
    title: '设备需返厂维修',
    when: ({ status, solution, steps }) =>
      status === 'REPAIRING' && solution?.sceneType === 'NO' && steps[0]?.type === 'REPAIRING',
    who: ({ orderId }) => [orders.get(orderId).salesId],
    text: ({ machineId }) => `${machines.get(machineId).selfNo}无法现场修复，请安排退场，必要时更换设备。`,
    button: '去安排',
    way: ({ orderId }) => to('/order/sign-order-detail', { id: orderId }),
  }),
]

/** What people are told because a record is not what it was. */
const changes = [
  change({
    of: customers,
    subject: 'CUSTOMER',
    title: '收到转交的客户',
    when: ({ salesId }, was) => salesId !== was.salesId,
    who: ({ salesId }) => [salesId],
    text: ({ name }, was) => `${accounts.get(was.salesId).name}的客户${name}已转交给您维护。`,
    way: ({ id }) => to('/customer/detail', { id }),
  }),
]

/** All that waits for somebody now. */
export const openTasks = () => tasks.flatMap((tell) => tell())

/** Looks at the records, and hands back what finds the news since then. */
export function watch() {
  const idOf = ({ accountId, about }: { accountId: Key; about: string }) => `${accountId} ${about}`
  const known = new Set(openTasks().map(idOf))
  const looks = changes.map((look) => look())
  return () => [...openTasks().filter((news) => !known.has(idOf(news))), ...looks.flatMap((tell) => tell())]
}
