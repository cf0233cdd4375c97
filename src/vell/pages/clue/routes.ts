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
  '/clue': { component: () => import('./ClueList') },
  '/clue/detail': { component: () => import('./ClueDetail') },
  '/clue/form': { component: () => import('./form/ClueForm') },
}
