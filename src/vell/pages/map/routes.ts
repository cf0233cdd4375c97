import type { AddressRecord } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface MapRoutes {
  '/map/picker': { defaultValue?: AddressRecord | null }
}

declare module '@/services/routes' {
  interface Routes extends MapRoutes {}
}

export const mapRoutes: RouteTable<MapRoutes> = {
  '/map/picker': { title: '选择位置', component: () => import('./MapPickerPage') },
}
