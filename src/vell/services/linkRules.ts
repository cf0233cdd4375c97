/** They hold the back key, or install what their params name: only the app itself opens them. */
const ownScreens = /^\/(login|guide|account-exception|app-upgrade-manager|modal\/.*)$/
const webScreens = ['/webview', '/single-webview']

const isSitePath = (uri: string) => /^\/(?![/\\])/.test(uri)

type Target = { route: string; params?: object | null }

/**
 * Whether a link from outside may open the screen. A web page must be a path of the platform's sites, or an
 * address that `isTrusted` lets through, and its title a text.
 */
export function isOpenToLinks({ route, params }: Target, isTrusted: (address: string) => boolean) {
  if (ownScreens.test(route)) return false
  if (!webScreens.includes(route)) return true
  const { uri, nativeTitle = '' } = { ...params } as { uri?: unknown; nativeTitle?: unknown }
  if (typeof nativeTitle !== 'string') return false
  return uri === undefined || (typeof uri === 'string' && (isSitePath(uri) || isTrusted(uri)))
}
