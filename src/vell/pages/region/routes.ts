import type { RouteTable } from '@/services/routes'

export interface RegionRoutes {
  '/region/city-picker': undefined
  '/region/picker': undefined
}

declare module '@/services/routes' {
  interface Routes extends RegionRoutes {}
}

export const regionRoutes: RouteTable<RegionRoutes> = {
  '/region/city-picker': { title: '选择城市', component: () => import('./CityPicker') },
  '/region/picker': { title: '选择区域', component: () => import('./RegionPicker') },
}
