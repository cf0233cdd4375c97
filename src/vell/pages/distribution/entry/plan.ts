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

type Located = Pick<PlannedLocation, 'existLocation'>

/** A warehouse and a site may have the same id. */
const isAt =
  ({ existLocation: place }: Located) =>
  ({ existLocation: other }: Located) =>
    isSameId(other?.locationId, place?.locationId) && other?.locationType === place?.locationType

const isOf = (device: DispatchStock) => (other: DispatchStock) =>
  isSameId(other.customerSellItemId, device.customerSellItemId)

/**
 * What the user has planned for the types that are still needed, with the stock as it is now, and the server's proposal
 * for those that are newly needed: colleagues change both. Of the planned types, a place that has got some offers them.
 */
export function withStock(plan: PlannedLocation[], notice: EntryDistribution) {
  const isPlanned = isIn(plan.flatMap(({ dispatchDevices }) => dispatchDevices))
  const proposal = planOf(notice)
  const others = proposal.filter((place) => !plan.some(isAt(place)))
  return [...plan, ...others.map((place) => ({ ...place, dispatchDevices: [] }))]
    .map((planned) => {
      const stock = listOf(notice.dispatchLocations).find(isAt(planned))?.dispatchDevices
      const held = planned.dispatchDevices.filter(isIn(notice.toBeDispatchDevices)).map((device) => {
        const { inventory = 0, borrowInventory } = listOf(stock).find(isOf(device)) ?? {}
        return { ...device, inventory, borrowInventory }
      })
      const others = listOf(proposal.find(isAt(planned))?.dispatchDevices)
        .filter((device) => !isIn(held)(device))
        .map((device) => (isPlanned(device) ? withModels(device, []) : device))
      return { ...planned, dispatchDevices: [...held, ...others] }
    })
    .filter(({ dispatchDevices }) => dispatchDevices.length)
}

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
