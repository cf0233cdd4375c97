import type { RepairWorkOrderRow } from '@/services/apis/types'
import { providerText } from '../parts/provider'

const isOutside = ({ repairType }: RepairWorkOrderRow) => repairType !== 'INNER_NOT_OUTER'

/** What the card of an order says: over its corner, about its state and of whoever has it. */
export function rowTexts(row: RepairWorkOrderRow) {
  const { status, statusDesc, delivererName, repairMerchantInfo } = row
  const merchant = repairMerchantInfo ?? {}
  if (status === 'PROVIDER_REPAIRING') {
    return { badge: statusDesc, state: merchant.statusDesc, handler: providerText(merchant) }
  }
  if (status !== 'FINISHED') return { state: statusDesc, handler: delivererName }
  return isOutside(row) ? { badge: '外部维修', handler: merchant.merchantName } : { handler: delivererName }
}
