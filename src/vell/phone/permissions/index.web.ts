import { systemAlert } from '../systemAlert/index.web'
import { permissionNames as names, type Answer, type Permission, type Rationale } from './types'

export { permissionNames, type Answer, type Permission, type Rationale } from './types'

const facilities: Partial<Record<Permission, PermissionName>> = {
  [names.ACCESS_BACKGROUND_LOCATION]: 'geolocation',
  [names.ACCESS_COARSE_LOCATION]: 'geolocation',
  [names.ACCESS_FINE_LOCATION]: 'geolocation',
  [names.CAMERA]: 'camera',
  [names.NOTIFICATION]: 'notifications',
  [names.RECORD_AUDIO]: 'microphone',
}

/** Nothing when the browser cannot tell; it then asks at the first use. */
const stateOf = async (name: PermissionName) => {
  try {
    return (await navigator.permissions.query({ name })).state
  } catch {
    return undefined
  }
}

const answers = { granted: 'granted', prompt: 'denied', denied: 'never_ask_again' } as const

/** Asks nothing and shows nothing. A browser has files and calls without a question, and no SIM card. */
export async function lookUpPermission(permission: Permission): Promise<Answer> {
  const name = facilities[permission]
  if (!name) return permission === names.READ_PHONE_STATE ? 'never_ask_again' : 'granted'
  const state = await stateOf(name)
  return state ? answers[state] : 'denied'
}

/** Uses the facility for a moment, which is how a browser is made to ask. */
const uses: Partial<Record<PermissionName, () => Promise<boolean>>> = {
  async camera() {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true })
    stream.getTracks().forEach((track) => track.stop())
    return true
  },
  geolocation: () =>
    new Promise((resolve) =>
      navigator.geolocation.getCurrentPosition(
        () => resolve(true),
        (error) => resolve(error.code !== error.PERMISSION_DENIED),
        { maximumAge: Infinity },
      ),
    ),
  notifications: async () => (await Notification.requestPermission()) === 'granted',
}

/** The browser words its question itself. */
export async function requestPermission(permission: Permission, _rationale?: Rationale): Promise<Answer> {
  const before = await lookUpPermission(permission)
  if (before !== 'denied') return before
  const tryOut = uses[facilities[permission] ?? 'camera']
  const isGranted = await tryOut?.().catch(() => false)
  return isGranted ? 'granted' : lookUpPermission(permission)
}

/** One after the other, since several names may stand for one facility. */
export async function requestPermissions<Name extends Permission>(permissions: Name[]) {
  const given = {} as Record<Name, Answer>
  for (const permission of permissions) given[permission] = await requestPermission(permission)
  return given
}

/** A page cannot open the browser's settings: it can only say where they are. */
export const openSettings = async () =>
  void (await systemAlert('', '请在浏览器的网站设置中允许本应用使用此权限', ['知道了']))
