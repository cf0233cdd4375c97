import { context } from '@/services/context'
import { deployment } from '@/services/deployment'
import { encoder } from '@/services/encoder'
import { isRecord } from '@/services/isRecord'
import { isHandedOver, isOpenToLinks, paramsFromLink, webPages } from '@/services/linkRules'
import { openTarget } from '@/services/openTarget'
import { isOwnAddress } from '@/services/ownAddresses'
import { readJson } from '@/services/readJson'

const APP = 'ovplinth://'
const PAYMENT = `${deployment.PAYMENT_SCHEME}://`

type Query = Record<string, string | undefined>

/** Pairs are taken as they stand: nothing is percent-decoded, and a second "=" ends the value. */
function readQuery(text: string): Query {
  const query: Query = {}
  for (const piece of text.split('&')) {
    const [key = '', value] = piece.split('=')
    if (key) query[key] = value
  }
  return query
}

const written = (text: string) =>
  encodeURIComponent(text).replace(
    /[!'()*]/g,
    (letter) => `%${letter.charCodeAt(0).toString(16).toUpperCase()}`,
  )

const writeQuery = (query: Query) =>
  Object.entries(query)
    .flatMap(([key, value]) => (value === undefined ? [] : [`${written(key)}=${written(value)}`]))
    .join('&')

function paramsOf({ data, orderId, ...others }: Query): Record<string, unknown> {
  if (!data && orderId) return { id: orderId }
  const params = data ? readJson(encoder.decode(data) || '{}') : others
  // A link may not set the screen's options: phones crash on an animation that they don't know. Nor may it set the web
  // view's user agent, by its name or as a header: the one for signing gives a page camera and microphone.
  const { routeOptions, applicationNameForUserAgent, headers, ...given } = isRecord(params) ? params : {}
  return given
}

async function follow(link: string) {
  const [address = '', queryText] = link.split('?')
  if (queryText === undefined) return
  const query = readQuery(queryText)

  if (address.startsWith(PAYMENT)) {
    if (address.slice(PAYMENT.length) !== 'payment-redirect') return
    const { navigation } = await context()
    const uri = `/v2/pages/merchant/pay-doned?${writeQuery(query)}`
    // The result takes the payment page's place, but never that of a screen with the user's work.
    const isPage = webPages.includes(navigation.getState()?.routes.at(-1)?.name ?? '')
    return openTarget({ pageName: '/single-webview', params: { uri } }, { way: isPage ? 'replace' : 'push' })
  }
  if (!address.startsWith(APP)) return
  if (query.type === 'league_approval_detail') {
    const params = paramsFromLink('/webview', { ...query, uri: '/league/approval-process/detail' })
    return openTarget({ pageName: '/webview', params }, { way: 'cover' })
  }
  const place = address.slice(APP.length)
  const route = place.includes('/') ? place.slice(place.indexOf('/')) : place
  const params = paramsOf(query)
  if (!isHandedOver(route) && isOpenToLinks({ route, params }, isOwnAddress)) {
    await openTarget({ pageName: route, params: paramsFromLink(route, params) }, { way: 'cover' })
  }
}

/** Opens the screen that a link names. A link that can't be read opens nothing. */
export async function appLink(link: string | null | undefined) {
  try {
    if (link) await follow(link)
  } catch (error) {
    if (__DEV__) console.log('[Linking] error: ', error)
  }
}
