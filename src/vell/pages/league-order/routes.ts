import type {
  Amount,
  Authorizer,
  ExcavatorContract,
  HeldId,
  LeaseOrder,
  OrderCreateReply,
} from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'

/** The page shows the order, or the one to be, as its opener holds it, and asks for nothing. */
type WholeOrder = { detailData: LeaseOrder }

/** The second screen shows an excavator merchant's contract instead. Each reads the members that are its own. */
type OrderOrContract = { detailData: LeaseOrder & ExcavatorContract }

export interface LeagueOrderRoutes {
  '/order/list': Twinned & { customerId?: HeldId; readOnly?: boolean }
  '/order/sign-order-detail': Twinned & { id: HeldId; readOnly?: boolean }
  /** With an order's id: to edit who stands in it. */
  '/league-order/create': {
    businessId: HeldId
    orderId?: HeldId
    detailAuthorizers?: Authorizer[] | null
    partyAContactsFromOrder?: string | null
    partyAPhoneFromOrder?: string | null
  }
  '/league-order/create/authorizer-list': Twinned & {
    /** The order, for excavators. */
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
    component: () => import('./list/OrderList'),
    excavator: () => import('./list/OrderListExcavator'),
  },
  '/order/sign-order-detail': {
    component: () => import('./detail/SignOrderDetail'),
    excavator: () => import('./detail/SignOrderDetailExcavator'),
  },
  '/league-order/create': { component: () => import('./create/OrderCreat') },
  '/league-order/create/authorizer-list': {
    component: () => import('./authorizers/AuthorizerList'),
    excavator: () => import('./authorizers/AuthorizerListExcavator'),
  },
  '/league-order/create/authorizer-detail': {
    component: () => import('./authorizers/AuthorizerDetail'),
    excavator: () => import('./authorizers/AuthorizerDetailExcavator'),
  },
  '/league-order/create/success': { component: () => import('./create/OrderCreatSuccess') },
  '/league-order/detail/cancel': { component: () => import('./OrderCancel') },
  '/league-order/detail/upload-sign-file': {
    component: () => import('./sign/UploadSignFile'),
    excavator: () => import('./sign/UploadSignFileExcavator'),
  },
  '/league-order/detail/enter-approval': { component: () => import('./EnterApprove') },
  '/league-order/detail/device-page': { component: () => import('./terms/DetailDevicePage') },
  '/league-order/detail/settlement-term-page': {
    component: () => import('./terms/DetailSettlementTermPage'),
    excavator: () => import('./terms/DetailSettlementTermPageExcavator'),
  },
  '/league-order/detail/costs-page': { component: () => import('./terms/DetailCostsPage') },
  '/league-order/detail/valuation-page': { component: () => import('./terms/DetailValuationPage') },
  '/league-order/detail/subject-page': {
    component: () => import('./parties/DetailSujectPage'),
    excavator: () => import('./parties/DetailSujectPageExcavator'),
  },
  '/league-order/detail/construction-page': { component: () => import('./parties/DetailConstructionPage') },
  '/league-order/detail/contract-page': {
    component: () => import('./parties/ContractDetail'),
    excavator: () => import('./parties/ContractDetail'),
  },
  '/league-order/detail/funds-payment': { component: () => import('./pay/FundsPayment') },
  '/league-order/detail/calc-prepay-amount': { component: () => import('./pay/CalcPrepayAmount') },
  '/league-order/detail/funds-payment-success': { component: () => import('./pay/FundsPaymentSuccess') },
  '/league-order/detail/edit': {
    component: () => import('./EditDetail'),
    excavator: () => import('./EditDetail'),
  },
  '/league-order/detail/sign': {
    component: () => import('./sign/SignOrder'),
    excavator: () => import('./sign/SignExcavator'),
  },
}
