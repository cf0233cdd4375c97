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
  '/enterprise/form': { title: '手动添加企业', component: () => import('./EnterpriseForm') },
  '/enterprise/picker': { title: '选择所属企业', component: () => import('./EnterprisePicker') },
  '/enterprise/detail': { title: '企业信息', component: () => import('./EnterpriseDetail') },
  '/enterprise/subject/form': {
    title: '新增企业主体',
    component: () => import('./subject/EnterpriseSubjectForm'),
  },
  '/enterprise/subject/list': {
    title: '企业主体',
    component: () => import('./subject/EnterpriseSubjectList'),
  },
  '/enterprise/subject/detail': {
    title: '企业主体信息',
    component: () => import('./subject/EnterpriseSubjectDetail'),
  },
}
