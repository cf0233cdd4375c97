import type { EnterpriseRecord, EnterpriseSubject, FileRecord } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface EnterpriseRoutes {
  /** Starts with the name that was searched for. */
  '/enterprise/form': { name?: string }
  '/enterprise/picker': undefined
  '/enterprise/detail': {
    name?: string | null
    code?: string | null
    photo?: FileRecord | null
    readOnly?: boolean
  }
  '/enterprise/subject/form': undefined
  '/enterprise/subject/list': undefined
  /** The subject's own record; of a new one the company and the address. */
  '/enterprise/subject/detail': EnterpriseSubject & Pick<EnterpriseRecord, 'creditNo' | 'operName'>
}

declare module '@/services/routes' {
  interface Routes extends EnterpriseRoutes {}
}

export const enterpriseRoutes: RouteTable<EnterpriseRoutes> = {
  '/enterprise/form': { component: () => import('./EnterpriseForm') },
  '/enterprise/picker': { component: () => import('./EnterprisePicker') },
  '/enterprise/detail': { component: () => import('./EnterpriseDetail') },
  '/enterprise/subject/form': { component: () => import('./subject/EnterpriseSubjectForm') },
  '/enterprise/subject/list': { component: () => import('./subject/EnterpriseSubjectList') },
  '/enterprise/subject/detail': { component: () => import('./subject/EnterpriseSubjectDetail') },
}
