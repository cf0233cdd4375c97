import { request } from '@/services/request/endpoint'
import type { Amount, ApprovalTask, Id, PageResult, PersonalCentre, SalesPerson, ServiceCharge, Sparse, TeamMember } from './types'

/** The user's own pages: approvals, team, bills. */
export const me = {
  center: request<PersonalCentre>('/tolmere/v1/merchantapp/home/personal/center/get-info', 'get'),
  approval: {
    list: request<PageResult<ApprovalTask>>('/h-workflow/v1/workflow/approval/task-list-pending', 'get'),
    waitingCount: request<Sparse<{ count: Amount }>>('/h-workflow/v1/workflow/approval/task-count', 'get'),
  },
  team: {
    list: request<PageResult<TeamMember>>('/tolmere/v1/merchantapp/home/personal/team/page', 'get'),
    stat: request<Sparse<{ id: Id; count: number }>[]>('/tolmere/v1/merchantapp/home/personal/team/statistic', 'get'),
    saleBdList: request<SalesPerson[]>('/tolmere/v1/merchantweb/user/get-sales-bd-list', 'get'),
    handover: request('/h-zarvex/v2/common/sales-bd/handover', 'post'),
  },
  leagueBill: {
    customer: {
      statistics: request('/tolmere/v1/merchant/billing/store-statistics', 'get'),
    },
  },
  getNearServiceCharge: request<ServiceCharge>('/tolmere/v1/merchant/billing/service-charge/get-wait-confirm', 'get'),
}
