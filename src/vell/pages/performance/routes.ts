/*
 * Declares the parameters of the four enter and exit screens and maps each path to its title and
 * its two screens. The parameter types are also merged into the app-wide `Routes`, so a path has
 * to be named alike in the interface and in the table. Screens are loaded by `import()` inside
 * functions, and the entry types by `import type`, so loading the table loads no screen.
 */
import type { HeldId } from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'
import type { Entry } from './enter/entry'
import type { ExcavatorEntry } from './enter/linesExcavator'
import type { Exit } from './exit/exit'
import type { ExcavatorExit } from './exit/exitExcavator'

export interface PerformanceRoutes {
  '/performance/enter/use-card': Twinned & {
    /** The whole order; excavator accounts give its id. */
    order?: { id?: HeldId }
    id?: HeldId
    sourceRoute?: string
  }
  /** What the first step has gathered. Each of the two screens reads the members that are its own. */
  '/performance/enter': Twinned & Entry & ExcavatorEntry
  '/performance/exit/use-card': Twinned & {
    id: HeldId
    isChangeDevice?: boolean
    sourceRoute?: string
  }
  '/performance/exit': Twinned & Exit & ExcavatorExit
}

declare module '@/services/routes' {
  // Has to be an interface: it merges with the `Routes` declared there, where a type alias would
  // clash.
  interface Routes extends PerformanceRoutes {}
}

export const performanceRoutes: RouteTable<PerformanceRoutes> = {
  '/performance/enter/use-card': {
    title: '选择用车地址与设备',
    component: () => import('./enter/EnterCheckUseCarAddress'),
    excavator: () => import('./enter/EnterCheckUseCarAddressExcavator'),
  },
  '/performance/enter': {
    title: '填写进场信息',
    component: () => import('./enter/EnterCreate'),
    excavator: () => import('./enter/EnterCreateExcavator'),
  },
  '/performance/exit/use-card': {
    title: '选择装车地址与设备',
    component: () => import('./exit/ExitCheckUseCarAddress'),
    excavator: () => import('./exit/ExitCheckUseCarAddressExcavator'),
  },
  '/performance/exit': {
    title: '填写退场信息',
    component: () => import('./exit/ExitPage'),
    excavator: () => import('./exit/ExitCreate'),
  },
}
