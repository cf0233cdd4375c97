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
  '/enterprise-auth/list': { title: '企业授权', component: () => import('./EnterpriseAuthList') },
  '/enterprise-auth/upload': { title: '上传授权书', component: () => import('./UploadAuthFile') },
  '/enterprise-auth/form': { title: '填写信息', component: () => import('./EnterpriseAuthForm') },
  '/enterprise-auth/preview': { title: '预览委托书', component: () => import('./EnterpriseAuthPreview') },
}
