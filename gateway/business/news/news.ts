import type { NavTarget } from '@/services/apis/types'
import { accounts, holds, staffOf, type Account } from '../../records/accounts'
import { approvals, isApprover, lastApproval, waitsFor } from '../../records/approvals'
import { clues } from '../../records/clues'
import { customers } from '../../records/customers'
import { damages } from '../../records/damages'
import { excavatorRepairs } from '../../records/excavatorRepairs'
import { leadOrders, leadRefunds, leads } from '../../records/leads'
import { knownAs, machines } from '../../records/machines'
import { EXCAVATOR_MERCHANT, merchants } from '../../records/merchants'
import { models } from '../../records/models'
import { cancelReasons, notices, type Notice } from '../../records/notices'
import { opportunities } from '../../records/opportunities'
import { orders, type Order } from '../../records/orders'
import { overflowOrders } from '../../records/overflowOrders'
import { projects } from '../../records/projects'
import { readyStatus, readyTickets } from '../../records/readyTickets'
import { isOpen, repairs, type Repair } from '../../records/repairs'
import { REJECTED } from '../../records/shopProfile'
import { storefronts } from '../../records/storefronts'
import { suspensions } from '../../records/suspensions'
import { transfers } from '../../records/transfers'
import { carrierOrders, transports, transportsOf } from '../../records/transports'
import { partOf, type Key } from '../../store'
import { minuteOf, today } from '../../time'
import { awaitsCompany } from '../orders/completeSigning'
import { dispatchersJob, driversJob, jobNews, jobText } from '../transport/jobs'
import { awaitsCarrier, isInspected } from '../notices/noticeRecord'
import { change, task } from './telling'
import { awaitsMachines } from '../machines/warehouseMoves'

type OfMerchant = { merchantId: Key }

const idsOf = (people: Account[]) => people.map(({ id }) => id)

/** Who may do something for a merchant. */
const holders =
  (right: string) =>
  ({ merchantId }: OfMerchant) =>
    idsOf(staffOf(merchantId).filter((person) => holds(person, right)))

const mayDo = (right: string, id?: Key) => {
  const person = accounts.find(id)
  return person !== undefined && holds(person, right)
}

const leaders = ({ merchantId }: OfMerchant) => idsOf(staffOf(merchantId).filter(isApprover))

/** Whose job something is; where nobody has it, whoever leads the store does it. */
const staffAs =
  (role: Account['role']) =>
  ({ merchantId }: OfMerchant) => {
    const own = staffOf(merchantId).filter((person) => person.role === role)
    return own.length ? idsOf(own) : leaders({ merchantId })
  }

const to = (pageName: string, params: NavTarget['params'] = {}): NavTarget => ({ pageName, params })

const siteName = (projectId?: Key) => projects.find(projectId)?.name ?? ''
const siteNameOf = ({ orderId }: { orderId: Key }) => siteName(orders.get(orderId).projectId)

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

/** When machines are on their site, or leave it. */
const momentOn = ({ time, leavingTime }: Notice) => minuteOf(leavingTime ?? time).slice(5)

const toRepair = ({ id }: { id: Key }) => to('/repair/detail', { id })
const faultOf = ({ machineId, report }: Repair) =>
  `${knownAs(machines.get(machineId))}${report.faults.join('、')}：${report.remark}。`

const toOrder = ({ id }: { id: Key }) => to('/order/sign-order-detail', { id })
const toApproval = ({ id }: { id: Key }) =>
  to('/single-webview', { uri: `/v2/pages/approval/detail?processInstanceId=${id}` })

/** Why the manager has refused something. */
function wordOn(...about: Parameters<typeof lastApproval>) {
  const comment = lastApproval(...about)?.decision?.comment
  return comment ? `：${comment}` : ''
}

const hasRefusedPapers = (order: Order) =>
  (order.status === 'APPROVE_NO_PASS' || awaitsCompany(order)) &&
  lastApproval('orderId', order)?.decision?.isApproved === false

