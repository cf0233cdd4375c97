// Real records for the params of screens, as the gateway's lists tell them.
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import type { Endpoint } from '@/services/request/endpoint'
import { call, phoneOf, tokenOf } from './app'

type Page<Row> = { records?: (Row | null)[] | null }

/** Screens on which something is arranged for a notice, and the buttons that lead there while it can be. */
const steps = {
  '/distribution/exit-form': ['EXIT_DISPATCH', 'DISPATCH'],
  '/distribution': ['ENTER_DISPATCH'],
  '/logistics': ['ENTER_DISPATCH'],
  '/transport/form': ['DEVICE_EXIT_WAREHOUSE'],
}

const rowsFor =
  (token: string) =>
  async <Row extends object>(endpoint: Endpoint<Page<Row>>, data: object = {}) =>
    listOf((await call(endpoint, { page: 1, size: 50, ...data }, token)).records)

/** Params for a merchant of the platform, whose shop has records that no store has. */
export async function paramsForShop() {
  const token = await tokenOf('merchant')
  const rows = rowsFor(token)
  const [lead] = await rows(Apis.merchant.lead.record)
  const [card] = await rows(Apis.merchant.cardPack.cardList, { instanceStatusSet: [1, 2] })
  const [pack] = listOf(await call(Apis.merchant.cardPack.buyableList, {}, token))
  const [coupon] = await rows(Apis.merchant.coupon.page, { redeemStatus: 'PENDING' })
  const [order] = await rows(Apis.merchant.order.list, { statusList: ['WAIT_MERCHANT_SIGN'] })
  const shop = await call(Apis.merchant.manage.detail, {}, token)
  const category = listOf(shop?.inServiceAllCategoryDevice).find(({ level }) => level === 2)
  const own: Record<string, object | undefined> = {
    '/merchant/cardpack/instance-detail': card,
    '/merchant/cardpack/instance-record': { cardInstanceId: card?.id },
    '/merchant/cardpack/purchase-success': { data: pack },
    '/merchant/lead/detail': { id: lead?.leadId },
    '/merchant/lead/list': { couponId: coupon?.id },
    '/merchant/manage/category': { secondCategory: { secondCategoryId: category?.categoryId } },
    '/merchant/manage/form': { field: 'storeBusinessScopeInfos' },
    '/overflow/order/detail': order,
  }
  return (route: string) => own[route] ?? {}
}

