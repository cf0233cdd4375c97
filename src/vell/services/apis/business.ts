import { request } from '@/services/request/endpoint'
import type { DefeatReasonGroup, FreightReply } from './types'

/** Sales opportunities. */
export const business = {
  page: request('/tolmere/v1/merchantapp/business/page', 'post'),
  get: request('/tolmere/v1/merchantapp/business/get', 'get'),
  save: request('/tolmere/v1/merchantapp/business/save/v2', 'post', { showLoading: true }),
  add: request('/tolmere/v1/merchantapp/business/add-decoupling', 'post', { showLoading: true }),
  defeat: request('/tolmere/v1/merchantapp/business/defeat', 'put', { showLoading: true }),
  defeatReasonTree: request<DefeatReasonGroup[]>('/tolmere/v1/merchantapp/business/defeat-reason-tree', 'get'),
  statusCount: request('/tolmere/v1/merchantapp/business/status-count', 'get'),
  getStoreSignSubjectList: request('/tolmere/v1/merchantapp/business/get-store-sign-subject-list-v2', 'get'),
  getCustomerSignSubject: request('/tolmere/v1/merchantapp/business/get-customer-sign-subject', 'get'),
  createOrderPreCheck: request('/tolmere/v1/merchantapp/business/create-order-pre-check', 'get'),
  preBusinessApproval: request('/tolmere/v1/merchantapp/business/pre-business-approval', 'post'),
  businessApproval: request('/tolmere/v1/merchantapp/business/business-approval', 'post'),
  copy: request('/tolmere/v1/merchantapp/business/copy/v2', 'post', { showLoading: true }),
  getSpuStdPrice: request('/tolmere/v1/merchantapp/business/get-spu-std-price', 'get'),
  freightPriceCalc: request<FreightReply>('/tolmere/v1/merchantapp/business/freight-price-calc', 'post'),
  getOutboundAddressCount: request<number>('/tolmere/v1/merchantapp/tool/inquiry/get-outbound-address-count', 'get'),
  getDeviceInventory: request('/tolmere/v1/merchantapp/business/get-device-inventory', 'post'),
  getStoreSignSubjectTaxRates: request('/tolmere/v1/merchantapp/business/get-store-sign-subject-tax-rates', 'post'),
  getStoreInfoByStoreId: request('/tolmere/v1/merchantapp/business/get-store-info-by-store-id', 'get'),
  config: request('/tolmere/v1/merchantapp/business/get-business-config', 'get'),
  approve: request('/tolmere/v1/merchantapp/business/business-approval', 'post'),
  schema: {
    get: request('/tolmere/v1/merchantapp/business/schema/get', 'get'),
  },
  startWorkflow: request('/tolmere/v1/merchantapp/business/start-business-work-flow', 'post'),
  saveModifyPriceConfig: request('/tolmere/v1/merchantapp/business/edit-device-item-refit', 'post'),
  queryBusinessModifyConfig: request('/tolmere/v1/merchantapp/business/get-device-item-refit-info', 'get'),
  queryOrderDetailConfig: request('/tolmere/v1/merchantapp/order/get-device-item-refit-info', 'get'),
}
