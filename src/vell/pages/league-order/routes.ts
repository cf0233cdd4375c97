import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const leagueOrderRoutes: RouteGroup = {
  name: 'league-order',
  children: [
    { name: 'create', component: unbuilt },
    { name: 'create/authorizer-list', component: unbuilt, excavator: unbuilt },
    { name: 'create/authorizer-detail', component: unbuilt, excavator: unbuilt },
    { name: 'create/success', component: unbuilt },
    { name: 'detail/cancel', component: unbuilt },
    { name: 'detail/upload-sign-file', component: unbuilt, excavator: unbuilt },
    { name: 'detail/enter-approval', component: unbuilt },
    { name: 'detail/device-page', component: unbuilt },
    { name: 'detail/settlement-term-page', component: unbuilt, excavator: unbuilt },
    { name: 'detail/costs-page', component: unbuilt },
    { name: 'detail/valuation-page', component: unbuilt },
    { name: 'detail/subject-page', component: unbuilt, excavator: unbuilt },
    { name: 'detail/construction-page', component: unbuilt },
    { name: 'detail/contract-page', component: unbuilt, excavator: unbuilt },
    { name: 'detail/funds-payment', component: unbuilt },
    { name: 'detail/calc-prepay-amount', component: unbuilt },
    { name: 'detail/funds-payment-success', component: unbuilt },
    { name: 'detail/edit', component: unbuilt, excavator: unbuilt },
    { name: 'detail/sign', component: unbuilt, excavator: unbuilt },
  ],
}
