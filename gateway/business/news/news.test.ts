import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { askAs } from '../../askAs'
import { pages } from '../../pages'
import { accountOf, accounts } from '../../records/accounts'
import { lastApproval } from '../../records/approvals'
import { clues } from '../../records/clues'
import { customers } from '../../records/customers'
import { inspections } from '../../records/inspections'
import { leadOrders, leadRefunds } from '../../records/leads'
import { machines } from '../../records/machines'
import { notices, type NoticeStage } from '../../records/notices'
import { opportunities } from '../../records/opportunities'
import { orders } from '../../records/orders'
import { overflowOrders } from '../../records/overflowOrders'
import { openTicketOf } from '../../records/readyTickets'
import { repairs } from '../../records/repairs'
import { UNDER_REVIEW } from '../../records/shopProfile'
import { storefronts } from '../../records/storefronts'
import { suspensions } from '../../records/suspensions'
import { transports } from '../../records/transports'
import { startSession } from '../../sessions'
import { startAnew, type Key } from '../../store'
import { now, today } from '../../time'
import { tellNext } from './tellNext'
import { awaitsMachines, takeIn } from '../machines/warehouseMoves'

beforeEach(startAnew)

const people = {
  manager: accountOf('13800000001')!,
  sales: accountOf('13800000002')!,
  keeper: accountOf('13800000003')!,
  repairer: accountOf('13800000004')!,
  driver: accountOf('13800000005')!,
  merchant: accountOf('13800000008')!,
}
type Person = keyof typeof people
const { sales, keeper, repairer, driver } = people

const as = (person: Person) => askAs(people[person])

async function press(
  person: Person,
  path: string,
  params: object,
  action: string,
  values: object = { remark: '请核对' },
) {
  const token = JSON.stringify({ value: startSession(people[person]) })
  const body = JSON.stringify({ params: { token, ...params }, values, action })
  const reply = await pages.request(`/dev/league${path}`, { method: 'POST', body })
  expect(await reply.json()).toHaveProperty('steps')
}

const decide = (action: '同意' | '驳回', ...about: Parameters<typeof lastApproval>) =>
  press('manager', '/v2/pages/approval/detail', { processInstanceId: lastApproval(...about)!.id }, action)

/** Which messages speak of something, in the feeds of all. */
async function told(marks: (string | undefined)[]) {
  const titles: Partial<Record<Person, string[]>> = {}
  for (const person of Object.keys(people) as Person[]) {
    const feed = await as(person)(Apis.message.list, { page: 1, size: 500 })
    const own = listOf(feed?.records).filter(({ content, buttons, navigate }) => {
      const text = JSON.stringify([content, buttons, navigate])
      return marks.some((mark) => mark && text.includes(mark))
    })
    if (own.length) titles[person] = own.map(({ title }) => title ?? '').sort()
  }
  return titles
}

/** What happens, and who is asked or told something of the record then; all others have nothing of it in their feeds. */
type Step = [act: () => unknown, told: Partial<Record<Person, string[]>>]
type Story = { marks: () => (string | undefined)[]; steps: Step[] }

const nothing = () => {}

