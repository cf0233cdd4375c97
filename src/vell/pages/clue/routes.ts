import { unbuilt } from '@/components/unbuilt'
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
  '/clue': { component: unbuilt },
  '/clue/detail': { component: unbuilt },
  '/clue/form': { component: unbuilt },
}
