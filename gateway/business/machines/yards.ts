import type { Id } from '@/services/apis/types'
import type { Caller } from '../../caller'
import { machines, machineStatuses, type Machine, type MachineStatus } from '../../records/machines'
import { storageSites, type StorageSite } from '../../records/storageSites'
import { warehouses, type Warehouse } from '../../records/warehouses'

/** Where a merchant's machines stand while nobody rents them. */
export type Yard = Warehouse | StorageSite

export const yardsOf = (caller: Caller): Yard[] => [...caller.list(warehouses), ...caller.list(storageSites)]

export const findYard = (caller: Caller, id: Id | null | undefined): Yard | undefined =>
  caller.find(warehouses, id) ?? caller.find(storageSites, id)

/** Where a machine belongs, or is to return. */
export const yardOf = ({ warehouseId, storageSiteId }: Machine): Yard =>
  storageSites.find(storageSiteId) ?? warehouses.get(warehouseId)

/** A machine that stayed on its last site, or was found elsewhere, does not stand in its yard. */
export const isHome = (machine: Machine) => machine.place === yardOf(machine).place

/** Where a machine is to be fetched; one that is away is to return to its yard. */
export const standOf = (machine: Machine) =>
  machineStatuses[machine.status].away || isHome(machine)
    ? yardOf(machine)
    : { name: machine.place.addressTitle, place: machine.place }

const hindrances: Partial<Record<MachineStatus, string>> = {
  leaveUnused: '与需求不符',
  downShelvesCount: '已下架',
  inReady: '正在整备',
  readyDepart: '已为其他进场预留',
}

/** Why a machine can't be taken for anybody now. */
export const hindranceOf = ({ status }: Machine) => hindrances[status] ?? '已不在仓库'

/** Makes a yard the machine's own from now on: it stands there, or is to return there. */
export const keepAt = (machine: Machine, yard: Yard) =>
  machines.update(machine, {
    ...('kind' in yard ? { storageSiteId: yard.id } : { warehouseId: yard.id, storageSiteId: undefined }),
    place: machineStatuses[machine.status].away ? machine.place : yard.place,
  })
