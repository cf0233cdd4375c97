import type { RouteGroup } from '@/services/routes'

export const regionRoutes: RouteGroup = {
  name: 'region',
  children: [
    { name: 'city-picker', component: () => import('./CityPicker') },
    { name: 'picker', component: () => import('./RegionPicker') },
  ],
}
