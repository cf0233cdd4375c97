import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface DebtorRoutes {
  '/debtor/picker': AnyParams
  '/debtor/form': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends DebtorRoutes {}
}

export const debtorRoutes: RouteTable<DebtorRoutes> = {
  '/debtor/picker': { component: unbuilt },
  '/debtor/form': { component: unbuilt },
}
