import type {
  DispatchPlace,
  DispatchStock,
  EntryDistribution,
  ModelCount,
  ModelStock,
} from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { isIn, needsOf } from '../parts/needs'

/** What is taken for a line at one place: of which models, and how many machines in all. */
export type PlannedDevice = DispatchStock & { deviceSkuInventors: ModelCount[]; count: number }
export type PlannedLocation = { existLocation?: DispatchPlace | null; dispatchDevices: PlannedDevice[] }

const withModels = (device: DispatchStock, models: ModelCount[]): PlannedDevice => ({
  ...device,
  deviceSkuInventors: models,
  count: models.reduce((total, { count }) => total + numberOf(count), 0),
})

/** The server's proposal, without the places that have nothing. */
export const planOf = ({ dispatchLocations }: EntryDistribution): PlannedLocation[] =>
  listOf(dispatchLocations)
    .map(({ existLocation, dispatchDevices }) => ({
      existLocation,
      dispatchDevices: listOf(dispatchDevices)
        .filter(({ inventory }) => numberOf(inventory) > 0)
        .map((device) =>
          withModels(
            device,
            listOf(device.lockDeviceSkuInventors).map(({ skuId, skuName, totalLockQuantity }) => ({
              skuId,
              skuName,
              count: numberOf(totalLockQuantity),
            })),
          ),
        ),
    }))
    .filter(({ dispatchDevices }) => dispatchDevices.length)

/** What the user has planned for the types that are still needed, with the stock as it is now: colleagues change both. */
export const withStock = (
  plan: PlannedLocation[],
  { toBeDispatchDevices, dispatchLocations }: EntryDistribution,
) =>
  plan
    .map((planned) => {
      const { locationId, locationType } = planned.existLocation ?? {}
      // A warehouse and a site may have the same id.
      const place = listOf(dispatchLocations).find(
        ({ existLocation }) =>
          isSameId(existLocation?.locationId, locationId) && existLocation?.locationType === locationType,
      )
      const dispatchDevices = planned.dispatchDevices.filter(isIn(toBeDispatchDevices)).map((device) => {
        const stock = listOf(place?.dispatchDevices).find(({ customerSellItemId }) =>
          isSameId(customerSellItemId, device.customerSellItemId),
        )
        return stock
          ? { ...device, inventory: stock.inventory, borrowInventory: stock.borrowInventory }
          : device
      })
      return { ...planned, dispatchDevices }
    })
    .filter(({ dispatchDevices }) => dispatchDevices.length)

export const needsOfPlan = ({ toBeDispatchDevices }: EntryDistribution, plan: PlannedLocation[]) =>
  needsOf(
    toBeDispatchDevices,
    plan.flatMap(({ dispatchDevices }) =>
      dispatchDevices.map(({ customerSellItemId, count }) => ({ customerSellItemId, chosen: count })),
    ),
  )

/** Takes over what was chosen for one line at one place. */
export const withChoice = (
  plan: PlannedLocation[],
  [location, device]: [location: number, device: number],
  chosen: ModelCount[],
) =>
  plan.map((planned, index) =>
    index === location
      ? {
          ...planned,
          dispatchDevices: planned.dispatchDevices.map((row, line) =>
            line === device
              ? withModels(
                  row,
                  chosen.filter(({ count }) => numberOf(count) !== 0),
                )
              : row,
          ),
        }
      : planned,
  )

/** The plan as the server wants it: only the machines that move. */
export const sentPlan = (plan: PlannedLocation[]) =>
  plan
    .map(({ existLocation, dispatchDevices }) => ({
      locationId: existLocation?.locationId,
      locationType: existLocation?.locationType,
      dispatchDevices: dispatchDevices
        .filter(({ count }) => count !== 0)
        .map(({ customerSellItemId, customerSellItemName, deviceSkuInventors }) => ({
          customerSellItemId,
          customerSellItemName,
          deviceSkuInventors,
        })),
    }))
    .filter(({ dispatchDevices }) => dispatchDevices.length)

/** What the picker starts with: the earlier choice, as far as the stock and the need still allow it. */
export function startOf(stock: ModelStock[], chosen: ModelCount[] | null | undefined, maxCount: number) {
  let room = maxCount
  return stock.map(({ skuId, inventory }) => {
    const before = listOf(chosen).find((model) => isSameId(model.skuId, skuId))
    const count = Math.min(numberOf(before?.count), numberOf(inventory), room)
    room -= count
    return count
  })
}
