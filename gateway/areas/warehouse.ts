import { Apis } from '@/services/apis'
import type { WarehouseRecord } from '@/services/apis/types'
import { on, type Call } from '../endpoints'
import { shownPhotos } from '../platform/photos'
import { accounts } from '../records/accounts'
import { machines, machineStatuses } from '../records/machines'
import { models } from '../records/models'
import { warehouses, type Warehouse } from '../records/warehouses'

function warehouseRecord(call: Call, warehouse: Warehouse): WarehouseRecord {
  const { id, name, place, keeperId, reach, remark, photos } = warehouse
  const keeper = accounts.find(keeperId)
  const stock = call
    .list(machines)
    .filter(
      ({ warehouseId, storageSiteId, projectId, status }) =>
        warehouseId === id && !storageSiteId && !projectId && !machineStatuses[status].away,
    )
  return {
    warehouseId: id,
    warehouseName: name,
    provinceName: place.provinceName,
    cityName: place.cityName,
    districtName: place.districtName,
    address: place,
    deviceTotalCount: stock.length,
    deviceIdleCount: stock.filter(({ status }) => status === 'leaveUnused').length,
    categoryNames: [...new Set(stock.map(({ modelId }) => models.get(modelId).categoryName))],
    serviceRadius: reach,
    contacts: keeper?.name,
    phone: keeper?.phone,
    remark,
    images: shownPhotos(call, photos),
  }
}

on(Apis.warehouse.list, (call) =>
  call.page(call.list(warehouses).map((warehouse) => warehouseRecord(call, warehouse))),
)
on(Apis.warehouse.detail, (call) =>
  warehouseRecord(call, call.record(warehouses, 'warehouseId', '仓库不存在')),
)
