import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface EnterpriseRoutes {
  '/enterprise/form': AnyParams
  '/enterprise/picker': AnyParams
  '/enterprise/detail': AnyParams
  '/enterprise/subject/form': AnyParams
  '/enterprise/subject/list': AnyParams
  '/enterprise/subject/detail': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends EnterpriseRoutes {}
}

export const enterpriseRoutes: RouteTable<EnterpriseRoutes> = {
  '/enterprise/form': { component: unbuilt },
  '/enterprise/picker': { component: unbuilt },
  '/enterprise/detail': { component: unbuilt },
  '/enterprise/subject/form': { component: unbuilt },
  '/enterprise/subject/list': { component: unbuilt },
  '/enterprise/subject/detail': { component: unbuilt },
}
