import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const enterpriseAuthRoutes: RouteGroup = {
  name: 'enterprise-auth',
  children: [
    { name: 'list', component: unbuilt },
    { name: 'upload', component: unbuilt },
    { name: 'form', component: unbuilt },
    { name: 'preview', component: unbuilt },
  ],
}
