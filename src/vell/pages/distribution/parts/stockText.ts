import type { DispatchStock } from '@/services/apis/types'

export const stockText = ({
  inventory,
  borrowInventory,
}: Pick<DispatchStock, 'inventory' | 'borrowInventory'>) =>
  `库存${inventory ?? 0}台${borrowInventory ? '，含借入设备' : ''}`
