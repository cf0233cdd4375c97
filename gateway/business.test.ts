// Walks the business that the gateway holds at its start, as its screens ask for it: what one answer says of an order, a
// machine or a sum has to be what the others say.
import { Apis } from '@/services/apis'
import type { Amount, PageResult } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import type { Endpoint } from '@/services/request/endpoint'
import { askAs } from './askAs'
import { pages } from './pages'
import { accountOf, staffOf, type Account } from './records/accounts'
import { merchantSubjects } from './records/merchantSubjects'
import { opportunities } from './records/opportunities'
import { startSession } from './sessions'
import { partOf } from './store'
import { now } from './time'

type Ask = ReturnType<typeof askAs>
type Told = Record<string, unknown>

const people = {
  manager: accountOf('13800000001')!,
  excavators: accountOf('13800000007')!,
  dispatcher: accountOf('13800000006')!,
  merchant: accountOf('13800000008')!,
}
const { manager, excavators, dispatcher, merchant } = Object.fromEntries(
  Object.entries(people).map(([name, account]) => [name, askAs(account)]),
) as Record<keyof typeof people, Ask>
const drivers = staffOf(people.dispatcher.merchantId!).filter(({ role }) => role === 'driver')

const rowsOf = async <Row>(ask: Ask, list: Endpoint<PageResult<Row>>, query: object = {}) =>
  listOf((await ask(list, { ...query, size: 500 }))?.records)

const each = <Row, Result>(rows: Row[], load: (row: Row) => Promise<Result>) => Promise.all(rows.map(load))

const once = <Result>(load: () => Promise<Result>) => {
  let loaded: Promise<Result> | undefined
  return () => (loaded ??= load())
}

/** What somebody reads on one of the platform's own pages. */
async function pageFor(account: Account, path: string, params = {}) {
  const token = JSON.stringify({ value: startSession(account) })
  const reply = await pages.request(`/dev/league${path}`, {
    method: 'POST',
    body: JSON.stringify({ params: { ...params, token } }),
  })
  return ((await reply.json()) as { view: string }).view
}

const dayOf = (time: unknown) => String(time ?? '').slice(0, 10)

const sumOf = <Name extends string>(
  rows: { readonly [Member in Name]?: Amount | null }[],
  ...names: Name[]
) => money.print(money.add(...rows.flatMap((row) => names.map((name) => row[name]))))

/** What is wrong, in words that name the records. */
let faults: string[]
beforeEach(() => (faults = []))
afterEach(() => expect(faults).toEqual([]))

/** Several answers that speak of one thing. */
function same(about: string, told: Told) {
  if (new Set(Object.values(told).map(contentOf)).size > 1)
    faults.push(`${about}: ${JSON.stringify(told, (_, value: unknown) => value ?? null)}`)
}

type Span = { who: string; at: string; from: string; until: string }

/** Nobody and nothing is at two places at once. */
function apart(spans: Span[]) {
  expect(spans.length).toBeGreaterThan(100)
  for (const [index, one] of spans.entries()) {
    for (const other of spans.slice(index + 1)) {
      if (one.who === other.who && one.from < other.until && other.from < one.until)
        faults.push(`${one.who} is at ${one.at} and at ${other.at}`)
    }
  }
}

beforeAll(() => {
  // A merchant may sign in the name of his second company, and who has a company may rent as a person.
  for (const { merchantId } of [people.manager, people.excavators]) {
    const [, second] = partOf(merchantSubjects, merchantId!)
    for (const [index, { terms, customerId }] of partOf(opportunities, merchantId!).entries()) {
      if (!terms.sign) continue
      if (index % 4 === 0) terms.sign.storeSignSubjectId = second!.id
      if (index % 3 === 0) terms.sign.customerSignSubjectId = `P${customerId}`
    }
  }
})

/** The store's orders, each with the quote of which it came. */
const storeOrders = once(async () =>
  each(await rowsOf(manager, Apis.order.signOrder.list), async (row) => {
    const order = (await manager(Apis.leagueOrder.detail, { orderId: row.id }))!
    return { row, order, quote: (await manager(Apis.business.get, { id: order.businessId }))! }
  }),
)

