import { request } from '@/services/request/endpoint'

/** The user's own pages: approvals, team, bills. */
export const me = {
  center: request('/tolmere/v1/merchantapp/home/personal/center/get-info', 'get'),
  approval: {
    list: request('/h-workflow/v1/workflow/approval/task-list-pending', 'get'),
    waitingCount: request('/h-workflow/v1/workflow/approval/task-count', 'get'),
  },
  team: {
    list: request('/tolmere/v1/merchantapp/home/personal/team/page', 'get'),
    stat: request('/tolmere/v1/merchantapp/home/personal/team/statistic', 'get'),
    saleBdList: request('/tolmere/v1/merchantweb/user/get-sales-bd-list', 'get'),
    handover: request('/h-zarvex/v2/common/sales-bd/handover', 'post'),
  },
  leagueBill: {
    customer: {
      statistics: request('/tolmere/v1/merchant/billing/store-statistics', 'get'),
    },
  },
  getNearServiceCharge: request('/tolmere/v1/merchant/billing/service-charge/get-wait-confirm', 'get'),
}
