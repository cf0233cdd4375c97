import type { DeviceBrand, DeviceLocation, DeviceStatus, HeldId, ModelCategory } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

/** The chosen filters. Null is "all", and also overrides a filter that the caller had set. */
export type Choices = {
  models?: ModelCategory[] | null
  location?: DeviceLocation | null
  brand?: DeviceBrand | null
  status?: DeviceStatus | null
}

/** The model of that id, once, in however many categories it stands. */
export const modelsWithId = (tree: ModelCategory[] | null | undefined, id: HeldId) =>
  listOf(tree)
    .flatMap(({ children }) => listOf(children))
    .filter(({ typeValueId }) => isSameId(typeValueId, id))
    .slice(0, 1)

const isFilled = (value: unknown) => value != null && value !== ''

const filled = (...ids: HeldId[]) => {
  const known = ids.filter(isFilled)
  return known.length ? known : undefined
}

type Asked = Choices & {
  /** A model that the caller named; it counts until others are chosen. */
  spuId?: HeldId
  warehouseId?: HeldId
}

/** The choices as the server takes them; what is not chosen stays out. */
export function conditionsOf({ models, location, brand, status, spuId, warehouseId }: Asked) {
  const isLentOut = status?.enumName === 'LENDING_OUT'
  const ids = listOf(models).map(({ typeValueId }) => typeValueId)
  const conditions = {
    brandIds: filled(brand?.id),
    firstSpuIds: filled(...(ids.length ? ids : [spuId])),
    statusCode: isLentOut || !isFilled(status?.code) ? undefined : status?.code,
    lendingStatus: isLentOut ? [3, 4] : undefined,
    statisticsType: isLentOut ? 2 : undefined,
    locationIds: filled(location?.locationId),
    warehouseIds: filled(warehouseId),
  }
  return Object.fromEntries(Object.entries(conditions).filter(([, value]) => value !== undefined))
}

/** The same for the search by number, which also needs the type of a location. */
export function searchConditionsOf(asked: Asked) {
  const { locationId, locationType } = asked.location ?? {}
  const conditions = conditionsOf(asked)
  return locationId ? { ...conditions, locationIds: [{ locationId, locationType }] } : conditions
}