const excavatorOrders = once(async () =>
  each(await rowsOf(excavators, Apis.excavator.order.list), async (row) => {
    const order = (await excavators(Apis.excavator.order.detail, { orderId: row.id }))!
    const { contractId, businessId } = order
    return {
      row,
      order,
      quote: (await excavators(Apis.business.get, { id: businessId }))!,
      contract: (await excavators(Apis.excavator.contract.detail, { contractId }))!,
      terms: (await excavators(Apis.excavator.contract.preEditInfo, { contractId }))!,
    }
  }),
)

const storeNotices = once(async () => {
  const { detail, exitDetail } = Apis.enter.notice
  const kinds = ['ENTER_NOTICE', 'EXIT_NOTICE']
  const lists = await each(kinds, (noticeType) =>
    rowsOf(manager, Apis.order.enterExitNotice.listV2, { noticeType }),
  )
  return each(lists.flat(), async (row) => {
    const isExit = row.noticeType === 'EXIT_NOTICE'
    const notice = (await manager(isExit ? exitDetail : detail, { noticeId: row.noticeId }))!
    const lines = [
      ...listOf(notice.transportWorkOrderList).flatMap((vehicle) => listOf(vehicle.transportDeviceList)),
      ...listOf(notice.noticeTicketOrderDevices).flatMap((group) => listOf(group.noticeTicketDevices)),
    ]
    const machines = lines.flatMap((line) => listOf(line.deviceInstanceList))
    const inspected = listOf(notice.exitDeviceList).flatMap((line) => listOf(line.deviceInstanceInfos))
    return { isExit, notice, machines: [...machines, ...inspected] }
  })
})

const excavatorNotices = once(async () => {
  const { enter, exit } = Apis.excavator
  const entries = each(await rowsOf(excavators, enter.list), async (row) => {
    const notice = (await excavators(enter.detail, { noticeId: row.noticeId }))!
    return { row, notice, isExit: false, day: notice.deliveryDate, models: row.enterDeviceList }
  })
  const exits = each(await rowsOf(excavators, exit.list), async (row) => {
    const notice = (await excavators(exit.detail, { noticeId: row.noticeId }))!
    return { row, notice, isExit: true, day: notice.estimatedLeaseEndDate, models: row.skuDevices }
  })
  return [...(await entries), ...(await exits)].map((one) => ({
    ...one,
    machines: listOf(one.notice.noticeTicketDeviceInfoList),
  }))
})

/** The entries and exits of both merchants alike. */
const moves = once(async () => [
  ...(await storeNotices()).map(({ notice, isExit, machines }) => ({
    ...{ id: notice.noticeId, orderId: notice.customerOrderId, isExit, way: notice.logisticsMethods },
    day: String(isExit ? notice.releaseTime : notice.estimatedEnterTime),
    isOff: notice.noticeStatus === 'CANCEL',
    machineIds: machines.map(({ deviceInstanceId }) => deviceInstanceId),
  })),
  ...(await excavatorNotices()).map(({ notice, isExit, day, machines }) => ({
    ...{ id: notice.noticeId, orderId: notice.orderId, isExit, way: notice.logisticsMethod },
    day: String(day),
    isOff: notice.processCode === 110,
    machineIds: machines.map(({ deviceInstanceInfo }) => deviceInstanceInfo?.deviceInstanceId),
  })),
])

/** All machines of both merchants, by their ids. */
const fleet = once(async () => {
  const lists = await each([manager, excavators], async (ask) => {
    const rows = await rowsOf(ask, Apis.device.getSearchDeviceList)
    return each(rows, async (row) => ({
      ...row,
      ...(await ask(Apis.device.instanceDetail, { deviceInstanceId: row.id }))!,
    }))
  })
  return new Map(lists.flat().map((machine) => [machine.id, machine]))
})

