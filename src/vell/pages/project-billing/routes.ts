import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const projectBillingRoutes: RouteGroup = {
  name: 'project-billing',
  children: [
    { name: 'project-list', component: unbuilt, excavator: unbuilt },
    { name: 'project-detail', component: unbuilt, excavator: unbuilt },
    { name: 'billing-detail', component: unbuilt, excavator: unbuilt },
    { name: 'payment', component: unbuilt },
    { name: 'prepay-amount-list', component: unbuilt },
    { name: 'unlinked-amount-list', component: unbuilt },
    { name: 'link-amount-success', component: unbuilt },
    { name: 'link-amount', component: unbuilt },
    { name: 'link-amount-detail', component: unbuilt },
  ],
}
