import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface ClueRoutes {
  '/clue': AnyParams
  '/clue/detail': AnyParams
  '/clue/form': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends ClueRoutes {}
}

export const clueRoutes: RouteTable<ClueRoutes> = {
  '/clue': { component: unbuilt },
  '/clue/detail': { component: unbuilt },
  '/clue/form': { component: unbuilt },
}
