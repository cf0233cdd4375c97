import { fromParams, withoutSwipeBack } from '@/components/screenOptions'
import type { RouteGroup } from '@/services/routes'
import { firstScreens } from './start/firstScreens'
import { roots } from './start/roots'

/** The shell's own screens, and those that belong to no area of the business. */
export const rootRoutes: RouteGroup = {
  name: '',
  children: [
    { name: '', component: roots.staff, options: { gestureEnabled: false } },
    { name: 'init-screen', component: firstScreens.start },
    { name: 'login', component: firstScreens.login, options: withoutSwipeBack },
    { name: 'guide', component: roots.guide },
    { name: 'account-exception', component: roots.accountException, options: withoutSwipeBack },
    { name: 'webview', component: () => import('@/pages/webview/WebViewPage'), options: fromParams },
    { name: 'single-webview', component: () => import('@/pages/webview/SingleWebView'), options: fromParams },
    { name: 'device-search', component: () => import('@/pages/webview/DeviceSearch') },
    { name: 'qr-code-scanner', component: () => import('@/components/business/scanner/ScannerScreen') },
    {
      name: 'qr-code-scanner-landing',
      component: () => import('@/components/business/scanner/ScannerLanding'),
    },
    { name: 'file-viewer', component: () => import('@/components/business/viewers/FileViewerScreen') },
    {
      name: 'attachment-viewer',
      component: () => import('@/components/business/viewers/AttachmentViewerScreen'),
    },
    { name: 'address-selector', component: () => import('@/components/business/map/AddressSelector') },
    {
      name: 'app-upgrade-manager',
      component: () => import('./upgrade/AppUpgradeManager'),
      options: { animation: 'slide_from_bottom', gestureEnabled: false },
    },
    { name: 'defeat', component: () => import('@/components/business/screen/Defeat') },
    { name: 'address/location', component: () => import('./Location') },
  ],
}
