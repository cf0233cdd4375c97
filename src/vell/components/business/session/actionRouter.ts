import { noteChange } from '@/kit/touch/strayPress'
import { canOpen, isSafeLink, open } from '@/phone/links'
import type { AppNavigation } from '@/services/context'
import { isOpenToLinks } from '@/services/linkRules'
import { openTarget } from '@/services/openTarget'
import { Toast } from '@/services/overlays'

type Navigation = Pick<AppNavigation, 'navigate'>
type Way = 'navigate' | 'cover'
type LeadTab = 'LeadsList' | 'LeadsRecord'
/** Of a screen inside the storefront's tabs, which can change them. */
type StorefrontNavigation = { jumpTo(tab: 'Leads', params: { tab: LeadTab }): void }

/** Where a card, a tile or a to-do leads; `params` may be a record or its JSON text. */
export type ActionRecord = { pageName?: string | null; params?: string | object | null }

/** Scheme, host and port are not looked at: the path names the screen, the query its params. */
const appLinkForm = /^(?:[a-z]+:)?\/{0,3}[a-z\d.-]+(?::\d+)?(?:\/([^?#]*))?(?:\?([^#]*))?(?:#[^]*)?$/i

/** The lead market's lists are tabs of the storefront. */
const leadTabs: Partial<Record<string, LeadTab>> = {
  '/merchant/lead/list': 'LeadsList',
  '/merchant/lead/record': 'LeadsRecord',
}

const log = (error: unknown) => {
  if (__DEV__) console.log('[Linking] error: ', error)
}

/** Only the address of a web page comes percent-encoded; a second "=" ends a value. */
function paramsOf(query: string) {
  const pairs = query.split('&').map((piece) => piece.split('='))
  return Object.fromEntries(
    pairs.flatMap(([key, value]) =>
      key ? [[key, key === 'uri' && value ? decodeURIComponent(value) : value]] : [],
    ),
  )
}

function openAppLink(link: string, way: Way) {
  const [, path, query = ''] = appLinkForm.exec(link) ?? []
  if (!path) return
  const target = { route: `/${path}`, params: paramsOf(query) }
  // The platform may show other sites; the web view gives them nothing of the user's.
  if (isOpenToLinks(target, isSafeLink)) {
    void openTarget({ pageName: target.route, params: target.params }, { way })
  }
}

async function openInWechat(link: string) {
  if (await canOpen(link)) await open(link)
  else Toast.show('请先安装微信')
}

/**
 * Opens a link that the platform gave: a screen, a web page, WeChat, or whatever program takes it. One that came from
 * outside the app "covers" what is open.
 */
export function openActionLink(navigation: Navigation, link?: string | null, way: Way = 'navigate') {
  if (!link) return
  try {
    if (link.startsWith('ov')) openAppLink(link, way)
    else if (!isSafeLink(link)) log(link)
    else if (link.includes('http')) navigation.navigate('/single-webview', { uri: link, nativeTitle: ' ' })
    else if (link.startsWith('weixin')) openInWechat(link).catch(log)
    else open(link).catch(log)
  } catch (error) {
    log(error)
  }
}

/** Sends the lead lists to their tab; false for every other page. */
export function hackRoute(navigation: StorefrontNavigation, { pageName }: ActionRecord) {
  const tab = leadTabs[pageName ?? '']
  if (!tab) return false
  navigation.jumpTo('Leads', { tab })
  noteChange()
  return true
}

/** Opens what a card names. */
export function handleAction(navigation: StorefrontNavigation, action?: ActionRecord | null) {
  if (action && !hackRoute(navigation, action)) void openTarget(action)
}
