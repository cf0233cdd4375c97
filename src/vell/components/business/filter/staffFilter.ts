import type { Source } from '@/kit/ListStatus'
import type { PresetSalesPerson, SalesPerson } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { optionsFrom } from './optionsFrom'
import type { FilterConfigs, ValuesOf } from './types'

/** Chooses whose records a list shows. */
export const staffFilter = (name: string, staff: Source & { data?: SalesPerson[] | null }) =>
  ({
    salesBdIds: { name, ...optionsFrom(staff), labelKey: 'name', valueKey: 'id', multiple: true },
  }) satisfies FilterConfigs

export type StaffFilters = ValuesOf<ReturnType<typeof staffFilter>>

/** The filter's start where the list's opener has chosen these people. */
export function chosenStaff(staff?: PresetSalesPerson[] | null): StaffFilters {
  const chosen = listOf(staff)
  if (!chosen.length) return {}
  return { salesBdIds: { data: chosen.map((person) => [person]), label: `选中${chosen.length}项` } }
}
