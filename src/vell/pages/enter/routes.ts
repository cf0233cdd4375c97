import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface EnterRoutes {
  '/enter/detail': AnyParams & Twinned
  '/enter/launch-confirm': AnyParams & Twinned
  '/enter/upload-sign-file': AnyParams & Twinned
  '/enter/trainer-form': AnyParams
  '/enter/cancel': AnyParams & Twinned
  '/enter/change-time': AnyParams
  '/enter/change-device-time': AnyParams
  '/enter/sign': AnyParams & Twinned
  '/enter/sign-confirm-order': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends EnterRoutes {}
}

export const enterRoutes: RouteTable<EnterRoutes> = {
  '/enter/detail': { component: unbuilt, excavator: unbuilt },
  '/enter/launch-confirm': { component: unbuilt, excavator: unbuilt },
  '/enter/upload-sign-file': { component: unbuilt, excavator: unbuilt },
  '/enter/trainer-form': { component: unbuilt },
  '/enter/cancel': { component: unbuilt, excavator: unbuilt },
  '/enter/change-time': { component: unbuilt },
  '/enter/change-device-time': { component: unbuilt },
  '/enter/sign': { component: unbuilt, excavator: unbuilt },
  '/enter/sign-confirm-order': { component: unbuilt },
}
