import type { OnRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type { AvailableDevice, Id } from '@/services/apis/types'
import { geolocation } from '@/services/geolocation'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { store } from '@/services/store'

export type DeviceQuery = {
  projectId?: Id | null
  requirementId?: Id | null
  noticeId?: Id | null
  skuId?: Id | null
}
/** The machines that the rows of the same form have taken; the form changes this very list. */
export type TakenDevices = readonly (Id | null | undefined)[] | null

/** Puts what stands out about a machine among its tags, and the name of its place behind the address. */
export function describeDevice(device: AvailableDevice): AvailableDevice {
  const { tags, coordination, preDevice, fullAddress, locationName } = device
  return {
    ...device,
    tags: [...listOf(tags), ...(coordination ? ['外协'] : []), ...(preDevice ? ['意向设备'] : [])],
    fullAddress: `${fullAddress ?? ''}${locationName ?? ''}`,
  }
}

/** Machines that other rows have taken are left out, the one of this row stays. */
const isOffered = (device: AvailableDevice, own: Id | null | undefined, taken?: TakenDevices) =>
  isSameId(device.deviceInstanceId, own) || !listOf(taken).some((id) => isSameId(id, device.deviceInstanceId))

/** The pages of the machines that could go. A page of which nothing is offered is followed by the next one. */
export function availableDevices(
  taken?: TakenDevices,
  own?: Id | null,
): OnRequest<AvailableDevice, DeviceQuery> {
  /** With which page of the server's each page of the list begins. */
  const starts = [1]

  return async ({ page, query, setData, setHasMore }) => {
    const { projectId, requirementId, noticeId, skuId } = query
    let next = starts[page - 1] ?? page
    let rows: AvailableDevice[] = []
    let isLast = false
    while (!rows.length && !isLast) {
      const place = geolocation.getLastestLocation()
      const reply = await Apis.excavator.enter.getAvaitableDevices({
        lat: place?.latitude ?? '',
        lng: place?.longitude ?? '',
        page: next,
        merchantId: store.state.userExtra?.merchantId,
        projectId,
        skuId,
        bizGroupCode: 1,
        bizTypeCode: 6,
        noticeId,
        requirementId,
      })
      next++
      const records = listOf(reply?.records)
      isLast = reply?.last !== false || !records.length
      rows = records.filter((device) => isOffered(device, own, taken)).map(describeDevice)
    }
    starts[page] = next
    setData(rows)
    setHasMore(!isLast)
  }
}
