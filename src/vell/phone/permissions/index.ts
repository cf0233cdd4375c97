import { Linking, PermissionsAndroid, Platform } from 'react-native'
import { nextReturn } from '../appState'
import { isIOS } from '../platform'
import { askInTurn } from './questions'
import { permissionNames as names, type Answer, type Permission, type Rationale } from './types'

export { permissionNames, type Answer, type Permission, type Rationale } from './types'

interface SystemAnswer {
  granted: boolean
  canAskAgain: boolean
}

const toAnswer = ({ granted, canAskAgain }: SystemAnswer): Answer =>
  granted ? 'granted' : canAskAgain ? 'denied' : 'never_ask_again'

/** Also before Android 13, which has no permission for them, the user may have switched them off. */
async function notifications(isAsking: boolean) {
  const { getPermissionsAsync, requestPermissionsAsync } = await import('expo-notifications')
  return toAnswer(await (isAsking ? requestPermissionsAsync() : getPermissionsAsync()))
}

/** On iOS each library asks for what it uses itself. What isn't named here needs no permission there. */
async function onIOS(permission: Permission, isAsking: boolean): Promise<Answer> {
  switch (permission) {
    case names.CAMERA: {
      const { Camera } = await import('expo-camera')
      return toAnswer(
        await (isAsking ? Camera.requestCameraPermissionsAsync() : Camera.getCameraPermissionsAsync()),
      )
    }
    case names.ACCESS_FINE_LOCATION:
    case names.ACCESS_COARSE_LOCATION: {
      const Location = await import('expo-location')
      const answer = await (isAsking
        ? Location.requestForegroundPermissionsAsync()
        : Location.getForegroundPermissionsAsync())
      // With "精确位置" switched off the phone tells a place some kilometres wide.
      const isRough = answer.granted && answer.ios?.accuracy === 'reduced'
      return isRough && permission === names.ACCESS_FINE_LOCATION ? 'never_ask_again' : toAnswer(answer)
    }
    case names.ACCESS_BACKGROUND_LOCATION: {
      const Location = await import('expo-location')
      return toAnswer(
        await (isAsking
          ? Location.requestBackgroundPermissionsAsync()
          : Location.getBackgroundPermissionsAsync()),
      )
    }
    case names.NOTIFICATION:
      return notifications(isAsking)
    default:
      return 'granted'
  }
}

/** Android has given up some permissions: the system then neither asks nor grants, and apps work without. */
function isImplied(permission: Permission) {
  const version = Number(Platform.Version)
  return (
    (permission === names.WRITE_EXTERNAL_STORAGE && version >= 30) ||
    (permission === names.ACCESS_BACKGROUND_LOCATION && version < 29) ||
    permission === names.CALL_PHONE // the app only opens the dialler
  )
}

/** Asks nothing and shows nothing. */
export async function lookUpPermission(permission: Permission): Promise<Answer> {
  if (isIOS) return onIOS(permission, false)
  if (permission === names.NOTIFICATION) return notifications(false)
  return isImplied(permission) || (await PermissionsAndroid.check(permission)) ? 'granted' : 'denied'
}

/** Time to read the reason: Android shows it in a dialog of the app, which stays in front as if nothing were asked. */
const reading = 60_000

export async function requestPermission(permission: Permission, rationale?: Rationale): Promise<Answer> {
  const look = () => lookUpPermission(permission)
  if (isIOS) {
    const ask = () => askInTurn(() => onIOS(permission, true), look)
    const answer = await ask()
    // Still undecided: the question vanished when the phone was locked. Nobody has refused, so it comes once more.
    return answer === 'denied' ? ask() : answer
  }
  if (permission === names.NOTIFICATION) return askInTurn(() => notifications(true), look)
  if (isImplied(permission)) return 'granted'
  return askInTurn(() => PermissionsAndroid.request(permission, rationale), look, rationale && reading)
}

/** Android puts all questions into one dialog. */
export async function requestPermissions<Name extends Permission>(permissions: Name[]) {
  const answers = {} as Record<Name, Answer>
  if (isIOS) {
    for (const permission of permissions) answers[permission] = await requestPermission(permission)
    return answers
  }
  const asked = new Set<Permission>(permissions.filter((permission) => !isImplied(permission)))
  // Asked for the exact place alone, Android 12 shows nothing and refuses.
  if (asked.has(names.ACCESS_FINE_LOCATION)) asked.add(names.ACCESS_COARSE_LOCATION)
  const ask = () => PermissionsAndroid.requestMultiple([...asked])
  // Without an answer, what holds now is looked up below.
  const given = asked.size ? await askInTurn(ask, async () => undefined) : undefined
  for (const permission of permissions)
    answers[permission] = given?.[permission] ?? (await lookUpPermission(permission))
  return answers
}

/** The app's page in the system settings. Settles when the user is back. */
export async function openSettings() {
  const isBack = nextReturn()
  await Linking.openSettings()
  await isBack
}
