/*
 * Declares the picker's route, which takes no parameters, and loads its screen only when it is
 * needed.
 */
import type { RouteTable } from '@/services/routes'

export interface BusinessDeveloperRoutes {
  '/business-developer/picker': undefined
}

/**
 * Merges the path into the app-wide Routes type, so that it is type-checked wherever Routes is
 * used.
 */
declare module '@/services/routes' {
  interface Routes extends BusinessDeveloperRoutes {}
}

export const businessDeveloperRoutes: RouteTable<BusinessDeveloperRoutes> = {
  '/business-developer/picker': { title: '选择销售BD', component: () => import('./BusinessDeveloperPicker') },
}
