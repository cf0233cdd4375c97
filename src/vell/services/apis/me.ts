import { request } from '@/services/request/endpoint'
import type { Amount, ApprovalTask, Id, Nothing, Owner, Paged, PageResult, PersonalCentre, SalesPerson, ServiceCharge, Sparse, TeamMember } from './types'

/** The user's own pages: approvals, team, bills. */
export const me = {
  center: request<PersonalCentre, Nothing>('/tolmere/v1/merchantapp/home/personal/center/get-info', 'get'),
  approval: {
    list: request<PageResult<ApprovalTask>, Paged<{ bizIdentityType: string }>>('/h-workflow/v1/workflow/approval/task-list-pending', 'get'),
    waitingCount: request<Sparse<{ count: Amount }>, { status: string; bizIdentityType: string }>('/h-workflow/v1/workflow/approval/task-count', 'get'),
  },
  team: {
    list: request<PageResult<TeamMember>, Paged<{ storeId: Id }>>('/tolmere/v1/merchantapp/home/personal/team/page', 'get'),
    stat: request<Sparse<{ id: Id; count: number }>[], Nothing>('/tolmere/v1/merchantapp/home/personal/team/statistic', 'get'),
    saleBdList: request<SalesPerson[], Owner>('/tolmere/v1/merchantweb/user/get-sales-bd-list', 'get'),
    handover: request<boolean, { fromCustomerId: Id; fromBdId: Id; toBdId: Id; toBdName: string; toBdPhone: string }>('/h-zarvex/v2/common/sales-bd/handover', 'post'),
  },
  leagueBill: {
    customer: {
      statistics: request('/tolmere/v1/merchant/billing/store-statistics', 'get'),
    },
  },
  getNearServiceCharge: request<ServiceCharge, Nothing>('/tolmere/v1/merchant/billing/service-charge/get-wait-confirm', 'get'),
}
