import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const repairRoutes: RouteGroup = {
  name: 'repair',
  children: [
    { name: 'detail', component: unbuilt, excavator: unbuilt },
    { name: 'complete-ahead', component: unbuilt },
    { name: 'phone-summary', component: unbuilt },
    { name: 'fill-fault-info', component: unbuilt },
    { name: 'fill-fault-info-submit', component: unbuilt },
    { name: 'parts-picker', component: unbuilt },
    { name: 'parts-form', component: unbuilt, excavator: unbuilt },
    { name: 'identify-damage-form', component: unbuilt },
    { name: 'parts-cost-form', component: unbuilt },
    { name: 'extra-cost-form', component: unbuilt },
    { name: 'repair-list', component: unbuilt, excavator: unbuilt },
    { name: 'form', component: unbuilt, excavator: unbuilt },
    { name: 'picker-relate-contract', component: unbuilt, excavator: unbuilt },
    { name: 'result/form', component: unbuilt, excavator: unbuilt },
    { name: 'addition-fee/form', component: unbuilt, excavator: unbuilt },
  ],
}
