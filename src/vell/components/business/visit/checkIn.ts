import type { AddressRecord } from '@/services/apis/types'
import { app } from '@/services/app'
import { isInReach } from '../map/LocationPicker'
import type { Target } from '../map/useLocationPicker'

type Situation = {
  location?: AddressRecord
  hasLocationPermission: boolean
  /** The visit is to a site: the visitor has to be there to check in. */
  isSite: boolean
  /** Where the site is, as far as anybody has entered it. */
  site?: Target | null
}

/** Why nobody can check in here and now; nothing when he can. */
export function checkInRefusal({ location, hasLocationPermission, isSite, site }: Situation) {
  if (isSite && !location) return '当前位置无法打卡，请移动或刷新后重试'
  if (isSite && site && !isInReach(location, site)) return '当前位置无法打卡，\n离目的地超过 2 公里'
  if (location) return undefined
  return hasLocationPermission
    ? '无法获取你的 GPS 位置，禁止提交'
    : `无法获取你的位置信息，请前往设置中开启定位服务，并允许${app.displayName}使用定位服务`
}
