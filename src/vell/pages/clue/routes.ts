import type { HeldId, PresetSalesPerson } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface ClueRoutes {
  '/clue': {
    readOnly?: boolean
    defaultSearch?: string | null
    initBds?: PresetSalesPerson[]
    defaultTransferFilterStatus?: string
  }
  '/clue/detail': { id: HeldId; readOnly?: boolean }
  '/clue/form': {
    id?: HeldId
    isCopy?: boolean
    defaultValue?: { customerId?: HeldId; projectId?: HeldId; source?: string }
  }
}

declare module '@/services/routes' {
  interface Routes extends ClueRoutes {}
}

export const clueRoutes: RouteTable<ClueRoutes> = {
  '/clue': { title: '线索管理', component: () => import('./ClueList') },
  '/clue/detail': { title: '线索详情', component: () => import('./ClueDetail') },
  '/clue/form': { title: '新增线索', component: () => import('./form/ClueForm') },
}
