import { request } from '@/services/request/endpoint'

/** Customers, their authorised persons and collection objects. */
export const customer = {
  add: request('/tolmere/v1/merchantapp/customer/add/v2', 'post', { showLoading: true }),
  edit: request('/tolmere/v1/merchantapp/customer/edit/v2', 'put', { showLoading: true }),
  get: request('/tolmere/v1/merchantapp/customer/get', 'get'),
  page: request('/tolmere/v1/merchantapp/customer/page', 'post'),
  getSalesBdList: request('/tolmere/v1/merchantapp/user/get-sales-bd-list', 'get'),
  getAuthorizerList: request('/tolmere/v1/merchantapp/customer/get-authorizer-list', 'get'),
  getCreditLevelTerms: request('/tolmere/v1/merchantapp/customer/get-credit-level-terms', 'get'),
  getCustomerSignSubject: request('/tolmere/v1/merchantapp/customer/get-customer-sign-subject', 'get'),
  getCollectionObjectList: request('/tolmere/v1/merchantapp/customer/get-collection-object-list', 'get', { showLoading: true }),
  addCollectionObject: request('/tolmere/v1/merchantapp/customer/add-collection-object', 'post', { showLoading: true }),
  editCollectionObject: request('/tolmere/v1/merchantapp/customer/edit-collection-object', 'put', { showLoading: true }),
  getRiskRule: request('/tolmere/v1/merchantapp/risk-control/get-risk-control-rule', 'get'),
  getFilterList: request('/tolmere/v1/merchantapp/customer/get-query-conditions', 'get'),
  editKeyCustomer: request('/tolmere/v1/merchantapp/customer/edit-key-customer-field', 'post'),
  getHistory: request('/tolmere/v1/merchantapp/customer/get-history', 'get'),
  downloadAuthorizationLetter: request('/tolmere/v1/merchantapp/customer-auth/download-authority-letter', 'post', { showLoading: true }),
  uploadAuthorizationLetter: request('/tolmere/v1/merchantapp/customer-auth/upload-authority-letter', 'post', { showLoading: true }),
  getEnterpriseExpWarnInfo: request('/tolmere/v1/merchantapp/customer-auth/get-enterprise-exp-warn-info', 'get', { showLoading: true }),
  getCustomerIndentityCardInfo: request('/tolmere/v1/merchantapp/customer/get-customer-identity-card-info', 'post'),
  getEnteroriseBusinessLicenceInfo: request('/tolmere/v1/merchantapp/customer/get-enterprise-business-licence-info', 'post'),
  queryDishonest: request('/tolmere/v1/merchantapp/customer/pre-validate', 'get'),
}
