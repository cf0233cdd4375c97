import { unbuilt } from '@/components/unbuilt'
import type { FileRecord } from '@/services/apis/types'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface EnterpriseRoutes {
  '/enterprise/form': undefined
  '/enterprise/picker': undefined
  '/enterprise/detail': {
    name?: string | null
    code?: string | null
    photo?: FileRecord | null
    readOnly?: boolean
  }
  '/enterprise/subject/form': undefined
  '/enterprise/subject/list': undefined
  /** The subject's record. */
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
