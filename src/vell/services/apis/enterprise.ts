import { request } from '@/services/request/endpoint'

/** Customers' companies. */
export const enterprise = {
  add: request('/tolmere/v1/merchantapp/passport/enterprise/add', 'post'),
  addThirdparty: request('/tolmere/v1/merchantapp/passport/enterprise/add-thirdparty', 'post'),
  pageByLocalName: request('/tolmere/v1/merchantapp/passport/enterprise/page-by-local-name', 'get'),
  pageByRemoteName: request('/tolmere/v1/merchantapp/passport/enterprise/page-by-remote-name', 'get'),
  getCustomerIndentityCardInfo: request('/tolmere/v1/merchantapp/customer/get-enterprise-business-licence-info', 'post'),
}
