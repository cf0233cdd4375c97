import type {
  FeeStatisticsItem,
  HeldId,
  ReceivableIds,
  ReceivableRecord,
  UnlinkedFund,
} from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'

type Receivable = {
  projectId: HeldId
  customerId: HeldId
  merchantSignSubjectId: HeldId
  bizCode?: string | null
}

type LinkedFund = {
  customerId?: HeldId
  flowId?: HeldId
  projectName?: string
  /** Other funds wait to be linked. */
  hasMore?: boolean
  isOrderSplitMode?: boolean
  lesseeName?: string
  unlinkedData?: UnlinkedFund
  projectList?: ReceivableRecord[]
}

/** A pressed row of fees, with the ids and names of the records above it. */
type PressedFee = ReceivableIds &
  FeeStatisticsItem & {
    projectName?: string | null
    /** A machine was pressed, whose months are shown; else a month with its machines. */
    isDeviceSearchType?: boolean
    isCustomerType?: boolean
  }

export interface ProjectBillingRoutes {
  '/project-billing/project-list': Twinned & {
    /** The list then offers projects for the fund. */
    type?: 'LINK_AMOUNT'
    unlinkedData?: UnlinkedFund
    initKeyword?: string | null
    lessorSubjectId?: HeldId
  }
  '/project-billing/project-detail': Twinned & Receivable & { readOnly?: boolean; isCustomerType?: boolean }
  /** A bill's id; for excavators the row that was pressed. */
  '/project-billing/billing-detail': Twinned & PressedFee & { id?: HeldId }
  '/project-billing/payment': Receivable
  '/project-billing/prepay-amount-list': undefined
  '/project-billing/unlinked-amount-list': undefined
  '/project-billing/link-amount-success': LinkedFund
  '/project-billing/link-amount': { checkedList?: ReceivableRecord[]; unlinkedData: UnlinkedFund }
  '/project-billing/link-amount-detail': LinkedFund
}

declare module '@/services/routes' {
  interface Routes extends ProjectBillingRoutes {}
}

export const projectBillingRoutes: RouteTable<ProjectBillingRoutes> = {
  '/project-billing/project-list': {
    title: '工程费用',
    component: () => import('./list/CustomerList'),
    excavator: () => import('./list/ProjectList'),
  },
  '/project-billing/project-detail': {
    title: '工程费用详情',
    component: () => import('./bills/ProjectDetail'),
    excavator: () => import('./bills/ProjectDetailExcavator'),
  },
  '/project-billing/billing-detail': {
    title: '费用明细',
    component: () => import('./bills/BillingDetail'),
    excavator: () => import('./bills/BillingDetailExcavator'),
  },
  '/project-billing/payment': { title: '收款', component: () => import('./Payment') },
  '/project-billing/prepay-amount-list': {
    title: '预付订单收款',
    component: () => import('./funds/PrepayAmountList'),
  },
  '/project-billing/unlinked-amount-list': {
    title: '未关联资金明细',
    component: () => import('./funds/UnlinkedAmountList'),
  },
  '/project-billing/link-amount-success': { component: () => import('./funds/LinkAmountSuccess') },
  '/project-billing/link-amount': { title: '资金关联', component: () => import('./funds/LinkAmount') },
  '/project-billing/link-amount-detail': {
    title: '资金关联详情',
    component: () => import('./funds/LinkAmountDetail'),
  },
}
