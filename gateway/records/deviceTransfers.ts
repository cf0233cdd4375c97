import { Collection, ofMerchant, partOf, type Key } from '../store'
import { daysAgo } from '../time'
import { staffOf } from './accounts'
import { machines } from './machines'
import { EXCAVATOR_MERCHANT, STORE_MERCHANT } from './merchants'
import { storageSites } from './storageSites'
import { warehouses } from './warehouses'

/** Machines that went from one of the merchant's places to another. */
export type DeviceTransfer = {
  id: Key
  merchantId: Key
  /** A warehouse or a storage site. */
  outId: Key
  inId: Key
  machineIds: Key[]
  /** Missing when the merchant moved the machines himself. */
  carrier?: { plate: string; driver: string; phone: string; fee: string }
  reason: string
  operator: string
  time: string
}

const carrier = { plate: '鄂A·L3086', driver: '丁师傅', phone: '13600000108', fee: '450' }

export const deviceTransfers = new Collection<DeviceTransfer>(72001, ofMerchant, () =>
  [STORE_MERCHANT, EXCAVATOR_MERCHANT].flatMap((merchantId) => {
    const [site] = partOf(storageSites, merchantId)
    const [warehouse] = partOf(warehouses, merchantId)
    const parked = partOf(machines, merchantId).filter(({ storageSiteId }) => storageSiteId === site?.id)
    if (!site || !warehouse) return []
    return parked.map(({ id }, index) => ({
      merchantId,
      outId: warehouse.id,
      inId: site.id,
      machineIds: [id],
      carrier: index % 2 ? undefined : carrier,
      reason: index % 3 ? '' : '仓库场地周转',
      operator: staffOf(merchantId)[0]?.name ?? '',
      time: daysAgo(3 + index * 5, 10 + index),
    }))
  }),
)
