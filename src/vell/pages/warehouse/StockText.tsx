import { Text } from '@/kit/Text'
import type { WarehouseRecord } from '@/services/apis/types'
import { categorySummary } from './warehouseTexts'

export const NoStock = () => <Text style="text-14 text-warning">暂无库存</Text>

/** What kinds of machine a warehouse has. */
export function StockText({ warehouse }: { warehouse: WarehouseRecord }) {
  const summary = categorySummary(warehouse)
  return summary ? <Text style="text-14 text-1">{summary}</Text> : <NoStock />
}
