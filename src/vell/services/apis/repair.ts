import type {
  ApprovalNode,
  CleanFeeRow,
  PageResult,
  PartsTreeNode,
  RepairCounts,
  RepairDeviceChange,
  RepairDispatchCandidates,
  RepairNode,
  RepairPartLine,
  RepairWorkOrder,
  RepairWorkOrderRow,
  Sparse,
} from '@/services/apis/types'
import { request } from '@/services/request/endpoint'

/** Repair work orders and damage orders. */
export const repair = {
  page: request<PageResult<RepairWorkOrderRow>>('/h-zarvex/v1/tolmere/repair-work-order/page', 'get'),
  count: request<RepairCounts>('/h-zarvex/v1/tolmere/repair-work-order/tab-count', 'get'),
  detail: request<RepairWorkOrder>('/h-zarvex/v1/tolmere/repair-work-order/detail', 'get'),
  assign: request('/h-zarvex/v1/tolmere/repair-work-order/assign', 'post'),
  assignOuter: request('/h-zarvex/v2/app/quarloworks/repair-work-order/assign-outer', 'post'),
  getDispatchUserList: request('/h-zarvex/v1/tolmere/common/user/list-by-role', 'get'),
  getDispatchUserAndMerchantList: request<RepairDispatchCandidates>('/h-zarvex/v2/app/quarloworks/repair-work-order/list-deliver-and-repair-merchant', 'get'),
  progressList: request<RepairNode[]>('/h-zarvex/v1/tolmere/repair-work-order/list-nodes', 'get'),
  contactCustomer: request('/h-zarvex/v1/tolmere/repair-work-order/contact-customer', 'post'),
  completeAhead: request('/h-zarvex/v1/tolmere/repair-work-order/complete-ahead', 'post'),
  siteClock: request('/h-zarvex/v1/tolmere/repair-work-order/clock', 'post'),
  getParts: request<PartsTreeNode[]>('/tolmere/v1/merchant/repair-part/get-tree-by-category-device-merchant', 'get'),
  changeDevice: request<RepairDeviceChange>('/h-zarvex/v1/tolmere/repair-work-order/change-device', 'post'),
  submitErrInfo: request('/h-zarvex/v1/tolmere/repair-work-order/submit-err-info', 'post'),
  submitResult: request('/h-zarvex/v1/tolmere/repair-work-order/submit-result', 'post'),
  approvalDetail: request<Sparse<{ nodeInstances: ApprovalNode[] }>>('/h-workflow/v1/workflow/approval/task-detail', 'get'),
  damageOrder: {
    create: request('/h-zarvex/v1/tolmere/damage-order/create', 'post', { showLoading: true }),
    update: request('/h-zarvex/v1/tolmere/damage-order/update', 'post', { showLoading: true }),
    getHumanCausesRepairDetails: request<RepairPartLine[]>('/h-zarvex/v1/tolmere/damage-order/get-human-causes-repair-details', 'get'),
    getConfig: request('/h-zarvex/v1/tolmere/damage-order/get-config', 'get'),
    getCleanFee: request<CleanFeeRow[]>('/h-zarvex/v1/tolmere/customer-order/get-clean-fee', 'get'),
    detail: request('/h-zarvex/v1/tolmere/damage-order/detail', 'get'),
  },
}
