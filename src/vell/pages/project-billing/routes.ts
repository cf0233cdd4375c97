import { unbuilt } from '@/components/unbuilt'
import type { HeldId } from '@/services/apis/types'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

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
  unlinkedData?: object
  projectList?: object[]
}

export interface ProjectBillingRoutes {
  '/project-billing/project-list': Twinned & {
    /** The list then offers projects for the fund. */
    type?: 'LINK_AMOUNT'
    unlinkedData?: object
    initKeyword?: string | null
    lessorSubjectId?: HeldId
  }
  '/project-billing/project-detail': Twinned & Receivable & { readOnly?: boolean; isCustomerType?: boolean }
  /** A bill's id; for excavators the row with all that stands over it. */
  '/project-billing/billing-detail': Twinned & AnyParams & { id?: HeldId }
  '/project-billing/payment': Receivable
  '/project-billing/prepay-amount-list': undefined
  '/project-billing/unlinked-amount-list': undefined
  '/project-billing/link-amount-success': LinkedFund
  '/project-billing/link-amount': { checkedList?: object[]; unlinkedData: object }
  '/project-billing/link-amount-detail': LinkedFund
}

declare module '@/services/routes' {
  interface Routes extends ProjectBillingRoutes {}
}

export const projectBillingRoutes: RouteTable<ProjectBillingRoutes> = {
  '/project-billing/project-list': { component: unbuilt, excavator: unbuilt },
  '/project-billing/project-detail': { component: unbuilt, excavator: unbuilt },
  '/project-billing/billing-detail': { component: unbuilt, excavator: unbuilt },
  '/project-billing/payment': { component: unbuilt },
  '/project-billing/prepay-amount-list': { component: unbuilt },
  '/project-billing/unlinked-amount-list': { component: unbuilt },
  '/project-billing/link-amount-success': { component: unbuilt },
  '/project-billing/link-amount': { component: unbuilt },
  '/project-billing/link-amount-detail': { component: unbuilt },
}
