import { Text } from '@/kit/Text'
import type { DemandLine } from '@/services/apis/types'

/** Tells that fewer machines are in stock than are wanted. */
export function StockWarning({ line: { num, inventory } }: { line: DemandLine }) {
  const left = inventory?.inventoryNum
  if (left == null || !(Number(left) < Number(num))) return null
  return <Text style="text-12 text-warning mb-8">{`该设备仅剩${left}台，库存不足`}</Text>
}
