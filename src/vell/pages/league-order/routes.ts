import type {
  Amount,
  Authorizer,
  ExcavatorContract,
  HeldId,
  LeaseOrder,
  OrderCreateReply,
} from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'

/** The page shows the order that its opener hands over, and loads nothing itself. */
type WholeOrder = { detailData: LeaseOrder }

/** Stores hand over an order, excavator merchants a contract. Each screen reads the members of its own kind. */
type OrderOrContract = { detailData: LeaseOrder & ExcavatorContract }

export interface LeagueOrderRoutes {
  '/order/list': Twinned & { customerId?: HeldId; readOnly?: boolean }
  '/order/sign-order-detail': Twinned & { id: HeldId; readOnly?: boolean }
  /** With an `orderId` the people of that order are edited, else an order is made. */
  '/league-order/create': {
    businessId: HeldId
    orderId?: HeldId
    detailAuthorizers?: Authorizer[] | null
    partyAContactsFromOrder?: string | null
    partyAPhoneFromOrder?: string | null
  }
  '/league-order/create/authorizer-list': Twinned & {
    /** The order's id; only excavator merchants give it. */
    id?: HeldId
    customerId: HeldId
    fromList?: Authorizer[] | null
    callback?: (people: Authorizer[]) => void
  }
  '/league-order/create/authorizer-detail': Twinned & {
    customerId: HeldId
    data?: Authorizer
    /** Null: the person was deleted. */
    callback?: (person: Authorizer | null) => void
  }
  '/league-order/create/success': { data: OrderCreateReply }
  '/league-order/detail/cancel': { id: HeldId }
  '/league-order/detail/upload-sign-file': Twinned & {
    id: HeldId
    contractId: HeldId
    hasSign?: boolean
    /** A row of `ORDER_CONTRACTS_TYPE`; for excavators 1 the standard contract, 2 another one. */
    contractType: object | number
  }
  '/league-order/detail/enter-approval': { customerOrderId: HeldId }
  '/league-order/detail/device-page': WholeOrder
  '/league-order/detail/settlement-term-page': Twinned & OrderOrContract
  '/league-order/detail/costs-page': WholeOrder
  '/league-order/detail/valuation-page': WholeOrder
  '/league-order/detail/subject-page': Twinned & OrderOrContract & { forBusiness?: boolean }
  '/league-order/detail/construction-page': WholeOrder
  '/league-order/detail/contract-page': Twinned & { contractId: HeldId }
  '/league-order/detail/funds-payment': { orderId: HeldId; amount2Received?: Amount | null }
  '/league-order/detail/calc-prepay-amount': { orderId: HeldId }
  '/league-order/detail/funds-payment-success': { orderId: HeldId; payAmount?: Amount | null }
  '/league-order/detail/edit': Twinned & { contractId: HeldId }
  '/league-order/detail/sign': Twinned & { id: HeldId }
}

declare module '@/services/routes' {
  interface Routes extends LeagueOrderRoutes {}
}

export const leagueOrderRoutes: RouteTable<LeagueOrderRoutes> = {
  '/order/list': {
    title: '订单管理',
    component: () => import('./list/OrderList'),
    excavator: () => import('./list/OrderListExcavator'),
  },
  '/order/sign-order-detail': {
    title: '订单详情',
    component: () => import('./detail/SignOrderDetail'),
    excavator: () => import('./detail/SignOrderDetailExcavator'),
  },
  '/league-order/create': { title: '创建订单', component: () => import('./create/OrderCreat') },
  '/league-order/create/authorizer-list': {
    title: '选择授权人',
    component: () => import('./authorizers/AuthorizerList'),
    excavator: true,
  },
  '/league-order/create/authorizer-detail': {
    title: '新增授权人',
    component: () => import('./authorizers/AuthorizerDetail'),
    excavator: true,
  },
  '/league-order/create/success': {
    title: '创建成功',
    component: () => import('./create/OrderCreatSuccess'),
  },
  '/league-order/detail/cancel': { title: '选择取消订单原因', component: () => import('./OrderCancel') },
  '/league-order/detail/upload-sign-file': {
    title: '上传签约文件',
    component: () => import('./sign/UploadSignFile'),
    excavator: () => import('./sign/UploadSignFileExcavator'),
  },
  '/league-order/detail/enter-approval': { title: '发起进场审批', component: () => import('./EnterApprove') },
  '/league-order/detail/device-page': {
    title: '租赁设备',
    component: () => import('./terms/DetailDevicePage'),
  },
  '/league-order/detail/settlement-term-page': {
    title: '结算条款',
    component: () => import('./terms/DetailSettlementTermPage'),
    excavator: () => import('./terms/DetailSettlementTermPageExcavator'),
  },
  '/league-order/detail/costs-page': {
    title: '费用分担',
    component: () => import('./terms/DetailCostsPage'),
  },
  '/league-order/detail/valuation-page': {
    title: '计费约定',
    component: () => import('./terms/DetailValuationPage'),
  },
  '/league-order/detail/subject-page': {
    title: '主体信息',
    component: () => import('./parties/DetailSujectPage'),
    excavator: () => import('./parties/DetailSujectPageExcavator'),
  },
  '/league-order/detail/construction-page': {
    title: '施工信息',
    component: () => import('./parties/DetailConstructionPage'),
  },
  '/league-order/detail/contract-page': {
    title: '合同信息',
    component: () => import('./parties/ContractDetail'),
    excavator: true,
  },
  '/league-order/detail/funds-payment': { title: '订单收款', component: () => import('./pay/FundsPayment') },
  '/league-order/detail/calc-prepay-amount': {
    title: '计算预付金额',
    component: () => import('./pay/CalcPrepayAmount'),
  },
  '/league-order/detail/funds-payment-success': {
    title: '支付成功',
    component: () => import('./pay/FundsPaymentSuccess'),
  },
  '/league-order/detail/edit': {
    title: '编辑合同',
    component: () => import('./EditDetail'),
    excavator: true,
  },
  '/league-order/detail/sign': {
    title: '选择签约方式',
    component: () => import('./sign/SignOrder'),
    excavator: () => import('./sign/SignExcavator'),
  },
}
