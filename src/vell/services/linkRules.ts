/** Only the app itself opens these: they hold the back key, or act at once on what their params name. */
const ownScreens = /^\/(login|guide|account-exception|app-upgrade-manager|me\/verify-phone|modal\/.*)$/
/**
 * These screens show what their params hold, and load none of it from the server: by a link a stranger could show his own
 * papers, texts and sums under the platform's name. Some hand back what was chosen, which no link waits for. The app itself,
 * its messages and the platform's pages may open them.
 */
const handedOver = [
  '/address/location',
  '/attachment-viewer',
  '/customer/identity/detail',
  '/customer/identity/form',
  '/customer/picker',
  '/defeat',
  '/device-search',
  '/device/form',
  '/device/form-detail',
  '/device/info-entry',
  '/device/picker',
  '/distribution/inventory-picker',
  '/enter/upload-sign-file',
  '/enterprise-auth/form',
  '/enterprise-auth/list',
  '/enterprise-auth/preview',
  '/enterprise-auth/upload',
  '/enterprise/detail',
  '/enterprise/subject/detail',
  '/exit/change-device',
  '/file-viewer',
  '/inspection/fee-form',
  '/league-order/create/authorizer-list',
  '/league-order/create/success',
  '/league-order/detail/construction-page',
  '/league-order/detail/costs-page',
  '/league-order/detail/device-page',
  '/league-order/detail/funds-payment-success',
  '/league-order/detail/settlement-term-page',
  '/league-order/detail/subject-page',
  '/league-order/detail/valuation-page',
  '/merchant/cardpack/purchase-success',
  '/merchant/dispatch',
  '/merchant/manage/category',
  '/merchant/sign',
  '/message/detail',
  '/project-billing/link-amount',
  '/project-billing/link-amount-detail',
  '/project-billing/link-amount-success',
  '/qr-code-scanner-landing',
  '/repair/identify-damage-form',
  '/repair/parts-form',
]

/** Whether a link from outside the app may not open the screen, while others who name screens may. */
export const isHandedOver = (route: string) => handedOver.includes(route.replace('@excavator', ''))

/** Screens that are nothing but a web page, which may ask for their params. */
export const webPages = ['/webview', '/single-webview']

const sumsAndTitles = /amount|price|title$/i

/** Other screens load their record, but show these params as they come: so a link may not set them. */
const handedParams = [
  'contract',
  'data',
  'detailAuthorizers',
  'deviceCode',
  'editData',
  'errDetails',
  'machineType',
  'mainImage',
  'partyAContactsFromOrder',
  'partyAPhoneFromOrder',
  'projectName',
  'unlinkedData',
  // By these the navigator opens what lies within a screen, and a wrong one ends the app.
  'params',
  'state',
]

/**
 * A link may name a record, but no sums or texts to show with it: a stranger could have a customer asked for any sum. A
 * web page keeps its bar with the way back, but no title in it.
 */
export function paramsFromLink(route: string, { nativeTitle, ...params }: Record<string, unknown>) {
  const isHanded = (name: string) =>
    sumsAndTitles.test(name) || (!webPages.includes(route) && handedParams.includes(name))
  const named = Object.fromEntries(Object.entries(params).filter(([name]) => !isHanded(name)))
  return nativeTitle ? { ...named, nativeTitle: ' ' } : named
}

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
