/** Only the app itself opens these: they hold the back key, or act at once on what their params name. */
const ownScreens = /^\/(login|guide|account-exception|app-upgrade-manager|me\/verify-phone|modal\/.*)$/
/** Screens that are nothing but a web page, which may ask for their params. */
export const webPages = ['/webview', '/single-webview']

/** Screens that show a web page, with the param that holds its address. */
const webScreens = new Map([
  ['/webview', 'uri'],
  ['/single-webview', 'uri'],
  ['/merchant/news/detail', 'link'],
  ['/merchant/dispatch', 'link'],
])

const isSitePath = (uri: string) => /^\/(?![/\\])/.test(uri)

type Target = { route: string; params?: object | null }

/**
 * Whether a link from outside may open the screen. A web page must be a path of the platform's sites, or an
 * address that `isTrusted` lets through, and its title a text.
 */
export function isOpenToLinks({ route, params }: Target, isTrusted: (address: string) => boolean) {
  if (ownScreens.test(route)) return false
  const name = webScreens.get(route)
  if (!name) return true
  const { [name]: address, nativeTitle = '' } = { ...params } as Record<string, unknown>
  if (typeof nativeTitle !== 'string') return false
  return address === undefined || (typeof address === 'string' && (isSitePath(address) || isTrusted(address)))
}
