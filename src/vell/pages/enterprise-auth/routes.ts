import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface EnterpriseAuthRoutes {
  '/enterprise-auth/list': AnyParams
  '/enterprise-auth/upload': AnyParams
  '/enterprise-auth/form': AnyParams
  '/enterprise-auth/preview': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends EnterpriseAuthRoutes {}
}

export const enterpriseAuthRoutes: RouteTable<EnterpriseAuthRoutes> = {
  '/enterprise-auth/list': { component: unbuilt },
  '/enterprise-auth/upload': { component: unbuilt },
  '/enterprise-auth/form': { component: unbuilt },
  '/enterprise-auth/preview': { component: unbuilt },
}
