import type { RouteTable } from '@/services/routes'

export interface RegionRoutes {
  '/region/city-picker': undefined
  '/region/picker': undefined
}

declare module '@/services/routes' {
  interface Routes extends RegionRoutes {}
}

export const regionRoutes: RouteTable<RegionRoutes> = {
  '/region/city-picker': { component: () => import('./CityPicker') },
  '/region/picker': { component: () => import('./RegionPicker') },
}