test('an order says what was agreed for it', async () => {
  for (const { row, order, quote } of await storeOrders()) {
    const { basic, construction, devices, settlementInvoiceTerms: terms } = order
    const about = (what: string, told: Told) => same(`${what} of order ${row.id}`, told)
    const days = devices?.map(({ entryDate }) => entryDate)
    about('entry', { list: row.entryDate, order: construction?.entryDate, quote: dayOf(quote.entryDate) })
    about('entry', { order: days, quote: quote.devices?.map(() => dayOf(quote.entryDate)) })
    const lines = (list: typeof quote.devices | typeof devices) =>
      listOf<{ spuName?: unknown; num?: unknown; leasingDays?: unknown; taxMonthPrice?: unknown }>(list).map(
        ({ spuName, num, leasingDays, taxMonthPrice }) => [spuName, num, leasingDays, taxMonthPrice],
      )
    about('machines', { order: lines(devices), quote: lines(quote.devices) })
    about('site', { list: row.projectName, order: construction?.projectName, quote: quote.projectName })
    about('address', { order: basic?.partyBAddress, quote: quote.sign?.customerAddress?.fullAddress })
    about('freight', { order: terms?.logisticFee, quote: quote.logisticFee })
    about('payment', {
      order: terms?.settlementPaymentTypeDesc,
      quote: quote.settlementTerm?.settlementPaymentTypeDesc,
    })
  }
  for (const { row, order, terms, quote } of await excavatorOrders()) {
    const about = (what: string, told: Told) => same(`${what} of excavator order ${row.id}`, told)
    about('machines', { contract: terms.devices, quote: quote.devices })
    about('site', { list: row.projectName, order: order.construction?.projectName, quote: quote.projectName })
  }
})

test('who signs is who is named everywhere', async () => {
  const signers = new Map<unknown, { lessor: unknown; lessee: unknown }>()
  for (const { row, order, quote } of await storeOrders()) {
    const { basic, subject } = order
    const lessor = quote.sign?.storeSignSubjectName
    const lessee = quote.sign?.customerSignSubjectName
    signers.set(row.id, { lessor, lessee })
    same(`lessor of order ${row.id}`, {
      ...{ quote: lessor, list: row.lessor, order: basic?.partyAName, contract: subject?.lessor?.name },
    })
    same(`lessee of order ${row.id}`, {
      ...{ quote: lessee, list: row.tenantry, order: basic?.partyBName, contract: subject?.lessee?.name },
    })
    const idCardNo = basic?.partyBSignerIdNumber
    same(`court's warning of order ${row.id}`, {
      asked: !(await manager(Apis.customer.queryDishonest, { idCardNo }))?.validated,
      order: Boolean(order.orderCustomerInfoVo?.dishonestFlag),
    })
  }
  for (const { row, order, contract, quote } of await excavatorOrders()) {
    const { participant, bankAccountName } = contract
    const lessor = quote.sign?.storeSignSubjectName
    const lessee = quote.sign?.customerSignSubjectName
    signers.set(row.id, { lessor, lessee })
    same(`lessor of excavator order ${row.id}`, {
      ...{ quote: lessor, list: row.lessor, order: order.basic?.partyAName },
      // Only some of a merchant's companies have an account with the platform.
      bank: bankAccountName ?? lessor,
      contract: participant?.lessorSignSubjectName,
    })
    same(`lessee of excavator order ${row.id}`, {
      ...{ quote: lessee, list: row.tenantry, order: order.basic?.partyBName },
      contract: participant?.lesseeSignSubjectName,
    })
    const isSigned = order.contractStatus === 'HAVE_SIGN'
    same(`signature of excavator order ${row.id}`, {
      order: isSigned,
      status: order.status === 'COMPLETED_SIGN' || order.status === 'END',
      contract: Boolean(contract.signMethodDesc),
      people: isSigned && Boolean(order.basic?.authorizers?.length),
    })
  }
  for (const { row, notice } of await excavatorNotices()) {
    const { partyAName, partyBName, lessorSignSubjectName, lesseeSignSubjectName } = notice
    const { lessor, lessee } = signers.get(notice.orderId)!
    same(`lessor of notice ${row.noticeId}`, { order: lessor, notice: partyAName ?? lessorSignSubjectName })
    same(`lessee of notice ${row.noticeId}`, {
      ...{ order: lessee, list: row.lesseeSignSubjectName, notice: partyBName ?? lesseeSignSubjectName },
    })
  }
  for (const ask of [manager, excavators]) {
    for (const { relateId, lesseeName, lessorName } of await rowsOf(ask, Apis.projectBilling.collectionPage))
      same(`parties of collection ${relateId}`, {
        ...{ order: signers.get(relateId), collection: { lessor: lessorName, lessee: lesseeName } },
      })
  }
  for (const status of ['WAIT_DISPATCH', 'HANDLING', 'FINISHED']) {
    for (const { id } of await rowsOf(manager, Apis.repair.page, { status })) {
      const { orderId, nature, enterpriseName, orderSignerName } = (await manager(Apis.repair.detail, {
        id,
      }))!.customerAndOrderInfo!
      const lessee = nature === 'ENTERPRISE' ? enterpriseName : orderSignerName
      same(`lessee of repair ${id}`, { order: signers.get(orderId)?.lessee, repair: lessee })
    }
  }
  const orderOf = new Map((await moves()).map(({ id, orderId }) => [id, orderId]))
  const carried = await rowsOf(dispatcher, Apis.order.logistics.list)
  for (const { expressOrderId, noticeTicketId, storeName } of carried) {
    const { lessee } = signers.get(orderOf.get(noticeTicketId!))!
    same(`customer of carrier order ${expressOrderId}`, { order: lessee, carrier: storeName })
  }
})