/** The machines of an entry that stand on its site. */
function arrivedOf({ id, machineIds, merchantId, logisticsMethod }: Notice) {
  if (logisticsMethod !== 1 || merchantId === EXCAVATOR_MERCHANT) return machineIds
  const arrived = transportsOf(id).filter(({ stage }) => stage === 'ARRIVE_UNLOAD_CLOCKED')
  return arrived.flatMap((vehicle) => vehicle.machineIds)
}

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
    who: ({ id }) => leaders({ merchantId: id }),
    text: () => '收到客户转入的资金，请关联到对应的工程或订单。',
    button: '去关联',
    way: () => to('/project-billing/unlinked-amount-list'),
  }),
  task({
    of: merchants,
    subject: 'SUSPENSION',
    title: '报停申请待确认',
    when: ({ id }) => partOf(suspensions, id).some(({ isConfirmed }) => !isConfirmed),
    who: ({ id }) => leaders({ merchantId: id }),
    text({ id }) {
      const open = partOf(suspensions, id).filter(({ isConfirmed }) => !isConfirmed)
      return `${[...new Set(open.map(siteNameOf))].join('、')}申请设备报停，确认后暂停计费。`
    },
    button: '去确认',
    way: () => to('/single-webview', { uri: '/v2/pages/suspension/list' }),
  }),
  task({
    of: approvals,
    subject: 'APPROVAL',
    title: '审批待处理',
    when: ({ decision }) => !decision,
    who: (approval) => idsOf(staffOf(approval.merchantId).filter((person) => waitsFor(person)(approval))),
    text: ({ processName, completeTime }) => `${processName}，请在${minuteOf(completeTime).slice(5)}前处理。`,
    button: '去审批',
    way: toApproval,
  }),
  task({
    of: damages,
    subject: 'REPAIR',
    title: '定损单待确认',
    when: ({ billedOn }) => !billedOn,
    who: leaders,
    text: ({ machineId }) => `${knownAs(machines.get(machineId))}有损坏，请核对费用，确认后计入客户账单。`,
    button: '去定损',
    way: ({ id }) => to('/single-webview', { uri: `/v2/pages/repair/identify-damage-detail?id=${id}` }),
  }),
  task({
    of: storefronts,
    subject: 'SYSTEM',
    title: '店铺主图审核未通过',
    when: ({ profile }) => profile.mainPhoto?.checkStatus === REJECTED,
    who: ({ id }) => leaders({ merchantId: id }),
    text: ({ profile }) => `原因：${profile.mainPhoto?.checkRemark ?? ''}。请重新上传。`,
    button: '去上传',
    way: () => to('/merchant/manage/form', { field: 'storePics' }),
  }),

  task({
    of: clues,
    subject: 'CLUE',
    title: '线索待转化',
    when: ({ stage, entryDate }) => stage === 'OPEN' && entryDate >= today(),
    // While it is on its way to another store, nobody can go on with it.
    who: ({ salesId, transfer }) =>
      [transfer ? transfer.owner?.salesId : salesId].filter((id) => mayDo('CLUE_CONVERT', id)),
    text(clue) {
      const site = siteName(clue.projectId)
      return lastApproval('clueId', clue)?.decision?.isApproved === false
        ? `${site}的线索转派被驳回${wordOn('clueId', clue)}。请继续联系客户并转为商机。`
        : `${site}需要设备，请联系客户并转为商机。`
    },
    button: '去转化',
    way: ({ id }) => to('/clue/detail', { id }),
  }),
  task({
    of: clues,
    subject: 'CLUE',
    title: '线索待分配',
    when: ({ stage, transfer }) => stage === 'OPEN' && Boolean(transfer?.isApproved) && !transfer?.owner,
    who: ({ transfer }) => (transfer ? holders('CLUE_DISPATCH')({ merchantId: transfer.receiverId }) : []),
    text: ({ merchantId, projectId }) =>
      `${merchants.get(merchantId).storeName}转来${siteName(projectId)}的线索，请分配给客BD。`,
    button: '去分配',
    way: ({ id }) => to('/clue/detail', { id }),
  }),
  task({
    of: opportunities,
    subject: 'BUSINESS',
    title: '商机审批被驳回',
    when: ({ status }) => status === 'APPROVAL_FAILED',
    who: ({ salesId }) => [salesId],
    text: (opportunity) =>
      `${siteName(opportunity.projectId)}的报价被驳回${wordOn('opportunityId', opportunity)}。`,
    button: '去修改',
    way: ({ id }) => to('/business/detail', { id }),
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
    of: orders,
    subject: 'ORDER',
    title: '签约文件被驳回',
    when: hasRefusedPapers,
    who: ({ salesId }) => [salesId],
    text: (order) => `${siteName(order.projectId)}的签约文件被驳回${wordOn('orderId', order)}。`,
    button: '去上传',
    way: toOrder,
  }),
  task({
    of: orders,
    subject: 'ORDER',
    title: '订单待企业换签',
    when: (order) => awaitsCompany(order) && !hasRefusedPapers(order),
    who: ({ salesId }) => [salesId],
    text: ({ projectId, staged }) =>
      `${siteName(projectId)}的订单由个人代签，企业需在${staged?.until.slice(0, 10)}前完成换签，逾期设备将退租。`,
    button: '去签约',
    way: toOrder,
  }),
  task({
    of: overflowOrders,
    subject: 'ORDER',
    title: '平台订单待签约',
    when: ({ status }) => status === 'WAIT_MERCHANT_SIGN',
    who: leaders,
    text: ({ projectName, entryDate }) => `平台派来${projectName}的订单，${entryDate}进场，请先签约。`,
    button: '去签约',
    way: ({ id }) => to('/overflow/order/detail', { id }),
  }),
  task({
    of: orders,
    subject: 'ORDER',
    title: '订单待进场',
    when: (order) =>
      order.status === 'COMPLETED_SIGN' &&
      !notices.all().some(({ orderId, stage }) => orderId === order.id && stage !== 'cancelled'),
    who: ({ salesId }) => [salesId],
    text: ({ projectId }) => `${siteName(projectId)}的订单已签约，请按客户要求的时间发起进场。`,
    button: '去发起',
    way: toOrder,
  }),

  task({
    of: notices,
    subject: 'ENTER',
    title: '进场通知待处理',
    when: ({ kind, stage }) => kind === 'ENTER_NOTICE' && stage === 'dispatch',
    who: holders('ORDER_NOTICE_ENTER_DISPATCH'),
    text: (notice) => `${siteNameOf(notice)}申请设备进场，请尽快安排进场调度。`,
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
    text: (notice) => `${siteNameOf(notice)}有设备申请退场，请安排物流。`,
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
    text: (notice) => `${siteNameOf(notice)}的${notice.machineIds.length}台设备已调度，请安排出库。`,
    button: '去出库',
    way: ({ id, kind }) => to('/order/stock-list', { noticeId: id, noticeType: kind }),
    then: toNotice,
  }),
  task({
    of: notices,
    subject: 'TRANSPORT',
    title: '承运单待提交',
    when: (notice) =>
      notice.merchantId !== EXCAVATOR_MERCHANT &&
      (notice.stage === 'outbound' || (notice.stage === 'transport' && notice.kind === 'ENTER_NOTICE')) &&
      awaitsCarrier(notice),
    who: staffAs('warehouse'),
    text: (notice) => `${siteNameOf(notice)}的设备需要物流运输，请提交承运单。`,
    button: '去提交',
    way: ({ id, kind }) => to('/transport/form', { noticeTicketId: id, noticeTicketType: kind }),
    then: toNotice,
  }),
  task({
    of: notices,
    subject: 'ENTER',
    title: '进场设备待验机',
    when: (notice) =>
      notice.kind === 'ENTER_NOTICE' &&
      notice.stage === 'transport' &&
      !notice.byDriver &&
      arrivedOf(notice).some((id) => !isInspected(notice, id)),
    who: staffAs('warehouse'),
    text: (notice) => `设备已送到${siteNameOf(notice)}，请到现场验机。`,
    button: '去验机',
    way: toNotice,
  }),
  task({
    of: notices,
    subject: 'EXIT',
    title: '退场设备待验机',
    when: ({ kind, stage, byDriver, merchantId }) =>
      kind === 'EXIT_NOTICE' && stage === 'outbound' && !byDriver && merchantId !== EXCAVATOR_MERCHANT,
    who: staffAs('warehouse'),
    text: (notice) => `${siteNameOf(notice)}的设备即将退场，请到现场验机。`,
    button: '去验机',
    way: toNotice,
  }),
  task({
    of: notices,
    subject: 'EXIT',
    title: '退场设备待入库',
    when: awaitsMachines,
    who: staffAs('warehouse'),
    text: (notice) => `${siteNameOf(notice)}的设备正在返回，到达后请验机并签收入库。`,
    button: '去签收',
    way: ({ id }) => to('/order/enter-warehouse-list', { noticeId: id }),
    then: toNotice,
  }),
  task({
    of: notices,
    subject: 'ORDER',
    title: '待客户确认',
    when: (notice) => notice.stage === 'confirm' && !notice.byDriver && !notice.confirmationSentAt,
    who: staffAs('warehouse'),
    text: (notice) => `${siteNameOf(notice)}的设备已交接，请客户确认单据。`,
    button: '去确认',
    way: toNotice,
  }),

  task({
    of: carrierOrders,
    subject: 'TRANSPORT',
    title: '新的承运单',
    when: ({ status }) => status === 'PENDING',
    who: ({ handedTo }) => handedTo,
    text: (order) => `${jobText(dispatchersJob(order))}。`,
    button: '去派车',
    way: ({ id }) => to('/dispatch/detail', { expressOrderId: id }),
  }),
  task({
    of: transports,
    subject: 'TRANSPORT',
    title: '新的运输任务',
    when: ({ stage }) => stage === 'PENDING',
    who: ({ driverId }) => [driverId],
    text: (transport) => `${jobText(driversJob(transport))}。`,
    button: '去查看',
    way: ({ id }) => to('/delivery/detail', { transportWorkOrderId: id }),
  }),

  task({
    of: readyTickets,
    subject: 'OTHER',
    title: '设备待整备',
    when: (ticket) => readyStatus(ticket) === 'WAIT_DISPATCH',
    who: holders('REORGANIZED_ORDER_DISPATCH'),
    text({ machineId, cause }) {
      const machine = machines.get(machineId)
      return `${models.get(machine.modelId).name}（${knownAs(machine)}）${cause?.text ?? '已入库'}，请安排整备。`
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
    text: ({ machineId }) => `${knownAs(machines.get(machineId))}已派给您，请尽快清洗和检查。`,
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
    title: '新的维修工单',
    when: ({ status }) => status === 'WAIT_HANDLE',
    who: ({ delivererId }) => [delivererId],
    text: faultOf,
    button: '去处理',
    way: toRepair,
  }),
  task({
    of: repairs,
    subject: 'REPAIR',
    title: '维修方案被驳回',
    when: ({ status }) => status === 'REJECT',
    who: ({ delivererId }) => [delivererId],
    text: (repair) => `${knownAs(machines.get(repair.machineId))}的方案被驳回${wordOn('repairId', repair)}。`,
    button: '去修改',
    way: toRepair,
  }),
  task({
    of: repairs,
    subject: 'REPAIR',
    title: '维修方案已通过',
    when: ({ status, solution }) => status === 'REPAIRING' && !solution?.sceneType,
    who: ({ delivererId }) => [delivererId],
    text: ({ machineId }) => `${knownAs(machines.get(machineId))}可以按方案维修了，修好后请提交处理结果。`,
    button: '去处理',
    way: toRepair,
  }),
  task({
    of: repairs,
    subject: 'REPAIR',
    title: '处理结果被驳回',
    when: ({ status, steps }) => status === 'REPAIRING' && steps[0]?.type === 'REJECT',
    who: ({ delivererId }) => [delivererId],
    text: (repair) =>
      `${knownAs(machines.get(repair.machineId))}的处理结果被驳回${wordOn('repairId', repair)}。`,
    button: '去修改',
    way: toRepair,
  }),
  // Whoever has sold the order sees to it that the machine leaves the site.
  task({
    of: repairs,
    subject: 'REPAIR',
    title: '设备需返厂维修',
    when: ({ status, solution, steps, machineId }) =>
      status === 'REPAIRING' &&
      solution?.sceneType === 'NO' &&
      steps[0]?.type === 'REPAIRING' &&
      machines.get(machineId).status === 'inService',
    who: ({ orderId }) => [orders.get(orderId).salesId],
    text: ({ machineId }) => `${knownAs(machines.get(machineId))}无法现场修复，请安排退场，必要时更换设备。`,
    button: '去安排',
    way: ({ orderId }) => to('/order/sign-order-detail', { id: orderId }),
  }),
  task({
    of: excavatorRepairs,
    subject: 'REPAIR',
    title: '维修方案被驳回',
    when: ({ status }) => status === 'REJECT',
    who: ({ delivererId }) => [delivererId],
    text: (repair) =>
      `${machines.get(repair.machineId).factoryNo}的方案被驳回${wordOn('excavatorRepairId', repair)}。`,
    button: '去修改',
    way: toRepair,
  }),
  task({
    of: excavatorRepairs,
    subject: 'REPAIR',
    title: '设备待维修',
    when: ({ status }) => status === 'REPAIRING',
    who: ({ delivererId }) => [delivererId],
    text: ({ machineId, nodes }) =>
      `${machines.get(machineId).factoryNo}${nodes[0]?.typeDesc ?? ''}，维修后请提交结果。`,
    button: '去处理',
    way: toRepair,
  }),
]

