import { VEHICLE_TYPE } from '@/services/constants'
import { Collection, ofMerchant, type Key } from '../store'
import { CARRIER } from './merchants'

/** What carriers drive, and how many tons it bears; an excavator is too heavy for any that the app knows by name. */
export const vehicleTypes = {
  HAND_CART_3: { name: VEHICLE_TYPE.HAND_CART_3.label, tons: 3 },
  HAND_CART_5: { name: VEHICLE_TYPE.HAND_CART_5.label, tons: 5 },
  HAND_CART_10: { name: VEHICLE_TYPE.HAND_CART_10.label, tons: 10 },
  LOW_BED_60: { name: '60吨低平板车', tons: 60 },
}

export type VehicleType = keyof typeof vehicleTypes

const types = Object.keys(vehicleTypes) as VehicleType[]

/** The smallest that bears a load. */
export const typeFor = (tons: number) =>
  types.find((type) => vehicleTypes[type].tons >= tons) ?? types.at(-1)!

/** A carrier's lorry. */
export type Vehicle = { id: Key; merchantId: Key; type: VehicleType; licensePlate: string }

export const vehicles = new Collection<Vehicle>(69001, ofMerchant, () =>
  Array.from({ length: 12 }, (_, index) => ({
    merchantId: CARRIER,
    type: types[index % types.length]!,
    licensePlate: `鄂A·D${8866 + index * 7}`,
  })),
)
