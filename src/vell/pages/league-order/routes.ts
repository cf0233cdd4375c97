import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface LeagueOrderRoutes {
  '/league-order/create': AnyParams
  '/league-order/create/authorizer-list': AnyParams & Twinned
  '/league-order/create/authorizer-detail': AnyParams & Twinned
  '/league-order/create/success': AnyParams
  '/league-order/detail/cancel': AnyParams
  '/league-order/detail/upload-sign-file': AnyParams & Twinned
  '/league-order/detail/enter-approval': AnyParams
  '/league-order/detail/device-page': AnyParams
  '/league-order/detail/settlement-term-page': AnyParams & Twinned
  '/league-order/detail/costs-page': AnyParams
  '/league-order/detail/valuation-page': AnyParams
  '/league-order/detail/subject-page': AnyParams & Twinned
  '/league-order/detail/construction-page': AnyParams
  '/league-order/detail/contract-page': AnyParams & Twinned
  '/league-order/detail/funds-payment': AnyParams
  '/league-order/detail/calc-prepay-amount': AnyParams
  '/league-order/detail/funds-payment-success': AnyParams
  '/league-order/detail/edit': AnyParams & Twinned
  '/league-order/detail/sign': AnyParams & Twinned
}

declare module '@/services/routes' {
  interface Routes extends LeagueOrderRoutes {}
}

export const leagueOrderRoutes: RouteTable<LeagueOrderRoutes> = {
  '/league-order/create': { component: unbuilt },
  '/league-order/create/authorizer-list': { component: unbuilt, excavator: unbuilt },
  '/league-order/create/authorizer-detail': { component: unbuilt, excavator: unbuilt },
  '/league-order/create/success': { component: unbuilt },
  '/league-order/detail/cancel': { component: unbuilt },
  '/league-order/detail/upload-sign-file': { component: unbuilt, excavator: unbuilt },
  '/league-order/detail/enter-approval': { component: unbuilt },
  '/league-order/detail/device-page': { component: unbuilt },
  '/league-order/detail/settlement-term-page': { component: unbuilt, excavator: unbuilt },
  '/league-order/detail/costs-page': { component: unbuilt },
  '/league-order/detail/valuation-page': { component: unbuilt },
  '/league-order/detail/subject-page': { component: unbuilt, excavator: unbuilt },
  '/league-order/detail/construction-page': { component: unbuilt },
  '/league-order/detail/contract-page': { component: unbuilt, excavator: unbuilt },
  '/league-order/detail/funds-payment': { component: unbuilt },
  '/league-order/detail/calc-prepay-amount': { component: unbuilt },
  '/league-order/detail/funds-payment-success': { component: unbuilt },
  '/league-order/detail/edit': { component: unbuilt, excavator: unbuilt },
  '/league-order/detail/sign': { component: unbuilt, excavator: unbuilt },
}