/** Machines are to come or go at another time, or not at all: the customer has to know, and who prepares them. */
const noticeNews = (
  [
    ['ENTER_NOTICE', 'ENTER', '进场'],
    ['EXIT_NOTICE', 'EXIT', '退场'],
  ] as const
).flatMap(([kind, subject, name]) => {
  const who = (notice: Notice, was: Notice) => [
    orders.get(notice.orderId).salesId,
    ...(was.stage === 'dispatch' ? [] : staffAs('warehouse')(notice)),
  ]
  const shared = { of: notices, subject, who, way: toNotice }
  return [
    change({
      ...shared,
      title: `${name}时间已变更`,
      when: (notice, was) => notice.kind === kind && momentOn(notice) !== momentOn(was),
      text: (notice, was) =>
        `${siteNameOf(notice)}的设备改为${momentOn(notice)}${name}，原为${momentOn(was)}。`,
    }),
    change({
      ...shared,
      title: `${name}已取消`,
      when: ({ stage }, was) => was.kind === kind && stage === 'cancelled' && was.stage !== stage,
      text(notice) {
        const { reasons = [], other } = notice.cancelled ?? {}
        const why = [...reasons.map((code) => cancelReasons[kind][code]), other].filter(Boolean)
        return `${siteNameOf(notice)}原定${momentOn(notice)}的${name}已取消：${why.join('，')}。`
      },
    }),
  ]
})

