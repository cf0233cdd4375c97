import type { AddressRecord, DemandLine } from '@/services/apis/types'
import { skuOf } from '../machine/skuOf'

/** Excavator merchants call an opportunity an intention, and see it a little differently. */
export type BusinessKind = 'standard' | 'excavator'

type Words = {
  salesPerson: string
  /** Stands for a site whose region is not known. */
  noRegion: string
  machine: (line: DemandLine) => string
}

export const businessWords: Record<BusinessKind, Words> = {
  standard: {
    salesPerson: '维护BD',
    noRegion: '暂无地址',
    machine: ({ spuName, num }) => `${spuName ?? ''}${num ?? 0}台`,
  },
  excavator: {
    salesPerson: '维护人',
    noRegion: '',
    machine: ({ spuMapping, num }) => `${skuOf(spuMapping)?.skuName ?? ''}×${num ?? 0}台`,
  },
}

export const regionText = (address: AddressRecord | null | undefined) =>
  [address?.provinceName, address?.cityName, address?.districtName].filter(Boolean).join('')
