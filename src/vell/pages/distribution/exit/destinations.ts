import type { DispatchLine, ExitDestination, ExitDistribution } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { isIn, needsOf, roomOf, totalOf } from '../parts/needs'
import type { Need } from '../parts/needs'

export type LeavingDevice = NonNullable<ExitDestination['dispatchDevices']>[number] & {
  checked?: boolean
  /** How many of them go to this place. */
  num?: number
}

/** A place to which machines go; open while none is chosen. */
export type Destination = Pick<ExitDestination, 'existLocation'> & { dispatchDevices: LeavingDevice[] }

export const openDestination = (lines: DispatchLine[] | null | undefined): Destination => ({
  dispatchDevices: listOf(lines).map(({ customerSellItemId, customerSellItemName }) => ({
    customerSellItemId,
    customerSellItemName,
  })),
})

/** A picked place, with nothing sent there yet. Picked again, it keeps what was settled, and offers what has come to it. */
export function pickedDestination(
  picked: ExitDestination | null | undefined,
  held?: Destination,
): Destination {
  const isSame = isSameId(picked?.existLocation?.locationId, held?.existLocation?.locationId)
  const settled = isSame ? listOf(held?.dispatchDevices) : []
  return {
    existLocation: picked?.existLocation,
    dispatchDevices: listOf(picked?.dispatchDevices).map((device) => {
      const { checked, num } =
        settled.find((row) => isSameId(row.customerSellItemId, device.customerSellItemId)) ?? {}
      return { ...device, checked, num }
    }),
  }
}

/** What was settled for the types of machines that still leave the site. */
export const withoutGoneTypes = (
  destinations: Destination[],
  { toBeDispatchDevices }: ExitDistribution,
): Destination[] =>
  destinations.map((destination) => ({
    ...destination,
    dispatchDevices: destination.dispatchDevices.filter(isIn(toBeDispatchDevices)),
  }))

export const needsOfExit = (lines: DispatchLine[] | null | undefined, destinations: Destination[]) =>
  needsOf(
    lines,
    destinations.flatMap(({ dispatchDevices }) =>
      dispatchDevices.map(({ customerSellItemId, num }) => ({ customerSellItemId, chosen: num })),
    ),
  )

/** How many machines of a row could go to its place. */
export const roomAt = (needs: Need[], { customerSellItemId, rentingNum, num }: LeavingDevice) =>
  Math.min(roomOf(needs, { customerSellItemId, chosen: num }), numberOf(rentingNum))

/**
 * Whether all machines have a place: 0. Else the number of the last destination that gets none, or below 0 how many
 * machines are left over.
 */
export function gapOf(destinations: Destination[], needs: Need[]) {
  const isEmpty = ({ dispatchDevices }: Destination) => dispatchDevices.every(({ num }) => !num)
  const empty = destinations.findLastIndex(isEmpty) + 1
  const { needed, chosen } = totalOf(needs)
  return empty || chosen - needed
}

export const withDevice = (destination: Destination, row: number, change: Partial<LeavingDevice>) => ({
  ...destination,
  dispatchDevices: destination.dispatchDevices.map((device, index) =>
    index === row ? { ...device, ...change } : device,
  ),
})

/** The destinations as the server wants them: only the machines that move. */
export const sentDestinations = (destinations: Destination[]) =>
  destinations
    .map(({ existLocation, dispatchDevices }) => ({
      locationId: existLocation?.locationId,
      locationType: existLocation?.locationType,
      dispatchDevices: dispatchDevices
        .filter(({ num }) => num)
        .map(({ customerSellItemId, customerSellItemName, num }) => ({
          customerSellItemId,
          customerSellItemName,
          num,
        })),
    }))
    .filter(({ dispatchDevices }) => dispatchDevices.length)
