import { recordIn } from '@/services/recordIn'
import type { Demand } from '../seed/opportunities'
import type { Order } from '../seed/orders'
import type { Key } from '../store'

const textsOf = (value: unknown) => (Array.isArray(value) ? value.map(String) : [])

/** What was agreed about an order's machines of a type, beyond their price. */
export function agreedLine({ lines, addenda }: Order, spuId: Key) {
  const { lease }: Partial<Demand> = lines.find((line) => line.spuId === spuId) ?? {}
  const { deviceTags, otherAccessories, preDeviceInstanceSN } = recordIn(lease?.extInfo)
  return {
    tags: textsOf(deviceTags),
    accessories: addenda?.accessories[spuId] ?? String(otherAccessories ?? ''),
    /** The number of the machine that the customer wants. */
    preferred: String(preDeviceInstanceSN ?? ''),
  }
}
