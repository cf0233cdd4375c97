import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { MerchantMetrics } from '@/services/apis/types'
import { shopOf } from '../business/shop/shopOf'
import { cardsOf } from '../business/shop/storefrontCards'
import { cardStatus, couponInstance, couponStatus } from '../business/money/wallet'
import { on, type Call } from '../endpoints'
import { memberOf } from '../memberOf'
import { Refusal } from '../refusal'
import { ads, bannerPlaces } from '../records/ads'
import { cardPacks, cards } from '../records/cards'
import { coupons, type Coupon } from '../records/coupons'
import { leadOrders, leads } from '../records/leads'
import { merchants } from '../records/merchants'
import { missingIn } from '../records/shopProfile'
import { storefronts } from '../records/storefronts'
import { inDays, today } from '../time'

const usableCoupons = (call: Call) =>
  call.list(coupons).filter((coupon) => couponStatus(coupon) === 'PENDING')

/** The figures that can be asked for alone. */
const parts: Record<string, (keyof MerchantMetrics)[]> = {
  FUND_ACCOUNT: ['fundAccountVO'],
  TAKE_ORDER_STATUS: ['takeOrderStatusVO'],
  STORE_COMPLETE_RATE_QUERY: ['completeRant'],
  STORE_MAIN_PIC: ['storeMainPic', 'storeEffectiveMainPics'],
}

on(Apis.merchant.merchantMetricsDetails, (call) => {
  const { merchant, storefront } = shopOf(call)
  const { place } = merchant
  const { balance, profile } = storefront
  const { mainPhoto, approvedPhoto } = profile
  const missing = missingIn(profile)
  const metrics: MerchantMetrics = {
    isInCommercializationRange: merchant.businessType === 4,
    serviceFeeNotificationEnabled: false,
    storeId: merchant.storeId,
    storeName: merchant.storeName,
    leadsRecordNum: call.list(leadOrders).length,
    leadsCenterNum: call.list(leads).length,
    storeCityRank: {
      cityName: place.cityName,
      cityCode: place.cityCode,
      rank: String(storefront.rank),
      allCount: String(storefront.rankedStores),
      trend: Math.sign(storefront.rankChange),
      changeRank: String(Math.abs(storefront.rankChange)),
      updateTime: storefront.rankTime,
    },
    signUpToday: storefront.signedOn === today(),
    completeRant: {
      rate: `${100 - missing.length * 20}%`,
      unCompleteColumns: missing,
    },
    customerCallNotAnswer: 0,
    storeMainPic: {
      hasUpload: Boolean(mainPhoto),
      checkStatus: mainPhoto?.checkStatus ?? 0,
      checkStatusDesc: '',
      checkRemark: mainPhoto?.checkRemark ?? '',
    },
    storeEffectiveMainPics: approvedPhoto ? [approvedPhoto] : [],
    fundAccountVO: {
      totalBalance: balance,
      availableBalance: balance,
      addedFrozenAmount: 0,
      deductedFrozenAmount: 0,
    },
    takeOrderStatusVO: {
      gray: merchant.businessType === 4,
      takeOrderStatus: storefront.takesOrders ? 2 : 1,
      amountInsufficient: balance <= 0,
      todayOrderNum: 0,
      todayAmount: 0,
      totalOrderNum: 0,
    },
    cardInstanceCount: call.list(cards).filter((card) => cardStatus(card) < 3).length,
    canPurchaseCardPackageCount: call.list(cardPacks).length,
    couponCount: usableCoupons(call).length,
    addressModel: place,
  }
  const wanted = call.texts('needQuery').flatMap((part) => memberOf(parts, part) ?? [])
  return wanted.length ? Object.fromEntries(wanted.map((name) => [name, metrics[name]])) : metrics
})

on(Apis.merchant.sign, (call) => {
  const { storefront } = shopOf(call)
  const isFirst = storefront.signedOn !== today()
  storefronts.update(storefront, { signedOn: today() })
  return isFirst
})

on(Apis.merchant.homeCardsV2, (call) => {
  const { merchant, storefront } = shopOf(call)
  return cardsOf(call.text('type'), { call, merchant, storefront })
})

on(Apis.merchant.handleGuide, (call) => {
  const { storefront } = shopOf(call)
  storefronts.update(storefront, { guidesDone: [...storefront.guidesDone, call.need('guideItemId')] })
  return true
})

/** Takes a task off the merchant's list, whether he has done it or declines it. */
on(Apis.merchant.operateTodo, (call) => {
  const { storefront } = shopOf(call)
  const id = call.need('todoMsgId')
  if (!['1', '2'].includes(call.need('operType'))) throw new Refusal(400, '操作类型有误')
  storefronts.update(storefront, { todosDone: [...storefront.todosDone, id] })
  return true
})

on(Apis.merchant.recordShareLog, () => true)

/** The coupons that the merchant was given since he last opened the storefront. */
on(Apis.merchant.coupon.homeList, (call) => {
  const usable = usableCoupons(call).filter(({ givenAt }) => givenAt > call.text('lastOpenTime'))
  const isAlike = (one: Coupon, other: Coupon) => one.name === other.name && one.until === other.until
  const kinds = usable.filter((one, index) => usable.findIndex((other) => isAlike(one, other)) === index)
  return kinds.map((kind) => {
    const { name, discountAmount, fullMinusRuleDesc, validEndTime } = couponInstance(kind)
    const days = dayjs(validEndTime).diff(today(), 'day')
    return {
      name,
      discountAmount,
      fullMinusRuleDesc,
      couponCount: usable.filter((other) => isAlike(kind, other)).length,
      expireDayDesc: days ? `${days}天后到期` : '今天到期',
    }
  })
})

on(Apis.merchant.allMerchantCounts, (call) => 12680 + call.list(merchants).length)

/** What the platform has heard of a merchant before it settles in. */
on(Apis.merchant.footPoint, (call) => {
  const { merchant } = shopOf(call)
  return {
    merchantName: merchant.name,
    areaAddressModel: merchant.place,
    storeBusinessScopeModel: [{ categoryName: '高空作业平台' }],
  }
})

on(Apis.merchant.ad.load, (call) => {
  const placement = call.need('placementId')
  const ad = memberOf(ads, placement)
  const merchant = merchants.find(call.account.merchantId)
  if (!ad || (ad.storefrontOnly && merchant?.businessType !== 4)) return {}
  return {
    content: JSON.stringify({ image: call.address(ad.image), direct_uri: ad.link }),
    unEffectiveTime: inDays(30),
    taskId: ad.taskId,
    materialId: `9${ad.taskId}`,
  }
})

on(Apis.coupon.banner, (call) => ({ adId: memberOf(bannerPlaces, call.need('bannerType')) }))
