import { hideSplash } from '@/phone/shell'
import { fetchScreen } from '@/components/lazyScreen'
import type { UserInfo } from '@/services/apis/types'
import { afterPaint } from '@/services/afterPaint'
import { readToken } from '@/services/request/authorization'
import { storage } from '@/services/storage'
import { firstScreens } from './firstScreens'
import { prepare } from './prepare'
import { roots } from './roots'

async function fetchHome() {
  const user = await storage.getItem<UserInfo>('USER_INFO_KEY')
  await fetchScreen(user?.identity === 'MERCHANT' ? roots.merchant : roots.staff)
}

// A file that does not arrive is asked for again by its screen, which tells of a failure too.
const ignore = () => undefined

/** The home's file, while it is on its way. */
let home: Promise<unknown> | undefined

/** Loads the widgets that many screens share, after the home's file and once the first screen stands. */
export async function fetchWidgets() {
  await home
  // A busy phone may take longer to paint than any timer waits.
  requestAnimationFrame(() => afterPaint(() => import('./widgets').catch(ignore)))
}

/** Who is not logged in starts at the login at once; else the home's file is on its way while the user loads. */
export async function firstRoute() {
  const isLoggedIn = Boolean(await readToken())
  if (isLoggedIn) home = fetchHome().catch(ignore)
  else afterPaint(() => prepare().catch(ignore).finally(hideSplash))
  await fetchScreen(isLoggedIn ? firstScreens.start : firstScreens.login).catch(ignore)
  return isLoggedIn ? '/init-screen' : '/login'
}