/** What people are told because a record is not what it was. */
const changes = [
  ...jobNews,
  ...noticeNews,
  change({
    of: repairs,
    subject: 'REPAIR',
    title: '维修任务已取消',
    // Once he has handed in his result, he waits for nothing but the manager's word.
    when: (repair, was) =>
      isOpen(was) &&
      was.status !== 'CONFIRMING' &&
      (repair.delivererId !== was.delivererId || !isOpen(repair)),
    who: (_, { delivererId }) => [delivererId],
    text: ({ machineId, steps }) =>
      `${knownAs(machines.get(machineId))}不用您再去维修：${steps[0]?.remark ?? ''}。`,
    way: toRepair,
  }),
  change({
    of: leadRefunds,
    subject: 'CLUE',
    title: '线索退款有结果',
    when: ({ status }, was) => status !== was.status,
    who: leaders,
    text: ({ status, orderId }) =>
      `您为${leads.get(leadOrders.get(orderId).leadId).title}申请的退款${status === 10 ? '已通过' : '未通过'}。`,
    way: ({ id }) => to('/single-webview', { uri: `/v2/pages/merchant/refund-detail?id=${id}` }),
  }),
  change({
    of: customers,
    subject: 'CUSTOMER',
    title: '收到转交的客户',
    when: ({ salesId }, was) => salesId !== was.salesId,
    who: ({ salesId }) => [salesId],
    text: ({ name }, was) => `${accounts.get(was.salesId).name}的客户${name}已转交给您维护。`,
    way: ({ id }) => to('/customer/detail', { id }),
  }),
  change({
    of: clues,
    subject: 'CLUE',
    title: '线索转派已通过',
    when: ({ transfer }, was) => Boolean(transfer?.isApproved && !was.transfer?.isApproved),
    who: ({ salesId }) => [salesId],
    text: ({ projectId, transfer }) =>
      `${siteName(projectId)}的线索已转给${merchants.find(transfer?.receiverId)?.storeName ?? ''}。`,
    way: ({ id }) => to('/clue/detail', { id }),
  }),
  change({
    of: approvals,
    subject: 'APPROVAL',
    title: '进场审批有结果',
    when: ({ entryOrderId, decision }, was) => Boolean(entryOrderId && decision && !was.decision),
    who: ({ entryOrderId }) => [orders.find(entryOrderId)?.salesId],
    text: ({ processName, decision }) => `${processName}${decision?.isApproved ? '已通过' : '被驳回'}。`,
    way: toApproval,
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
