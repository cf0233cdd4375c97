import { Apis } from '@/services/apis'
import type { FileRecord, MainPhoto, ShopCategory } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { foundMerchant } from '../business/shop/foundMerchant'
import { isPhone } from '../business/people/isPhone'
import { sentPlace } from '../business/transport/sentPlace'
import { shopOf } from '../business/shop/shopOf'
import { on, type Call } from '../endpoints'
import { shownPhotos } from '../platform/photos'
import { Refusal } from '../refusal'
import { rowsIn } from '../rowsIn'
import { accountOf, accounts, SMS_CODE } from '../records/accounts'
import { enterprises } from '../records/customers'
import { merchants, SETTLED_IN } from '../records/merchants'
import { classes, type MachineClass } from '../records/models'
import { rangesOf, shopTags, UNDER_REVIEW, type ShopProfile } from '../records/shopProfile'
import { storefronts } from '../records/storefronts'

const { manage, takeOrder } = Apis.merchant

function ownShop(call: Call<'storeId'>) {
  const shop = shopOf(call)
  const storeId = call.text('storeId')
  if (storeId && storeId !== shop.merchant.storeId) throw new Refusal(404, '店铺不存在')
  return shop
}

const rangeOf = ({ id, name }: MachineClass) => ({ id, name })

function offered(call: Call, { groupIds, categories }: ShopProfile): ShopCategory[] {
  return [
    ...groupIds.map((categoryId) => ({ categoryId, level: 1 })),
    ...categories.map(({ id, photos, rangeIds }) => ({
      categoryId: id,
      level: 2,
      parentId: classes.find(id)?.parentId,
      storeBusinessScopeModel: shownPhotos(call, photos),
      modelRangeList: listOf(rangeIds.map((rangeId) => classes.find(rangeId))).map(rangeOf),
      // Of a single range there is nothing to choose.
      modelRangeFlag: rangesOf(id).length > 1,
    })),
  ]
}

on(manage.detail, (call) => {
  const { merchant, storefront } = ownShop(call)
  const { profile } = storefront
  return {
    storeId: merchant.storeId,
    storeName: merchant.storeName,
    storeMainImage: profile.mainPhoto,
    storePics: shownPhotos(call, profile.photos),
    storeIntroduction: profile.introduction,
    address: merchant.place.fullAddress ? merchant.place : undefined,
    storeInChargePersonPhone: profile.contactPhone,
    loginPhone: call.account.phone,
    storeTags: profile.tagIds.map((tagId) => ({ tagId })),
    inServiceAllCategoryDevice: offered(call, profile),
  }
})

/** Leaves out the check's result, which only the app needs. */
const photosIn = (sent: unknown): FileRecord[] => rowsIn(sent).map(({ result, ...photo }) => photo)

/** The main photo after a form was sent: without one the old photo stays, an empty record removes it. */
function mainPhotoAfter(sent: unknown, held?: MainPhoto): MainPhoto | undefined {
  if (!sent) return held
  const [photo] = photosIn([sent])
  return photo?.url ? { ...photo, checkStatus: UNDER_REVIEW } : undefined
}

/** The categories that a form names, without unknown ones. */
const categoriesIn = (call: Call<'secondCategoryInfoList'>) =>
  rowsIn(call.data.secondCategoryInfoList).flatMap((sent) => {
    const category = call.find(classes, String(sent.secondCategoryId))
    if (!category) return []
    const ranges = rowsIn(sent.modelRangeList).map(({ id }) => call.find(classes, String(id))?.id)
    return [{ id: category.id, photos: photosIn(sent.categoryPhotos), rangeIds: listOf(ranges) }]
  })

on(manage.validateSMS, (call) => {
  const phone = call.need('mobile')
  const isRight = isPhone(phone) && call.need('captcha') === SMS_CODE
  if (isRight) accounts.update(call.account, { provenPhone: phone })
  return isRight
})

/** The shop's contact phone is also the login of its account, so both change together. */
function changePhone(call: Call<'storeInChargePersonPhone'>) {
  const phone = call.need('storeInChargePersonPhone')
  if (call.account.provenPhone !== phone) throw new Refusal(400, '请先验证新手机号')
  const owner = accountOf(phone)
  if (owner && owner.id !== call.account.id) throw new Refusal(400, '该手机号已被其他账号使用')
  accounts.update(call.account, { phone })
  return phone
}

on(manage.update, (call) => {
  const { merchant, storefront } = ownShop(call)
  const { profile } = storefront
  const storeName = call.need('storeName')
  const isOfPhone = call.need('scene') === 'storeInChargePersonPhone'
  const contactPhone = isOfPhone ? changePhone(call) : profile.contactPhone
  const categories = categoriesIn(call)
  merchants.update(merchant, { storeName, place: sentPlace(call.data.storeAddress, merchant.place) })
  storefronts.update(storefront, {
    profile: {
      ...profile,
      contactPhone,
      categories,
      photos: photosIn(call.data.storePics),
      mainPhoto: mainPhotoAfter(call.data.storeMainImage, profile.mainPhoto),
      introduction: call.text('storeIntroduction'),
      tagIds: call.texts('storeFeatureLabelIds'),
      groupIds: listOf(call.texts('firstCategoryIds').map((id) => call.find(classes, id)?.id)),
      assistedIds: profile.assistedIds.filter((id) => categories.some((category) => category.id === id)),
    },
  })
  return true
})

on(manage.getTags, (call) => call.page(shopTags))

on(manage.secondCategoryModelRange, (call) => rangesOf(call.need('secondCatId')).map(rangeOf))

on(takeOrder.setting, (call) => {
  const { profile } = ownShop(call).storefront
  return { categoryInfo: listOf(profile.assistedIds.map((id) => classes.find(id))).map(rangeOf) }
})

/** A merchant is made of a company, an office and what it mainly deals in. */
on(Apis.merchant.add, (call) => {
  const { name } = call.record(enterprises, 'enterpriseId', '请选择企业')
  const mainCategory = Number(call.need('bizType'))
  const merchant = foundMerchant(call.account, name)
  if (merchant.settleInStatus === SETTLED_IN) throw new Refusal(400, '当前账号已有入驻商户，请勿重复创建')
  merchants.update(merchant, {
    name,
    storeName: name,
    place: sentPlace(call.data.merchantAddressModel, merchant.place),
    mainCategory,
  })
  return true
})