test('a machine is in one place at a time', async () => {
  const known = (await moves()).filter(({ isOff }) => !isOff)
  const exits = known.filter(({ isExit }) => isExit)
  apart(
    known
      .filter(({ isExit }) => !isExit)
      .flatMap(({ id, orderId, day: from, machineIds }) =>
        machineIds.map((machineId) => {
          const exit = exits.find((one) => one.orderId === orderId && one.machineIds.includes(machineId))
          return {
            who: `machine ${machineId}`,
            at: `the site of notice ${id}`,
            from,
            until: exit?.day ?? '9999',
          }
        }),
      ),
  )
})

test('drivers and lorries make one way at a time, after they were sent', async () => {
  const ways = await each(drivers, async (driver) =>
    (await rowsOf(askAs(driver), Apis.order.transport.list)).flatMap(
      ({ transportWorkOrderId, vehicleInfo, loadingInfo, unloadingInfo, dispatchTime }) => {
        const [at, from] = [`transport ${transportWorkOrderId}`, String(loadingInfo!.loadingTime)]
        if (!(dispatchTime! < from && dispatchTime! < now())) faults.push(`${at} was sent at ${dispatchTime}`)
        return [driver.name, vehicleInfo!.licensePlate!].map((who) => ({
          ...{ who, at, from },
          until: String(unloadingInfo!.unloadingTime),
        }))
      },
    ),
  )
  apart(ways.flat())
})

test('the machines are counted in the same way everywhere', async () => {
  for (const [ask, counts] of [
    [manager, await manager(Apis.device.getHomeStatusCount)],
    [excavators, await excavators(Apis.device.count)],
  ] as const) {
    const { total, waitRent, goOutRatio } = (await ask(Apis.dashboard.device.stat))!.totalStatistic!
    same('all machines', { tab: counts?.allCount?.count, board: total })
    same('free machines', { tab: counts?.leaveUnused?.count, board: waitRent })
    // As the board explains it to its readers.
    const out = (Number(total) - Number(waitRent)) / Number(total)
    same('machines that are out', { counted: `${(out * 100).toFixed(1)}%`, board: goOutRatio })
  }
})

