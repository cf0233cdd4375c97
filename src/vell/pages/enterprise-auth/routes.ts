import { unbuilt } from '@/components/unbuilt'
import type { CustomerRecord, SignSubject } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

type Customer = Pick<CustomerRecord, 'id' | 'name'>

export interface EnterpriseAuthRoutes {
  '/enterprise-auth/list': { customer: Customer; list?: SignSubject[] | null }
  '/enterprise-auth/upload': { customer: Customer; enterprise: SignSubject }
  '/enterprise-auth/form': {
    customer?: Customer
    enterprise?: SignSubject
    /** A letter to be written anew. */
    defaultValues?: object
  }
  '/enterprise-auth/preview': { formValues: object; authFile: string }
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
