import { isRecord } from '@/services/isRecord'
import { machineStatuses, type Machine } from '../../records/machines'
import { merchants } from '../../records/merchants'
import { models } from '../../records/models'
import { projects } from '../../records/projects'
import { yardOf } from './yards'

/** The makers of all models. */
export const brands = () =>
  [...new Set(models.all().map(({ brand }) => brand))].map((name, index) => ({ id: `B${index + 1}`, name }))

export const locationTypes = { 1: '仓库', 2: '暂存地', 3: '工程' } as const

/** Where a machine is now. Another store's yard has no id here. */
export function whereaboutsOf(machine: Machine): {
  id?: string
  type: keyof typeof locationTypes
  name: string
  fullAddress: string
} {
  const site = projects.find(machine.projectId)
  if (site) return { id: site.id, type: 3, name: site.name, fullAddress: site.place.fullAddress }
  const borrower = merchants.find(machine.lentTo)
  if (borrower) return { type: 1, name: borrower.storeName, fullAddress: borrower.place.fullAddress }
  const yard = yardOf(machine)
  const type = 'kind' in yard ? 2 : 1
  return { id: yard.id, type, name: yard.name, fullAddress: yard.place.fullAddress }
}

/** Places come as ids, or as records that hold them. */
const idsIn = (list: unknown) =>
  new Set((Array.isArray(list) ? list : []).map((item) => String(isRecord(item) ? item.locationId : item)))

/** The machines that meet all conditions, as the list and the search by number send them. */
export function machinesWhere(machines: Machine[], conditions: Record<string, unknown>) {
  const brandOf = new Map(brands().map(({ id, name }) => [name, id]))
  const status = String(conditions.statusCode ?? '')
  const isLentOut = idsIn(conditions.lendingStatus).size > 0
  const chosen = {
    brands: idsIn(conditions.brandIds),
    types: idsIn(conditions.firstSpuIds),
    places: idsIn(conditions.locationIds),
    warehouses: idsIn(conditions.warehouseIds),
  }
  const passes = (ids: Set<string>, idOf: () => string | undefined) => !ids.size || ids.has(idOf() ?? '')
  return machines.filter((machine) => {
    const model = models.get(machine.modelId)
    return (
      (!status || status === String(machineStatuses[machine.status].code)) &&
      (!isLentOut || machine.status === 'lendingOut') &&
      passes(chosen.brands, () => brandOf.get(model.brand)) &&
      passes(chosen.types, () => model.spuId) &&
      passes(chosen.warehouses, () => machine.warehouseId) &&
      passes(chosen.places, () => whereaboutsOf(machine).id)
    )
  })
}