test('a machine has one number and one name', async () => {
  const known = await fleet()
  const transports = await rowsOf(dispatcher, Apis.order.transport.list)
  const loaded = transports.flatMap(({ transportWorkOrderId, deviceCustomerSellItems }) => ({
    id: `transport ${transportWorkOrderId}`,
    machines: listOf(deviceCustomerSellItems).flatMap((line) => listOf(line.deviceInstances)),
  }))
  const noted = (await storeNotices()).map(({ notice, machines }) => ({
    id: `notice ${notice.noticeId}`,
    machines,
  }))
  for (const { id, machines } of [...loaded, ...noted]) {
    for (const { deviceInstanceId, selfNo, factoryNo, lendType } of machines) {
      const machine = known.get(deviceInstanceId!)!
      same(`machine ${deviceInstanceId} of ${id}`, {
        fleet: [machine.selfNo, machine.factoryNo, machine.lendingMark === 1],
        here: [selfNo, factoryNo, lendType === 1],
      })
    }
  }
  // Stores and drivers call a machine by its owner's number, excavator merchants by its maker's.
  for (const [name, own, other, others] of [
    ['manager', 'selfNo', 'factoryNo', drivers],
    ['excavators', 'factoryNo', 'selfNo', []],
  ] as const) {
    const ask = askAs(people[name])
    const strange = [...known.values()].map((machine) => machine[other]!)
    const told = await each([ask, ...others.map(askAs)], (one) => rowsOf(one, Apis.message.noticeList))
    for (const { content } of told.flat())
      if (strange.some((number) => content?.includes(number))) faults.push(`${other} in ${content}`)

    const { projectPage, statisticsDevice, billingYear, billingDetail } = Apis.projectBilling
    const site = (await rowsOf(ask, projectPage)).find(({ totalAmount }) => Number(totalAmount))!
    const { projectId, customerId } = site
    const [work] = listOf((await ask(statisticsDevice, { projectId, customerId }))?.items)
    const years = listOf(await ask(billingYear, { projectId, customerId }))
    const id = years.at(-1)!.billList!.at(-1)!.id!
    const [model] = (await ask(billingDetail, { id }))!.billDeviceAggregation!
    const [billed] = model!.billBaseDeviceList!
    const page = `/league/bill/device-detail/customer/${id}/${billed!.billBaseDeviceId}`
    const numbers = [...known.values()].map((machine) => machine[own]!)
    for (const [where, text] of Object.entries({
      statistics: work!.deviceCode!,
      bill: billed!.deviceInstanceCode!,
      page: await pageFor(people[name], page),
      moves: await pageFor(people[name], '/league/enter-list', { orderId: work!.orderId }),
    }))
      if (!numbers.some((number) => text.includes(number))) faults.push(`${where} of ${name}: ${text}`)
  }
  for (const { row, models, machines } of await excavatorNotices()) {
    if (machines.length)
      same(`models of notice ${row.noticeId}`, {
        list: [...new Set(listOf(models).map(({ skuName }) => skuName))].sort(),
        notice: [...new Set(machines.map(({ skuName }) => skuName))].sort(),
      })
  }
})

test('machines travel as was agreed, and no lorry carries more than it can', async () => {
  const quotes = new Map(
    [...(await storeOrders()), ...(await excavatorOrders())].map(({ row, quote }) => [row.id, quote]),
  )
  for (const { id, orderId, way } of await moves())
    same(`way of notice ${id}`, { notice: way, quote: quotes.get(orderId!)?.logisticsMethods })
  for (const { row, order, quote } of await excavatorOrders()) {
    if (order.status !== 'COMPLETED_SIGN') continue
    const launch = await excavators(Apis.excavator.order.exitApply, { customerOrderId: row.id })
    same(`way of order ${row.id}`, { launch: launch?.logisticsMethod, quote: quote.logisticsMethods })
  }
  for (const [id, { logisticsMethods, logisticFee }] of quotes)
    if (logisticsMethods === 2 && Number(logisticFee))
      faults.push(`order ${id} charges freight, though its customer fetches the machines`)

  const known = await fleet()
  const transports = await rowsOf(dispatcher, Apis.order.transport.list)
  for (const { transportWorkOrderId, vehicleInfo, driverTransportWorkOrderDeviceList } of transports) {
    const weights = listOf(driverTransportWorkOrderDeviceList)
      .flatMap((line) => listOf(line.serviceOrderDevice))
      .map(({ deviceInstanceId }) =>
        listOf(known.get(deviceInstanceId!)?.params).find(({ enUnit }) => enUnit === 'kg'),
      )
    const tons = weights.reduce((sum, weight) => sum + Number(weight?.numericalVal), 0) / 1000
    if (!(tons <= parseFloat(String(vehicleInfo?.vehicleType))))
      faults.push(`transport ${transportWorkOrderId}: ${vehicleInfo?.vehicleType} carries ${tons} t`)
  }
})

