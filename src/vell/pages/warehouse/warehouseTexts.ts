import type { WarehouseRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

export function addressLine({ provinceName, cityName, districtName, address }: WarehouseRecord) {
  const place = address?.addressTitle || address?.address
  return [provinceName, cityName, districtName, place].filter(Boolean).join('') || '-'
}

/** The kinds of machine in stock: two by name, and how many there are. Nothing for an empty warehouse. */
export function categorySummary({ categoryNames }: WarehouseRecord) {
  const names = Array.isArray(categoryNames) ? categoryNames : []
  const first = listOf(names.slice(0, 2)).filter(Boolean).join('，')
  return names.length > 2 ? `${first} 等${names.length}种设备` : first
}