const stories: Record<string, () => Story> = {
  'an offer': () => {
    const offer = opportunities
      .all()
      .find((row) => row.salesId === sales.id && row.status === 'APPROVAL_FAILED')!
    const submit = () => as('sales')(Apis.business.startWorkflow, offer)
    return {
      marks: () => [`"${offer.id}"`, lastApproval('opportunityId', offer)?.id],
      steps: [
        [nothing, { sales: ['商机审批被驳回'] }],
        [submit, { manager: ['审批待处理'] }],
        [() => decide('驳回', 'opportunityId', offer), { sales: ['商机审批被驳回'] }],
        [submit, { manager: ['审批待处理'] }],
        [() => decide('同意', 'opportunityId', offer), { sales: ['商机已通过审批'] }],
        [() => opportunities.update(offer, { status: 'WAIT_SIGN' }), {}],
      ],
    }
  },
  'signed papers': () => {
    const order = orders
      .all()
      .find((row) => row.merchantId === sales.merchantId && row.status === 'APPROVE_IN')!
    order.salesId = sales.id
    const file = { url: 'paper.jpg', fileName: 'paper.jpg' }
    const sent = { orderContracts: [file], signDate: today(), contracts: [file], contractSignDate: today() }
    return {
      marks: () => [`"${order.id}"`, lastApproval('orderId', order)?.id],
      steps: [
        [nothing, { manager: ['审批待处理'] }],
        [() => decide('驳回', 'orderId', order), { sales: ['签约文件被驳回'] }],
        [
          () => as('sales')(Apis.leagueOrder.offlineSign, { id: order.id, ...sent }),
          { manager: ['审批待处理'] },
        ],
        [() => decide('同意', 'orderId', order), { sales: ['订单待进场'] }],
        [() => notices.add({ ...notices.all()[0]!, id: undefined, orderId: order.id }), {}],
      ],
    }
  },
  'an order that a person has signed before his company': () => {
    const order = orders.all().find((row) => {
      return (
        row.merchantId === sales.merchantId && row.status === 'COMPLETED_SIGN' && row.staged?.status === 1
      )
    })!
    order.salesId = sales.id
    const send = () =>
      as('sales')(Apis.leagueOrder.offlineSign, {
        id: order.id,
        orderContracts: [{ url: 'paper.jpg', fileName: 'paper.jpg' }],
        signDate: today(),
      })
    return {
      marks: () => [
        `/order/sign-order-detail","params":{"id":"${order.id}"`,
        lastApproval('orderId', order)?.id,
      ],
      steps: [
        [nothing, { sales: ['订单待企业换签'] }],
        [send, { manager: ['审批待处理'] }],
        [() => decide('驳回', 'orderId', order), { sales: ['签约文件被驳回'] }],
        [send, { manager: ['审批待处理'] }],
        [() => decide('同意', 'orderId', order), {}],
      ],
    }
  },
  'a lead for another store': () => {
    const lead = clues.all().find((row) => {
      return row.salesId === sales.id && row.stage === 'OPEN' && row.entryDate >= today() && !row.transfer
    })!
    const give = async () => {
      const [store] = listOf(await as('sales')(Apis.clue.getTransferStoreList, { id: lead.id }))
      const receiver = { receiveStoreId: store?.storeId, receiveMerchantId: store?.merchantId }
      await as('sales')(Apis.clue.transfer, { id: lead.id, ...receiver })
    }
    return {
      marks: () => [`"${lead.id}"`, lastApproval('clueId', lead)?.id],
      steps: [
        [nothing, { sales: ['线索待转化'] }],
        [give, { manager: ['审批待处理'] }],
        [() => decide('驳回', 'clueId', lead), { sales: ['线索待转化'] }],
        [give, { manager: ['审批待处理'] }],
        [() => decide('同意', 'clueId', lead), { sales: ['线索转派已通过'] }],
      ],
    }
  },
  'a lead from another store': () => {
    const lead = clues.all().find(({ transfer }) => transfer?.receiverId === sales.merchantId)!
    return {
      marks: () => [`"${lead.id}"`],
      steps: [
        [nothing, { manager: ['线索待分配'] }],
        [
          () => as('manager')(Apis.clue.dispatch, { id: lead.id, salesBdId: sales.id }),
          { sales: ['线索待转化'] },
        ],
        [() => clues.update(lead, { stage: 'CONVERTED' }), {}],
      ],
    }
  },
  'a repair': () => {
    const repair = repairs.all().find(({ status }) => status === 'WAIT_DISPATCH')!
    const { id } = repair
    const plan = { id, errDetails: [{ repairPartName: '手柄', num: 1 }] }
    const result = () => ({
      id,
      sceneType: 'YES',
      errDetails: repair.items.map((item) => ({ id: item.id, afterFiles: [{ url: 'after.jpg' }] })),
    })
    return {
      marks: () => [`"${id}"`, lastApproval('repairId', repair)?.id],
      steps: [
        [nothing, { repairer: ['维修工单待派工'] }],
        [
          () => as('manager')(Apis.repair.assign, { id, delivererId: repairer.id }),
          { repairer: ['新的维修工单'] },
        ],
        [() => as('repairer')(Apis.repair.siteClock, { id, addressClock: { lat: 30, lng: 114 } }), {}],
        [() => as('repairer')(Apis.repair.submitErrInfo, plan), { manager: ['审批待处理'] }],
        [() => decide('驳回', 'repairId', repair), { repairer: ['维修方案被驳回'] }],
        [() => as('repairer')(Apis.repair.submitErrInfo, plan), { manager: ['审批待处理'] }],
        [() => decide('同意', 'repairId', repair), { repairer: ['维修方案已通过'] }],
        [() => as('repairer')(Apis.repair.submitResult, result()), { manager: ['审批待处理'] }],
        [() => decide('驳回', 'repairId', repair), { repairer: ['处理结果被驳回'] }],
        [() => as('repairer')(Apis.repair.submitResult, result()), { manager: ['审批待处理'] }],
        [() => decide('同意', 'repairId', repair), {}],
      ],
    }
  },
  'a repair that another one gets': () => {
    const repair = repairs
      .all()
      .find((row) => row.status === 'WAIT_HANDLE' && row.delivererId === repairer.id)!
    const { id } = repair
    const other = accounts.add({ ...repairer, id: undefined, phone: '13800000099', name: '何师傅' })
    const give = (to: Key) => () => as('manager')(Apis.repair.assign, { id, delivererId: to })
    const solved = { id, solutionType: 'PHONE_COMPLETION', issueType: '1', resultRemark: '客户已自行处理' }
    return {
      marks: () => [`"${id}"`],
      steps: [
        [nothing, { repairer: ['新的维修工单'] }],
        [give(other.id), { repairer: ['维修任务已取消'] }],
        [give(repairer.id), { repairer: ['新的维修工单', '维修任务已取消'] }],
        [() => as('manager')(Apis.repair.completeAhead, solved), { repairer: ['维修任务已取消'] }],
      ],
    }
  },
  'a machine that comes back with a fault': () => {
    const exit = notices.all().find((row) => row.merchantId === keeper.merchantId && awaitsMachines(row))!
    const machine = machines.get(exit.machineIds[0]!)
    const arrive = () => {
      const { merchantId, id: noticeId } = exit
      const found = { faults: ['外观'], remark: '', photos: [], fees: [], inspector: '', time: '' }
      inspections.add({ ...found, kind: 'warehousing', noticeId, merchantId, machineId: machine.id })
      tellNext(keeper, () => takeIn(exit, [machine.id], keeper.name))
    }
    const dispatch = () => {
      const reorganizeTicketId = openTicketOf(machine)?.id
      return as('manager')(Apis.reorganizedOrder.dispatch, { reorganizeTicketId, processorUid: repairer.id })
    }
    return {
      marks: () => [machine.selfNo],
      steps: [
        [arrive, { manager: ['设备待整备'] }],
        [dispatch, { repairer: ['新的整备工单'] }],
      ],
    }
  },
  'a suspension': () => {
    const path = '/v2/pages/suspension/list'
    const confirm = (index: number) => () => {
      const { id } = suspensions.seenBy(people.manager)[index]!
      return press('manager', path, {}, '确认报停', { id })
    }
    return {
      marks: () => [path],
      steps: [
        [nothing, { manager: ['报停申请待确认'] }],
        [confirm(0), { manager: ['报停申请待确认'] }],
        [confirm(1), {}],
      ],
    }
  },
  "an entry's machines": () => {
    const entry = notices.all().find((row) => {
      const isOwn = row.merchantId === keeper.merchantId && row.logisticsMethod === 3
      return isOwn && row.kind === 'ENTER_NOTICE' && row.stage === 'dispatch'
    })!
    const to = (stage: NoticeStage) => () =>
      tellNext(people.manager, () => notices.update(entry, { stage, machineIds: [machines.all()[0]!.id] }))
    return {
      marks: () => [`"${entry.id}"`],
      steps: [
        [nothing, { manager: ['进场通知待处理'], keeper: ['进场通知待处理'] }],
        [to('outbound'), { keeper: ['设备待出库'] }],
        [to('transport'), { keeper: ['进场设备待验机'] }],
        [to('confirm'), { keeper: ['待客户确认'] }],
        [to('done'), {}],
      ],
    }
  },
  'an entry that is moved and called off': () => {
    const entry = notices.all().find((row) => {
      return row.merchantId === keeper.merchantId && row.kind === 'ENTER_NOTICE' && row.stage === 'outbound'
    })!
    const noticeTicketId = entry.id
    orders.get(entry.orderId).salesId = sales.id
    const { modify, cancel } = Apis.performance.enter
    return {
      marks: () => [`"noticeId":"${entry.id}"`],
      steps: [
        [
          () => as('sales')(modify, { noticeTicketId, enterSiteTime: '2099-01-05 09:00:00' }),
          { keeper: ['设备待出库', '进场时间已变更'] },
        ],
        [
          () => as('manager')(cancel, { noticeTicketId, cancelReason: ['PLAN_CHANGED'] }),
          { sales: ['进场已取消'], keeper: ['进场已取消', '进场时间已变更'] },
        ],
      ],
    }
  },
  'money asked back for a lead': () => {
    const merchantId = people.merchant.merchantId!
    const { id: orderId } = leadOrders.all().find((row) => row.merchantId === merchantId)!
    const asked = { merchantId, orderId, status: 0, reason: '电话无人接听', note: '', time: now() } as const
    const { id } = leadRefunds.add(asked)
    return {
      marks: () => [`refund-detail?id=${id}`],
      steps: [
        [nothing, {}],
        [
          () => press('merchant', '/v2/pages/merchant/refund-detail', { id }, '模拟平台拒绝退款'),
          { merchant: ['线索退款有结果'] },
        ],
      ],
    }
  },
  'a lorry': () => {
    const lorry = transports.all().find((row) => row.stage === 'PENDING' && row.driverId !== driver.id)!
    return {
      marks: () => [`"${lorry.id}"`],
      steps: [
        [
          () => tellNext(undefined, () => transports.update(lorry, { driverId: driver.id })),
          { driver: ['新的运输任务'] },
        ],
        [() => transports.update(lorry, { stage: 'ARRIVE_LOAD_CLOCKED' }), {}],
      ],
    }
  },
}

