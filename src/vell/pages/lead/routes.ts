import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface LeadRoutes {
  '/lead': AnyParams
  '/lead/success': AnyParams
  '/lead/list': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends LeadRoutes {}
}

export const leadRoutes: RouteTable<LeadRoutes> = {
  '/lead': { component: unbuilt },
  '/lead/success': { component: unbuilt },
  '/lead/list': { component: unbuilt },
}
