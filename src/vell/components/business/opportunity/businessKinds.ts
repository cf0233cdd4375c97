import type { BusinessRecord, DemandLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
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

/** The first machines that a lead or an opportunity wants, and when. */
export function demandText(
  { devices, entryDate }: Pick<BusinessRecord, 'devices' | 'entryDate'>,
  kind: BusinessKind = 'standard',
) {
  const machines = listOf(devices).slice(0, 3).map(businessWords[kind].machine).join(',')
  return [machines, entryDate && `预计${entryDate}进场`].filter(Boolean).join('，')
}
