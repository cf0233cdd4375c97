import { request } from '@/services/request/endpoint'
import type { Id, Paged, PageResult, WarehouseRecord } from './types'

/** The user's warehouses. */
export const warehouse = {
  list: request<PageResult<WarehouseRecord>, Paged>('/tolmere/v1/merchantapp/wms/warehouse/page-current-user-warehouse', 'post', { writes: false }),
  detail: request<WarehouseRecord, { warehouseId: Id }>('/tolmere/v1/merchantapp/wms/warehouse/get-warehouse-detail', 'get'),
}
