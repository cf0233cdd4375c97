import { VEHICLE_TYPE } from '@/services/constants'
import { Collection, ofMerchant, type Key } from '../store'
import { CARRIER } from './merchants'

export type VehicleType = keyof typeof VEHICLE_TYPE

export const vehicleTypes = Object.keys(VEHICLE_TYPE) as VehicleType[]

/** A carrier's lorry. */
export type Vehicle = { id: Key; merchantId: Key; type: VehicleType; licensePlate: string }

export const vehicles = new Collection<Vehicle>(69001, ofMerchant, () =>
  Array.from({ length: 12 }, (_, index) => ({
    merchantId: CARRIER,
    type: vehicleTypes[index % vehicleTypes.length]!,
    licensePlate: `鄂A·D${8866 + index * 7}`,
  })),
)
