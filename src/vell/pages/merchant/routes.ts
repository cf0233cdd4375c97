import { unbuilt } from '@/components/unbuilt'
import { dialog } from '@/components/screenOptions'
import type { CardPackage, HeldId, NewsArticle, SecondCategoryEntry } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface MerchantRoutes {
  '/merchant/form': { id?: HeldId }
  '/merchant/sign': { data: object }
  '/merchant/success': undefined
  '/merchant/dispatch':
    | { action: 'share'; shareType: 'merchant' }
    | { action: 'share'; shareType: 'article'; data: object }
    | { action: 'link'; link: string }
  '/merchant/manage/summary': undefined
  '/merchant/manage/form': { field: string }
  '/merchant/manage/phone': { field?: string }
  /** The screen changes the very record. */
  '/merchant/manage/category': { secondCategory: SecondCategoryEntry; onResult: () => void }
  '/merchant/lead/list': { couponId?: HeldId }
  '/merchant/lead/record': {
    /** 2: the unanswered ones of the last week. */
    dataType?: number
  }
  '/merchant/lead/detail': {
    id: HeldId
    /** For the tracking. */
    from?: string
    autoPay?: boolean
  }
  '/merchant/news/list': undefined
  '/merchant/news/detail': NewsArticle
  '/merchant/coupon/list': { tab?: 'coupon' | 'cardpack' }
  '/merchant/coupon/invalid-list': undefined
  '/merchant/cardpack/expired': undefined
  '/merchant/cardpack/buy': undefined
  '/merchant/cardpack/instance-detail': { id: HeldId }
  '/merchant/cardpack/instance-record': { cardInstanceId: HeldId }
  '/merchant/cardpack/purchase-success': { data: CardPackage }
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
  '/merchant/lead/list': { component: () => import('./lead/LeadList') },
  '/merchant/lead/record': { component: () => import('./lead/LeadRecord') },
  '/merchant/lead/detail': { component: () => import('./lead/LeadDetail') },
  '/merchant/news/list': { component: () => import('./news/NewsList') },
  '/merchant/news/detail': { component: () => import('./news/NewsDetail') },
  '/merchant/coupon/list': { component: () => import('./wallet/CouponList') },
  '/merchant/coupon/invalid-list': { component: () => import('./wallet/InvalidList') },
  '/merchant/cardpack/expired': { component: () => import('./wallet/ExpiredList') },
  '/merchant/cardpack/buy': { component: () => import('./cardpack/BuyCardPackList') },
  '/merchant/cardpack/instance-detail': { component: () => import('./cardpack/CardInstanceDetail') },
  '/merchant/cardpack/instance-record': { component: () => import('./cardpack/CardInstanceRecord') },
  '/merchant/cardpack/purchase-success': { component: () => import('./cardpack/PurchaseSuccess') },
}
