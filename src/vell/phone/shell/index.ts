import { reloadAppAsync } from 'expo'
import * as SplashScreen from 'expo-splash-screen'
import { BackHandler, StatusBar } from 'react-native'
import { leaveInitialLink } from '../links/initialLink'
import { isAndroid } from '../platform'
import { stopPositions } from '../position'

/** Safe to call again. */
export function hideSplash() {
  SplashScreen.hide()
  // Once it has faded out, Android's splash screen sets the clock's colour back to what it was before. So the one that counts
  // now is sent again: React Native does so whenever its list of wishes changes.
  if (isAndroid) setTimeout(() => StatusBar.popStackEntry(StatusBar.pushStackEntry({})), 1000)
}

/** Call while the app loads; without it the launch splash leaves with the first drawn frame. */
export function keepSplash() {
  void SplashScreen.preventAutoHideAsync().catch(() => undefined)
  // Under the splash screen Android hands over no press, and after one on Back it says that the app doesn't respond.
  if (isAndroid) setTimeout(hideSplash, 3000)
}

/** Starts the app's code again from the beginning. The link that opened the app is not followed again. */
export async function restartApp(reload = () => reloadAppAsync()) {
  await leaveInitialLink().catch(() => undefined)
  // On Android the listener for positions outlives a restart: nobody would hear it, and it would drain the battery.
  await stopPositions().catch(() => undefined)
  await reload()
}

/** iOS has no such operation and stays open. */
export const endApp = () => BackHandler.exitApp()

/** Takes the place of the handler that was there. Errors that are not fatal only go to the development log. */
export function onFatalError(handler: (error: Error) => void) {
  ErrorUtils.setGlobalHandler((error: Error, isFatal?: boolean) => {
    if (isFatal) handler(error)
    else if (__DEV__) console.warn(error)
  })
}
