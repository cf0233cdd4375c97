import { request } from '@/services/request/endpoint'
import type { PageResult, WarehouseRecord } from './types'

/** The user's warehouses. */
export const warehouse = {
  list: request<PageResult<WarehouseRecord>>('/tolmere/v1/merchantapp/wms/warehouse/page-current-user-warehouse', 'post'),
  detail: request<WarehouseRecord>('/tolmere/v1/merchantapp/wms/warehouse/get-warehouse-detail', 'get'),
}
