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
  /** The screen writes the choice into the record that it is given. */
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
  '/merchant/form': { title: '添加商户', component: () => import('./create/MerchantForm') },
  '/merchant/sign': { title: '认证签约', component: () => import('./sign/EnterpriseSign') },
  '/merchant/success': { title: '签约成功', component: () => import('./sign/MerchantSignSuccess') },
  '/merchant/dispatch': { title: '分享', component: () => import('./dispatch/Dispatch'), options: dialog },
  '/merchant/manage/summary': { title: '店铺资料', component: () => import('./manage/MerchantFormSummary') },
  '/merchant/manage/form': { title: '编辑店铺资料', component: () => import('./manage/MerchantForm') },
  '/merchant/manage/phone': { title: '联系手机号', component: () => import('./manage/MerchantPhone') },
  '/merchant/manage/category': { title: '型号管理', component: () => import('./manage/CategorySelectList') },
  '/merchant/lead/list': { title: '线索大厅', component: () => import('./lead/LeadList') },
  '/merchant/lead/record': { title: '我的线索', component: () => import('./lead/LeadRecord') },
  '/merchant/lead/detail': { title: '线索详情', component: () => import('./lead/LeadDetail') },
  '/merchant/news/list': { title: '行业资讯', component: () => import('./news/NewsList') },
  '/merchant/news/detail': { title: '资讯详情', component: () => import('./news/NewsDetail') },
  '/merchant/coupon/list': { title: '优惠券', component: () => import('./wallet/CouponList') },
  '/merchant/coupon/invalid-list': { title: '失效优惠券', component: () => import('./wallet/InvalidList') },
  '/merchant/cardpack/expired': { title: '失效卡', component: () => import('./wallet/ExpiredList') },
  '/merchant/cardpack/buy': { title: '购买卡', component: () => import('./cardpack/BuyCardPackList') },
  '/merchant/cardpack/instance-detail': {
    title: '卡详情',
    component: () => import('./cardpack/CardInstanceDetail'),
  },
  '/merchant/cardpack/instance-record': {
    title: '卡使用记录',
    component: () => import('./cardpack/CardInstanceRecord'),
  },
  '/merchant/cardpack/purchase-success': {
    title: '购买成功',
    component: () => import('./cardpack/PurchaseSuccess'),
  },
}
