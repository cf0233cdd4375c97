import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const enterRoutes: RouteGroup = {
  name: 'enter',
  children: [
    { name: 'detail', component: unbuilt, excavator: unbuilt },
    { name: 'launch-confirm', component: unbuilt, excavator: unbuilt },
    { name: 'upload-sign-file', component: unbuilt, excavator: unbuilt },
    { name: 'trainer-form', component: unbuilt },
    { name: 'cancel', component: unbuilt, excavator: unbuilt },
    { name: 'change-time', component: unbuilt },
    { name: 'change-device-time', component: unbuilt },
    { name: 'sign', component: unbuilt, excavator: unbuilt },
    { name: 'sign-confirm-order', component: unbuilt },
  ],
}