/** What only some machines have, by the words that speak of it. */
const parts = [
  [/轮/, /剪叉车|臂车|叉车|装载机/],
  [/斗齿|动臂/, /挖掘机|装载机/],
  [/平台|护栏/, /剪叉车|臂车/],
  [/液压|油缸/, /剪叉车|臂车|叉车|装载机|挖掘机|压路机/],
] as const

test('what is found at a machine is a part of it', async () => {
  const check = (about: string, machine: string | null | undefined, text: string) => {
    for (const [part, machines] of parts)
      if (part.test(text) && !machines.test(machine!)) faults.push(`${machine} of ${about}: ${text}`)
  }
  for (const ask of [manager, excavators]) {
    const lists = await each(['WAIT_DISPATCH', 'WAIT_HANDLE', 'HANDLED'], (status) =>
      rowsOf(ask, Apis.reorganizedOrder.list, { status }),
    )
    for (const { reorganizeTicketId, deviceName, cause } of lists.flat())
      check(`ticket ${reorganizeTicketId}`, deviceName, `${cause?.text} ${cause?.remark}`)
  }
  const known = await fleet()
  for (const { id, deviceInstanceInfo, details } of await rowsOf(excavators, Apis.excavator.repair.page)) {
    const found = listOf(details).map(({ repairPartName, errorSituation }) => [
      repairPartName,
      errorSituation,
    ])
    check(`repair ${id}`, known.get(deviceInstanceInfo!.id!)?.merchantGoodName, found.join())
  }
})

test('nobody pays twice, nor for the damage of a sound machine', async () => {
  for (const { notice, machines } of await storeNotices()) {
    const charged = listOf(notice.exitDamageInfoList).map(
      ({ deviceInstanceInfo }) => deviceInstanceInfo?.selfNo,
    )
    if (new Set(charged).size < charged.length)
      faults.push(`exit ${notice.noticeId} charges twice: ${charged.join()}`)
    for (const number of charged)
      if (!machines.some(({ selfNo, exitCheckResultErrNum }) => selfNo === number && exitCheckResultErrNum))
        faults.push(`exit ${notice.noticeId} charges for a damage at ${number}, which was found in order`)
  }
})

