import { request } from '@/services/request/endpoint'
import type { EnterpriseRecord, Paged, PageResult } from './types'

/** Customers' companies. */
export const enterprise = {
  add: request<EnterpriseRecord, EnterpriseRecord>('/tolmere/v1/merchantapp/passport/enterprise/add', 'post'),
  addThirdparty: request('/tolmere/v1/merchantapp/passport/enterprise/add-thirdparty', 'post'),
  pageByLocalName: request<PageResult<EnterpriseRecord>, Paged<{ name: string; enterpriseVerifyState: string }>>(
    '/tolmere/v1/merchantapp/passport/enterprise/page-by-local-name',
    'get',
  ),
  pageByRemoteName: request<PageResult<EnterpriseRecord>, Paged<{ name: string; enterpriseVerifyState: string }>>(
    '/tolmere/v1/merchantapp/passport/enterprise/page-by-remote-name',
    'get',
  ),
  getCustomerIndentityCardInfo: request('/tolmere/v1/merchantapp/customer/get-enterprise-business-licence-info', 'post', { writes: false }),
}
