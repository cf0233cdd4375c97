import { dialog } from '@/components/screenOptions'
import type { RouteTable } from '@/services/routes'

export interface ModalRoutes {
  '/modal/privacy-dialog': undefined
  '/modal/image-code-dialog': undefined
}

declare module '@/services/routes' {
  interface Routes extends ModalRoutes {}
}

export const modalRoutes: RouteTable<ModalRoutes> = {
  '/modal/privacy-dialog': { component: () => import('./login/PrivacyDialog'), options: dialog },
  '/modal/image-code-dialog': { component: () => import('./login/ImageCodeDialog'), options: dialog },
}
