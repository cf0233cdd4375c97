import {
  lookUpPermission,
  openSettings,
  permissionNames,
  requestPermission,
  requestPermissions,
} from '@/phone/permissions'
import { isIOS } from '@/phone/platform'
import { getPosition, type Position } from '@/phone/position'
import { validLatLng } from './geo'
import { getPOI } from './geocoding'
import { ask } from './overlays'
import { explainAndAsk, PERMISSION } from './permission'
import { locationStore } from './stores/locationStore'

const {
  ACCESS_FINE_LOCATION: fine,
  ACCESS_COARSE_LOCATION: coarse,
  ACCESS_BACKGROUND_LOCATION: background,
} = permissionNames

let isReady = false
let lastPosition: Position | null = null
let lastCity: { cityName: string; cityCode: string } | null = null

async function areHeld(...permissions: (typeof fine | typeof coarse | typeof background)[]) {
  const answers = await Promise.all(permissions.map(lookUpPermission))
  return answers.every((answer) => answer === 'granted')
}

async function askToLocate() {
  if (isIOS) return (await requestPermission(fine)) === 'granted'
  if (await geolocation.canLocate()) return true
  let isCoarseGranted = false
  const { answer } = await explainAndAsk(PERMISSION.ACCESS_FINE_LOCATION, async () => {
    const answers = await requestPermissions([fine, coarse])
    isCoarseGranted = answers[coarse] === 'granted'
    return answers[fine]
  })
  return answer === 'granted' && isCoarseGranted
}

let asking: Promise<boolean> | undefined

/** Single flight: a screen and the map on it often ask at the same time, and the user is asked once. */
const mayLocate = () => (asking ??= askToLocate().finally(() => (asking = undefined)))

export async function offerSettings() {
  const question = { title: '无法获取定位', text: '请前往设置中开启定位权限' }
  if (await ask({ ...question, confirmText: '去设置', cancelText: '取消' })) await openSettings()
}

/** Where the phone is, in the coordinates of the maps. */
export const geolocation = {
  /** Fetches the key that the map service wants. */
  async init() {
    await locationStore.requestKeyAsync()
    isReady = true
  },
  isReady: () => isReady,

  /** Whether positions may come at any time. Asks nothing and shows nothing. */
  checkPermissions: () => (isIOS ? areHeld(fine) : areHeld(fine, coarse, background)),

  /** Whether `current` can answer: for that it is enough to allow positions while the app is in use. */
  canLocate: () => (isIOS ? areHeld(fine) : areHeld(fine, coarse)),

  /** Asks the user when that is still open. */
  mayLocate,

  /** A fresh position. With `offersSettings` a user who has refused is shown the way to the settings. */
  async current(offersSettings = false) {
    if (!(await mayLocate())) {
      if (offersSettings) setTimeout(() => void offerSettings())
      throw new Error('获取定位失败，请检查定位权限设置再重试。')
    }
    // Only the map service needs the key, so the position doesn't wait for it.
    if (!isReady) geolocation.init().catch(() => undefined)
    lastPosition = await getPosition()
    return lastPosition
  },

  getLastestLocation: () => lastPosition,

  /** Notes position and city for later; never fails. */
  async fetchLocation() {
    try {
      const position = await geolocation.current()
      if (!validLatLng(position.latitude, position.longitude)) return
      const { pois } = await getPOI(position)
      const { cityname, citycode } = pois[0] ?? {}
      if (cityname && citycode) lastCity = { cityName: cityname, cityCode: citycode }
    } catch {
      // The last known place stays.
    }
  },

  getLastestCity: () => lastCity,
}
