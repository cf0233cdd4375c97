import type { Id } from '@/services/apis/types'
import type { Caller } from '../caller'
import { machines, type Machine } from '../seed/machines'
import { storageSites, type StorageSite } from '../seed/storageSites'
import { warehouses, type Warehouse } from '../seed/warehouses'
import type { Key } from '../store'

/** Where a merchant's machines stand while nobody rents them. */
export type Yard = Warehouse | StorageSite

export const yardsOf = (caller: Caller): Yard[] => [...caller.list(warehouses), ...caller.list(storageSites)]

export const findYard = (caller: Caller, id: Id | null | undefined): Yard | undefined =>
  caller.find(warehouses, id) ?? caller.find(storageSites, id)

/** The place that another record names. */
export const yardWith = (id: Key): Yard => storageSites.find(id) ?? warehouses.get(id)

/** Where a machine stands, or is to return. */
export const yardOf = ({ warehouseId, storageSiteId }: Machine) => yardWith(storageSiteId ?? warehouseId)

/** Makes a yard the machine's own from now on. */
export const keepAt = (machine: Machine, yard: Yard) =>
  machines.update(
    machine,
    'kind' in yard ? { storageSiteId: yard.id } : { warehouseId: yard.id, storageSiteId: undefined },
  )