test.each(Object.entries(stories))('%s asks whoever has the next step, and nobody else', async (_, begin) => {
  const { marks, steps } = begin()
  for (const [index, [act, expected]] of steps.entries()) {
    await act()
    expect([index, await told(marks())]).toEqual([index, expected])
  }
})

test('the platform tells a merchant to replace a main photo that it has refused', async () => {
  const shop = storefronts.find(people.manager.merchantId)!
  shop.profile.mainPhoto = { url: 'main.jpg', checkStatus: UNDER_REVIEW }
  const asked = async () => (await told(['storePics'])).manager
  expect(await asked()).toBeUndefined()
  await press('manager', '/v2/pages/merchant/merchant-detail', {}, '模拟主图审核不通过')
  expect(await asked()).toEqual(['店铺主图审核未通过'])
  shop.profile.mainPhoto = { url: 'other.jpg', checkStatus: UNDER_REVIEW }
  expect(await asked()).toBeUndefined()
})

test('who gets a customer hears of it', async () => {
  const customer = customers.all().find(({ salesId }) => salesId === sales.id)!
  const next = accountOf('13800000022')!
  await as('manager')(Apis.me.team.handover, {
    fromCustomerId: customer.id,
    toBdId: next.id,
    toBdName: next.name,
    toBdPhone: next.phone,
  })
  const feed = await askAs(next)(Apis.message.list, { page: 1, size: 500 })
  expect(listOf(feed?.records).filter(({ title }) => title === '收到转交的客户')).toMatchObject([
    { navigate: { params: { id: customer.id } } },
  ])
})

test('an order that a merchant has signed is no news on his home any more', async () => {
  const news = async () => JSON.stringify(await as('merchant')(Apis.merchant.homeCardsV2, { type: 2 }))
  expect(await news()).toContain('请先签约')
  for (const { id, status } of overflowOrders.seenBy(people.merchant)) {
    if (status === 'WAIT_MERCHANT_SIGN') await press('merchant', '/v2/pages/common/sign', { id }, '确认签署')
  }
  expect(await news()).not.toContain('请先签约')
})