/** Tells with which params a user opens a screen: with all ids that any screen takes, each of a record of its kind. */
export async function paramsFor(kind: 'manager' | 'excavator') {
  const token = await tokenOf(kind)
  const isExcavator = kind === 'excavator'
  const rows = rowsFor(token)

  const [customer] = await rows(Apis.customer.page)
  const [project] = await rows(Apis.project.listProject)
  const [business] = await rows(Apis.business.page)
  // A lead that a colleague is handing over can't be opened yet.
  const clue = (await rows(Apis.clue.page, { status: 'WAIT_CONVERT' })).find(
    ({ transferDisplayStatus }) => transferDisplayStatus === 'UN_TRANSFER',
  )
  const [lead] = await rows(Apis.merchant.lead.list)
  const [visit] = await rows(Apis.lead.page)
  const [transfer] = await rows(Apis.deviceTransfer.page)
  const [machine] = await rows(Apis.device.getSearchDeviceList)
  const [goods] = await rows(Apis.device.list)
  const [warehouse] = await rows(Apis.warehouse.list)
  const [ready] = await rows(Apis.reorganizedOrder.list, { status: 'WAIT_HANDLE' })
  const repairs = isExcavator
    ? await rows(Apis.excavator.repair.page)
    : await rows(Apis.repair.page, { status: 'HANDLING' })
  const [repair] = repairs
  const bill = (await rows(Apis.projectBilling.projectPageExc)).find(
    ({ totalAmount }) => Number(totalAmount) > 0,
  )
  const [fund] = await rows(Apis.projectBilling.unlinkedAmountList)
  const [article] = await rows(Apis.merchant.news.page)
  const [model] = await rows(Apis.device.getHomeDeviceList)
  const [category] = await call(Apis.merchant.manage.categoryAllTree, {}, token)
  const [bills] = await call(Apis.projectBilling.billingYear, { ...bill }, token)
  const [subject] = await call(Apis.merchant.enterprise.list, {}, token)
  const [signed] = isExcavator
    ? await rows(Apis.excavator.order.list)
    : await rows(Apis.order.signOrder.list, { status: 'COMPLETED_SIGN' })
  const orderId = signed?.id
  const order = isExcavator
    ? await call(Apis.excavator.order.detail, { id: orderId, orderId }, token)
    : await call(Apis.leagueOrder.detail, { orderId }, token)
  const notices = [
    ...(await rows(Apis.order.enterExitNotice.listV2, { noticeType: 'ENTER_NOTICE' })),
    ...(await rows(Apis.order.enterExitNotice.listV2, { noticeType: 'EXIT_NOTICE' })),
  ]
  const transports = await rows(Apis.order.transport.list)

  /** What the screens of a group show; nothing where only shops have such a record. */
  const own: Record<string, object | undefined> = {
    'business/check': { id: order.contractId },
    business,
    clue,
    customer,
    'device-transfer': transfer,
    'enterprise/subject': subject,
    'merchant/cardpack/instance': undefined,
    'merchant/lead': lead && { id: lead.leadId },
    'merchant/news': article,
    overflow: undefined,
    'league-order/detail': { id: orderId, detailData: order },
    'project-billing': { ...bill, id: bills?.billList?.[0]?.id },
    project,
    repair,
    visit,
  }
  const common = {
    orderId,
    customerOrderId: orderId,
    customerId: customer?.id,
    merchantCustomerId: customer?.id,
    fromBdId: customer?.salesBdId,
    projectId: project?.id,
    businessId: business?.id,
    contractId: order.contractId,
    deviceInstanceId: machine?.id,
    deviceMerchantGoodsId: goods?.deviceMerchantGoodsId,
    warehouseId: warehouse?.warehouseId,
    locationId: warehouse?.warehouseId,
    reorganizeTicketId: ready?.reorganizeTicketId,
    // Its plan tells what the customer has broken.
    repairSolutionId: repairs.find(({ status }) => status === 'AUDITING')?.id,
    flowId: fund?.billPayFlowId,
    unlinkedData: fund,
    firstSpuId: model?.spuId,
    spuId: model?.spuId,
    skuId: model?.spuId,
    secondCategory: { secondCategoryId: category?.subNode?.[0]?.id },
    position: warehouse?.address,
    currentPhone: phoneOf(kind),
  }
  return (route: string) => {
    const step = Object.entries(steps).find(([start]) => route.startsWith(start))?.[1]
    const waiting = notices.find(({ buttons }) => {
      const codes = listOf(buttons)
      return step?.some((code) => codes.includes(code)) && !codes.includes('VIEW_LOGISTICS') // or it was arranged already
    })
    if (step && !waiting) return undefined
    const noticeType = waiting?.noticeType ?? (/exit/.test(route) ? 'EXIT_NOTICE' : 'ENTER_NOTICE')
    const transport = transports.find((row) => row.noticeType === noticeType)
    const noticeId = waiting?.noticeId ?? transport?.noticeId
    const group = Object.keys(own).find((name) => route.startsWith(`/${name}`))
    const record = group ? own[group] : { id: orderId }
    return (
      record && {
        ...common,
        ...record,
        noticeId,
        noticeTicketId: noticeId,
        noticeOrderId: noticeId,
        noticeType,
        noticeTicketType: noticeType,
        ticketId: noticeId,
        warehouseTicketId: transport?.warehouseTicketId,
        deliveryTicketId: transport?.deliveryOrderId,
        deliveryOrderId: transport?.deliveryOrderId,
        expressOrderId: transport?.expressOrderId,
        transportWorkOrderId: transport?.transportWorkOrderId,
      }
    )
  }
}
