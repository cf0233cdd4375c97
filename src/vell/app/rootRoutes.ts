/*
 * Declares which params each of the shell's screens takes and ties each path to its component and
 * options. RootRoutes serves twice: it types the table here and is merged into the app-wide
 * Routes, so a new screen needs an entry in both the interface and the table. Components given as
 * an import() arrow load only when that function is called. routeTable spreads this table first,
 * so the same path in a later table would replace the entry here.
 */
import { fromParams, withoutSwipeBack } from '@/components/screenOptions'
import type { ScanOptions } from '@/components/business/scanner/scan'
import type { DefeatParams } from '@/components/business/screen/Defeat'
import type { AttachmentViewerParams } from '@/components/business/viewers/AttachmentViewerScreen'
import type { FileViewerParams } from '@/components/business/viewers/FileViewerScreen'
import type { AddressRecord } from '@/services/apis/types'
import type { DeviceSearchParams } from '@/services/deviceSearch'
import type { RouteTable, ScreenOptions } from '@/services/routes'
import type { UpgradeRecord } from '@/services/upgradeOffers'
import type { LoginParams } from './login/useLoginScreen'
import { firstScreens } from './start/firstScreens'
import { roots } from './start/roots'

/**
 * Lets a caller send screen options along with the params. It is optional, so a plain call can
 * leave it out.
 */
type WithOptions = { routeOptions?: ScreenOptions }

/** The web page can read all of its screen's params. */
type WebParams = WithOptions & {
  /** A path of the platform's pages, or an address. */
  uri: string
  /** For a bar of the app's own over the page. */
  nativeTitle?: string
  /**
   * Lets any other name through, so a misspelt nativeTitle raises no type error, and a reader must
   * narrow the value first. Names ending in "id" count beside uri when navigate looks for an open
   * screen to go back to.
   */
  [further: string]: unknown
}

/** The shell's own screens, and those that belong to no area of the business. */
export interface RootRoutes {
  '/': undefined
  '/init-screen': { tab?: string }
  '/login': Partial<LoginParams> & WithOptions
  '/guide': undefined
  '/account-exception': WithOptions
  '/webview': WebParams
  '/single-webview': WebParams & { headers?: Record<string, string>; applicationNameForUserAgent?: string }
  '/device-search': DeviceSearchParams
  '/qr-code-scanner': ScanOptions
  '/qr-code-scanner-landing': { message: string; params: ScanOptions }
  '/file-viewer': FileViewerParams
  '/attachment-viewer': AttachmentViewerParams
  '/address-selector': AddressRecord
  '/app-upgrade-manager': UpgradeRecord
  '/defeat': DefeatParams
  '/address/location': AddressRecord
}

/**
 * Since this file has imports, the block adds to the existing module and does not declare a new
 * one.
 */
declare module '@/services/routes' {
  // Must be an interface: only interfaces of one name merge, a type alias would clash.
  interface Routes extends RootRoutes {}
}

/**
 * The stack router in navigation.ts knows the home by the literal '/init-screen', so a new name
 * here needs the same change there.
 */
export const rootRoutes: RouteTable<RootRoutes> = {
  '/': { component: roots.staff, options: { gestureEnabled: false } },
  '/init-screen': { component: firstScreens.start },
  '/login': { component: firstScreens.login, options: withoutSwipeBack },
  '/guide': { title: '商户入驻', component: roots.guide },
  '/account-exception': { component: roots.accountException, options: withoutSwipeBack },
  '/webview': { component: () => import('@/pages/webview/WebViewPage'), options: fromParams },
  '/single-webview': { component: () => import('@/pages/webview/SingleWebView'), options: fromParams },
  '/device-search': { component: () => import('@/pages/webview/DeviceSearch') },
  '/qr-code-scanner': { component: () => import('@/components/business/scanner/ScannerScreen') },
  '/qr-code-scanner-landing': { component: () => import('@/components/business/scanner/ScannerLanding') },
  '/file-viewer': { component: () => import('@/components/business/viewers/FileViewerScreen') },
  '/attachment-viewer': { component: () => import('@/components/business/viewers/AttachmentViewerScreen') },
  '/address-selector': {
    title: '选择地图位置',
    component: () => import('@/components/business/map/AddressSelector'),
  },
  '/app-upgrade-manager': {
    // gestureEnabled stops the swipe only; Android's back button does not heed it.
    component: () => import('./upgrade/AppUpgradeManager'),
    options: { animation: 'slide_from_bottom', gestureEnabled: false },
  },
  '/defeat': { title: '请选择战败原因', component: () => import('@/components/business/screen/Defeat') },
  '/address/location': { component: () => import('./Location') },
}
