import { dialog } from '@/components/screenOptions'
import type { RouteGroup } from '@/services/routes'

export const modalRoutes: RouteGroup = {
  name: 'modal',
  children: [
    { name: 'privacy-dialog', component: () => import('./login/PrivacyDialog'), options: dialog },
    { name: 'image-code-dialog', component: () => import('./login/ImageCodeDialog'), options: dialog },
  ],
}
