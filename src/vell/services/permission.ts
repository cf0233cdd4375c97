import {
  lookUpPermission,
  openSettings,
  permissionNames,
  requestPermission as askSystem,
  requestPermissions,
  type Answer,
  type Permission,
} from '@/phone/permissions'
import { isBrowser, isIOS } from '@/phone/platform'
import { systemAlert } from '@/phone/systemAlert'
import { app } from './app'
import { Farm } from './farm'
import { ask, showRationale } from './overlays'
import { sleep } from './sleep'
import { storage } from './storage'

type PermissionEntry = { title: string; message: string; permission: Permission }

const place = {
  title: '位置获取权限',
  message: '如果您要获取位置，需要允许App读取位置的权限',
}

/** What the app says before the system asks. */
export const PERMISSION = {
  ACCESS_BACKGROUND_LOCATION: { ...place, permission: permissionNames.ACCESS_BACKGROUND_LOCATION },
  ACCESS_COARSE_LOCATION: { ...place, permission: permissionNames.ACCESS_COARSE_LOCATION },
  ACCESS_FINE_LOCATION: {
    title: '位置权限使用说明',
    message: `${app.displayName}需要获取您的位置权限，我们会通过设备定位来校准您的位置，用于校验您工作位置，维护您的合理权益`,
    permission: permissionNames.ACCESS_FINE_LOCATION,
  },
  CALL_PHONE: {
    title: '是否允许拨打电话？',
    message: '如果您要在App内拨打电话，需要允许App获取拨打电话权限',
    permission: permissionNames.CALL_PHONE,
  },
  CALL_CAMERA: {
    title: '相机权限使用说明',
    message: `${app.displayName}需要获取您的相机权限，您可以选择直接拍照的照片作为素材进行上传，用以二维码识别、工作记录记录等场景`,
    permission: permissionNames.CAMERA,
  },
  MICROPHONE: {
    title: '麦克风权限使用说明',
    message: `${app.displayName}需要获取您的麦克风权限，用于签约时的人脸认证，以及在页面中录制视频`,
    permission: permissionNames.RECORD_AUDIO,
  },
  WRITE_EXTERNAL_STORAGE: {
    title: '是否允许存储文件？',
    message: '如果您要在App内存储文件，需要允许App获取存储文件权限',
    permission: permissionNames.WRITE_EXTERNAL_STORAGE,
  },
  PHONE_STATE: {
    title: '是否允许读取手机状态？',
    message: '如果您要在App内读取手机状态，需要允许App获取读取手机状态权限',
    permission: permissionNames.READ_PHONE_STATE,
  },
} satisfies Record<string, PermissionEntry>

/**
 * Lets the system ask, with the app's reasons above its question unless the user knows them or has refused for
 * good. Remembers the answer.
 */
export async function explainAndAsk(
  { title, message, permission }: PermissionEntry,
  request: (last?: Answer | null) => Promise<Answer>,
) {
  const key = `PERMISSION-${permission}`
  const last = await storage.getItem<Answer>(key)
  const isExplained = last === 'granted' || last === 'never_ask_again'
  const hide = isExplained ? undefined : showRationale({ title, text: message })
  // A browser's question may stay unanswered beside the page, while the user goes on under the reasons.
  if (hide && isBrowser) setTimeout(hide, 8000)
  try {
    if (hide) await sleep(400)
    const answer = await request(last)
    storage.setItem(key, answer)
    return { answer, last }
  } finally {
    hide?.()
  }
}

async function askUser(entry: PermissionEntry, offersSettings: boolean) {
  const { title, message, permission } = entry
  const buttons = { buttonNeutral: '稍后询问', buttonNegative: '取消', buttonPositive: '允许' }
  const { answer, last } = await explainAndAsk(entry, (before) =>
    askSystem(permission, before === 'never_ask_again' ? { title, message, ...buttons } : undefined),
  )
  if (offersSettings && answer !== 'granted' && last === 'never_ask_again') {
    const isWilling = await ask({ title, text: message, confirmText: '去设置', cancelText: '取消' })
    if (isWilling) {
      await openSettings()
      return lookUpPermission(permission)
    }
  }
  return answer
}

/** Never fails: what goes wrong counts as refused. */
export async function requestPermission(entry: PermissionEntry, offersSettings = true) {
  const { permission } = entry
  const plant = (params: object) =>
    Farm.plant({ key: 'vell_app_permission', method: 'request', params: { permission, ...params } })
  let result: Answer | undefined
  try {
    result = await askUser(entry, offersSettings)
    plant({ result })
  } catch (error) {
    plant({ error: error instanceof Error ? error.message : error })
  }
  await sleep(500) // the explanation is on its way out
  return result === 'granted'
}

/** iOS asks by itself when a facility is first used; only position and camera have to be asked for. */
async function checkOnIOS({ message, permission }: PermissionEntry) {
  if (permission !== permissionNames.ACCESS_FINE_LOCATION && permission !== permissionNames.CAMERA)
    return true
  if ((await askSystem(permission)) === 'granted') return true
  // Waits for the alert: the caller may go on without the permission, and the album can't open under an alert.
  const pressed = await systemAlert('无法获取权限', message, ['取消', '去设置'])
  if (pressed === 1) await openSettings()
  return false
}

/** True when the app may use the facility; asks the user when that is still open. */
export async function checkPermission(entry: PermissionEntry, offersSettings = true) {
  if (isIOS) return checkOnIOS(entry)
  if ((await lookUpPermission(entry.permission)) === 'granted') return true
  return requestPermission(entry, offersSettings)
}

/** Before a page that checks the user's face as he signs: on Android it gets the camera only if the app may use it. */
export const askToShowFace = () => checkPermission(PERMISSION.CALL_CAMERA, false)

/** For what a web page asks: one permission after the other, each with its reason above the system's question. */
export async function askForPage(permissions: Permission[]) {
  const { ACCESS_FINE_LOCATION: fine, ACCESS_COARSE_LOCATION: coarse } = permissionNames
  const answers: Partial<Record<Permission, Answer>> = {}
  const wanted = new Set(permissions)
  // The system asks for the rough position along with the exact one: who refuses both would be asked again at once.
  const isAskedAlong = wanted.has(fine) && wanted.delete(coarse)
  for (const permission of wanted) {
    const entry = Object.values(PERMISSION).find((known) => known.permission === permission)
    const request = async () => (await requestPermissions([permission]))[permission]
    const isExplained = isIOS || !entry || (await lookUpPermission(permission)) === 'granted'
    answers[permission] = isExplained ? await request() : (await explainAndAsk(entry, request)).answer
  }
  if (isAskedAlong) answers[coarse] = await lookUpPermission(coarse)
  return answers
}
