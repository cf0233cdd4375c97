import { dialog } from '@/components/screenOptions'
import type {
  CardPackage,
  EnterpriseSubject,
  HeldId,
  NewsArticle,
  SecondCategoryEntry,
} from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface MerchantRoutes {
  '/merchant/form': undefined
  /** Learns the contract's id. */
  '/merchant/sign': { data: EnterpriseSubject }
  '/merchant/success': undefined
  '/merchant/dispatch':
    | { action: 'share'; shareType: 'merchant' }
    | { action: 'share'; shareType: 'article'; data: NewsArticle }
    | { action: 'link'; link: string }
  '/merchant/manage/summary': undefined
  '/merchant/manage/form': { field: string }
  '/merchant/manage/phone': { field?: string }
  /** The screen changes the very record. */
  '/merchant/manage/category': {
    secondCategory: SecondCategoryEntry & { name?: string }
    onResult: () => void
  }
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
  '/merchant/form': { component: () => import('./create/MerchantForm') },
  '/merchant/sign': { component: () => import('./sign/EnterpriseSign') },
  '/merchant/success': { component: () => import('./sign/MerchantSignSuccess') },
  '/merchant/dispatch': { component: () => import('./dispatch/Dispatch'), options: dialog },
  '/merchant/manage/summary': { component: () => import('./manage/MerchantFormSummary') },
  '/merchant/manage/form': { component: () => import('./manage/MerchantForm') },
  '/merchant/manage/phone': { component: () => import('./manage/MerchantPhone') },
  '/merchant/manage/category': { component: () => import('./manage/CategorySelectList') },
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
