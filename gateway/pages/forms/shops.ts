import { shopTags } from '../../seed/shopProfile'
import { classes } from '../../seed/models'
import { storefronts } from '../../seed/storefronts'
import { listOf } from '@/services/listOf'
import type { PageForm, Visit } from '../pageForm'

const UNDER_REVIEW = 1
const APPROVED = 2
const REJECTED = 3

const profileOf = (visit: Visit) => storefronts.find(visit.account.merchantId)?.profile

/** The platform looks at the main photo, and keeps the last one that it liked in force. */
const review = (isGranted: boolean) => (visit: Visit) => {
  const storefront = storefronts.find(visit.account.merchantId)
  const mainPhoto = storefront?.profile.mainPhoto
  if (storefront && mainPhoto) {
    const change = isGranted
      ? { mainPhoto: { ...mainPhoto, checkStatus: APPROVED }, approvedPhoto: mainPhoto }
      : { mainPhoto: { ...mainPhoto, checkStatus: REJECTED, checkRemark: '照片模糊' } }
    storefronts.update(storefront, { profile: { ...storefront.profile, ...change } })
  }
  return []
}

export const shopForms: PageForm[] = [
  {
    title: '商户主页',
    paths: ['/v2/pages/merchant/merchant-detail'],
    about(visit) {
      const profile = profileOf(visit)
      const tags = shopTags.filter(({ id }) => profile?.tagIds.includes(id)).map(({ tagDesc }) => tagDesc)
      const categories = listOf(profile?.categories.map(({ id }) => classes.find(id)?.name))
      return [
        ['店铺名称', visit.merchant.storeName],
        ['特色标签', tags.join('、')],
        ['店铺介绍', profile?.introduction],
        ['仓库位置', visit.merchant.place.fullAddress],
        ['经营品类', categories.join('、')],
      ]
    },
    actions: (visit) =>
      profileOf(visit)?.mainPhoto?.checkStatus === UNDER_REVIEW
        ? { 模拟主图审核通过: review(true), 模拟主图审核不通过: review(false) }
        : {},
  },
]
