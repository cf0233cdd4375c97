import { leaveSearch } from '@/services/deviceSearch'
import type { ScanResult } from '@/services/deviceSearch'

/** On from scanner and search: a free label is to be put on a machine, any other leads to its machine. */
export function openFound({ sourceComponent, qrcode, boundData, location }: ScanResult) {
  if (sourceComponent === 'SCANNER' && boundData?.usable) {
    return leaveSearch.next('/device/info-entry', { qrcode, boundData, location })
  }
  return leaveSearch.next('/device/instance-detail', { deviceInstanceId: boundData?.id })
}
