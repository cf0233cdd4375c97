import type { SignSubject } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'
import type { AuthorizedCustomer as Customer, Letter } from './letter'

export interface EnterpriseAuthRoutes {
  '/enterprise-auth/list': { customer: Customer; list?: SignSubject[] | null }
  '/enterprise-auth/upload': { customer: Customer; enterprise: SignSubject }
  '/enterprise-auth/form': {
    customer?: Customer
    enterprise?: SignSubject
    /** A letter to be written anew. */
    defaultValues?: Letter
  }
  '/enterprise-auth/preview': { formValues: Letter; authFile: string }
}

declare module '@/services/routes' {
  interface Routes extends EnterpriseAuthRoutes {}
}

export const enterpriseAuthRoutes: RouteTable<EnterpriseAuthRoutes> = {
  '/enterprise-auth/list': { component: () => import('./EnterpriseAuthList') },
  '/enterprise-auth/upload': { component: () => import('./UploadAuthFile') },
  '/enterprise-auth/form': { component: () => import('./EnterpriseAuthForm') },
  '/enterprise-auth/preview': { component: () => import('./EnterpriseAuthPreview') },
}
