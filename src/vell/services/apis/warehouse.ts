import { request } from '@/services/request/endpoint'

/** The user's warehouses. */
export const warehouse = {
  list: request('/tolmere/v1/merchantapp/wms/warehouse/page-current-user-warehouse', 'post'),
  detail: request('/tolmere/v1/merchantapp/wms/warehouse/get-warehouse-detail', 'get'),
}