test('what was paid and what is owed add up', async () => {
  const { projectBilling } = Apis
  const orders = new Map((await storeOrders()).map(({ order }) => [order.id, order]))
  for (const ask of [manager, excavators]) {
    const sites = await rowsOf(ask, projectBilling.projectPage)
    const home = (await ask(projectBilling.homeStatistics))!
    same('all sites', {
      home: [home.totalAmount, home.totalAmount2Pay],
      sites: [sumOf(sites, 'totalAmount'), sumOf(sites, 'amount2Pay')],
    })
    for (const { projectId, customerId } of sites) {
      const site = (await ask(projectBilling.detail, { projectId, customerId }))!
      const machines = listOf((await ask(projectBilling.statisticsDevice, { projectId, customerId }))?.items)
      const years = await ask(projectBilling.billingYear, { projectId, customerId })
      const bills = listOf(years).flatMap(({ billList }) => listOf(billList))
      same(`site ${projectId} of customer ${customerId}`, {
        total: site.totalAmount,
        paidAndOpen: sumOf([site], 'amountPaid', 'unpaidAmount'),
        bills: sumOf(bills, 'totalFee'),
        paidAndOpenBills: sumOf(bills, 'billPaidAmount', 'amount2Pay'),
        machines: sumOf(machines, 'totalAmount'),
      })
      for (const { id, totalFee } of bills) {
        const bill = (await ask(projectBilling.billingDetail, { id }))!
        const parts = [sumOf(listOf(bill.billDeviceAggregation), 'totalAmount'), bill.totalOtherAdjustAmount]
        same(`bill ${id}`, { list: totalFee, bill: bill.billAmount, parts: money.print(money.add(...parts)) })
      }

      const own = [...orders.values()].filter((order) => order.projectId === projectId)
      for (const { id, settlementInvoiceTerms: terms } of own) {
        const freight = sumOf(
          machines.filter(({ orderId }) => orderId === id),
          'totalFreightAmount',
        )
        if (money.compare(freight, terms?.logisticFee) > 0)
          faults.push(`order ${id} costs ${freight} of freight where ${terms?.logisticFee} was agreed`)
      }
      // What is left of the payments for a site is left for its only order.
      const [only, ...others] = own
      if (!only || others.length) continue
      const task = await ask(projectBilling.checkCollectionTask, { relateId: only.id, relateType: 1 })
      if (task) same(`balance of order ${only.id}`, { site: site.projectBalance, order: task.prepayBalance })
    }
  }
})

/** What a merchant reads of his money. */
async function moneyOf(account: Account) {
  const view = await pageFor(account, '/v2/pages/merchant/account')
  const movements = [...view.matchAll(/<dd>([^<]+?) ([+-][\d.]+) 元<\/dd>/g)].map(
    ([, text = '', amount]) => ({ text, amount: Number(amount) }),
  )
  return { movements, balance: /<dd>([\d.]+) 元<\/dd>/.exec(view)?.[1] }
}

test('cards cost what they are sold for, come back when they are given back, and serve their own kind of lead', async () => {
  const { cardPack, lead } = Apis.merchant
  const { movements, balance } = await moneyOf(people.merchant)
  same('account', { balance: money.print(balance), movements: sumOf(movements, 'amount') })
  const cards = await rowsOf(merchant, cardPack.cardList, { instanceStatusSet: [1, 2, 3, 4] })
  for (const { cardInfos, discountPrice } of listOf(await merchant(cardPack.buyableList))) {
    const name = cardInfos?.[0]?.cardName
    const kept = cards.filter(({ cardName, refundTime }) => cardName === name && !refundTime)
    same(`${name}`, {
      cards: -kept.length * Number(discountPrice) || 0,
      account: movements
        .filter(({ text }) => text.includes(name!))
        .reduce((sum, { amount }) => sum + amount, 0),
    })
  }
  const bought = await each(await rowsOf(merchant, lead.record), ({ leadId }) =>
    merchant(lead.detail, { leadsId: leadId }),
  )
  for (const { id, cardInfo } of cards) {
    const kinds = listOf(cardInfo?.categoryNames)
    for (const { useTime } of await rowsOf(merchant, cardPack.instanceRecord, { cardInstanceIds: [id] })) {
      const served = bought.find((one) => one?.orderInfo?.paymentTime === useTime)
      if (served && kinds.length && !kinds.some((kind) => served.leadsDesc?.includes(kind)))
        faults.push(`card ${id} for ${kinds.join()} has paid for ${served.leadsDesc}`)
    }
  }
})

test('nothing happens to a customer before he is one, and nobody takes him over from himself', async () => {
  for (const ask of [manager, excavators]) {
    for (const { id } of await rowsOf(ask, Apis.customer.page)) {
      const { timeNodes, bdOwningPeriods } = (await ask(Apis.customer.getHistory, { id }))!
      const first = listOf(timeNodes).at(-1)?.title
      if (first !== '创建客户') faults.push(`customer ${id} begins with ${first}`)
      const owners = listOf(bdOwningPeriods).map(({ salesBdName }) => salesBdName)
      if (owners.some((name, index) => name === owners[index + 1]))
        faults.push(`customer ${id} went from ${owners.toReversed().join(' to ')}`)
    }
  }
})
