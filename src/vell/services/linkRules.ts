/** Only the app itself opens these: they hold the back key, or act at once on what their params name. */
const ownScreens = /^\/(login|guide|account-exception|app-upgrade-manager|me\/verify-phone|modal\/.*)$/
/**
 * These show what they are given, and ask the server for none of it: in a link that would be a stranger's papers, words and
 * sums under the platform's name. The app itself, its messages and the platform's pages open them.
 */
const handedOver = [
  '/address/location',
  '/attachment-viewer',
  '/customer/identity/detail',
  '/defeat',
  '/device/form-detail',
  '/device/info-entry',
  '/enter/upload-sign-file',
  '/enterprise-auth/form',
  '/enterprise-auth/list',
  '/enterprise-auth/preview',
  '/enterprise-auth/upload',
  '/enterprise/detail',
  '/enterprise/subject/detail',
  '/file-viewer',
  '/league-order/create/success',
  '/league-order/detail/construction-page',
  '/league-order/detail/costs-page',
  '/league-order/detail/device-page',
  '/league-order/detail/funds-payment-success',
  '/league-order/detail/settlement-term-page',
  '/league-order/detail/subject-page',
  '/league-order/detail/valuation-page',
  '/merchant/cardpack/purchase-success',
  '/merchant/sign',
  '/message/detail',
  '/project-billing/link-amount',
  '/project-billing/link-amount-detail',
  '/project-billing/link-amount-success',
  '/qr-code-scanner-landing',
]

/** Whether a link from outside the app may not open the screen, while others who name screens may. */
export const isHandedOver = (route: string) => handedOver.includes(route.replace('@excavator', ''))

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
