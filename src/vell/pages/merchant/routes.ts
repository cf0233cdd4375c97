import { unbuilt } from '@/components/unbuilt'
import { dialog } from '@/components/screenOptions'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface MerchantRoutes {
  '/merchant/form': AnyParams
  '/merchant/sign': AnyParams
  '/merchant/success': AnyParams
  '/merchant/dispatch': AnyParams
  '/merchant/manage/summary': AnyParams
  '/merchant/manage/form': AnyParams
  '/merchant/manage/phone': AnyParams
  '/merchant/manage/category': AnyParams
  '/merchant/lead/list': AnyParams
  '/merchant/lead/record': AnyParams
  '/merchant/lead/detail': AnyParams
  '/merchant/news/list': AnyParams
  '/merchant/news/detail': AnyParams
  '/merchant/coupon/list': AnyParams
  '/merchant/coupon/invalid-list': AnyParams
  '/merchant/cardpack/expired': AnyParams
  '/merchant/cardpack/buy': AnyParams
  '/merchant/cardpack/instance-detail': AnyParams
  '/merchant/cardpack/instance-record': AnyParams
  '/merchant/cardpack/purchase-success': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends MerchantRoutes {}
}

export const merchantRoutes: RouteTable<MerchantRoutes> = {
  '/merchant/form': { component: unbuilt },
  '/merchant/sign': { component: unbuilt },
  '/merchant/success': { component: unbuilt },
  '/merchant/dispatch': { component: unbuilt, options: dialog },
  '/merchant/manage/summary': { component: unbuilt },
  '/merchant/manage/form': { component: unbuilt },
  '/merchant/manage/phone': { component: unbuilt },
  '/merchant/manage/category': { component: unbuilt },
  '/merchant/lead/list': { component: unbuilt },
  '/merchant/lead/record': { component: unbuilt },
  '/merchant/lead/detail': { component: unbuilt },
  '/merchant/news/list': { component: unbuilt },
  '/merchant/news/detail': { component: unbuilt },
  '/merchant/coupon/list': { component: unbuilt },
  '/merchant/coupon/invalid-list': { component: unbuilt },
  '/merchant/cardpack/expired': { component: unbuilt },
  '/merchant/cardpack/buy': { component: unbuilt },
  '/merchant/cardpack/instance-detail': { component: unbuilt },
  '/merchant/cardpack/instance-record': { component: unbuilt },
  '/merchant/cardpack/purchase-success': { component: unbuilt },
}
