import { Apis } from '@/services/apis'
import type { DeviceLocation } from '@/services/apis/types'
import { brands, locationTypes, machinesWhere, whereaboutsOf } from '../business/machines/fleet'
import { fleetRow } from '../business/machines/machineRecord'
import { on, type Call } from '../endpoints'
import { machines, machineStatuses } from '../records/machines'
import { enumNameOf } from './device'

on(Apis.device.getSearchDeviceList, (call) => {
  const { records, ...page } = call.page(machinesWhere(call.list(machines), call.data))
  return { ...page, records: records.map((machine) => fleetRow(call, machine)) }
})

on(Apis.device.getSearchStatusList, () =>
  Object.entries(machineStatuses).map(([key, { code, desc }]) => ({
    name: desc,
    enumName: enumNameOf(key),
    code,
  })),
)

on(Apis.device.getDeviceBrandInfo, (call) => brands().filter(({ name }) => name.includes(call.text('name'))))

/** The places at which the machines are, each once. */
function locationsOf(call: Call<'searchKey'>, firstSpuIds: string[]) {
  const found = new Map<string, DeviceLocation & { locationType: keyof typeof locationTypes }>()
  for (const machine of machinesWhere(call.list(machines), { firstSpuIds })) {
    const { id, type, name, fullAddress } = whereaboutsOf(machine)
    if (!id || found.has(id)) continue
    found.set(id, {
      locationId: id,
      locationType: type,
      locationTypeDesc: locationTypes[type],
      locationName: name,
      areaAddressModel: { fullAddress },
    })
  }
  const key = call.text('searchKey')
  return [...found.values()].filter(({ locationName, areaAddressModel }) =>
    [locationName, areaAddressModel?.fullAddress].some((text) => text?.includes(key)),
  )
}

on(Apis.device.getDeviceLocationList, (call) => locationsOf(call, []))

on(Apis.device.getDeviceLocationListMap, (call) => {
  const found = locationsOf(call, call.texts('sellItemIds'))
  return ([1, 2, 3] as const).flatMap((locationType) => {
    const locationInfoList = found.filter((row) => row.locationType === locationType)
    return locationInfoList.length
      ? [{ locationType, locationTypeDesc: locationTypes[locationType], locationInfoList }]
      : []
  })
})
