import type { DemandLine } from '@/services/apis/types'
import { classes, models, skuOf, type MachineModel } from '../../records/models'
import type { Demand } from '../../records/opportunities'

/** A wanted type of machine as the app gets it. */
export function demandLine({ modelIds = [], lease, ...demand }: Demand): DemandLine {
  const type = classes.get(demand.spuId)
  const category = classes.find(type.parentId)
  const all = models.all().filter(({ spuId }) => spuId === type.id)
  const mapping = ({ id, name, machineType, excavators }: MachineModel) => ({
    spuMappingId: id,
    spuMappingName: name,
    ...(excavators && { skuList: [{ skuId: skuOf(id), skuName: machineType }] }),
  })
  const wanted = all.filter(({ id }) => modelIds.includes(id))
  return {
    ...demand,
    spuName: type.name,
    categoryId: category?.id,
    categoryName: category?.name,
    spuMapping: {
      selectSpuType: wanted.length ? 2 : 1,
      mappings: (wanted.length ? wanted : all).map(mapping),
      allMappings: all.map(mapping),
    },
    ...lease,
  }
}
