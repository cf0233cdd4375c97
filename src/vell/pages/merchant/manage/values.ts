import { entriesOf } from '@/components/business/shop/categories'
import { hasPhoneNumber } from '@/components/business/customer/phoneNumbers'
import type {
  AddressRecord,
  BusinessScopeEntry,
  FileRecord,
  Id,
  MainPhoto,
  SecondCategoryEntry,
  ShopCategory,
  Sparse,
  StoreDetail,
} from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

/** The shop's profile as its forms hold it: all of it, whichever part is shown. */
export type StoreValues = Sparse<{
  storeMainImage: MainPhoto[]
  storePics: FileRecord[]
  storeName: string
  storeFeatureLabelIds: Id[]
  storeIntroduction: string
  storeAddress: AddressRecord
  storeInChargePersonPhone: string
  storeBusinessScopeInfos: BusinessScopeEntry[]
  secondCategoryInfoList: SecondCategoryEntry[]
}>

/** What can be edited by itself. The main photo goes with the photos. */
export type StoreField = Exclude<keyof StoreValues, 'storeMainImage'>

/** Photos of this type the platform adds by itself. */
const PLATFORMS_OWN = 4

export const categoriesAt = (level: number, { inServiceAllCategoryDevice }: StoreDetail) =>
  listOf(inServiceAllCategoryDevice).filter((category) => Number(category.level) === level)

const entryOf = (category: ShopCategory) => ({
  secondCategoryId: category.categoryId,
  categoryPhotos: listOf(category.storeBusinessScopeModel),
  modelRangeList: listOf(category.modelRangeList),
})

export function valuesOf(detail: StoreDetail): StoreValues {
  const below = categoriesAt(2, detail)
  return {
    storeMainImage: listOf([detail.storeMainImage]),
    storePics: listOf(detail.storePics).filter(({ imgType }) => Number(imgType) !== PLATFORMS_OWN),
    storeName: detail.storeName,
    storeFeatureLabelIds: listOf(listOf(detail.storeTags).map(({ tagId }) => tagId)),
    storeIntroduction: detail.storeIntroduction,
    storeAddress: detail.address,
    storeInChargePersonPhone: detail.storeInChargePersonPhone,
    storeBusinessScopeInfos: categoriesAt(1, detail).map(({ categoryId }) => ({
      firstCategoryId: categoryId,
      secondCategoryInfoList: below
        .filter(({ parentId }) => isSameId(parentId, categoryId))
        .map((category) => ({ ...entryOf(category), modelRangeFlag: category.modelRangeFlag })),
    })),
    secondCategoryInfoList: below.map(entryOf),
  }
}

/** Both stand in one form. */
export const photoFields = ['storeMainImage', 'storePics'] as const

export function without(names: readonly (keyof StoreValues)[], values: StoreValues) {
  const others = { ...values }
  for (const name of names) delete others[name]
  return others
}

/** The server takes no empty lists. */
const orNull = <Item>(list: readonly Item[] | null | undefined) => (list?.length ? list : null)

function categoriesOf(field: StoreField, values: StoreValues, detail: StoreDetail) {
  const held = categoriesAt(2, detail)
  if (field !== 'storeBusinessScopeInfos') {
    const edited = listOf(values.secondCategoryInfoList)
    return {
      firstCategoryIds: categoriesAt(1, detail).map(({ categoryId }) => categoryId),
      // Only photos were edited: the categories stay as the shop has them.
      secondCategoryInfoList: held.map(entryOf).map((entry) => {
        const own = edited.find(({ secondCategoryId }) => isSameId(secondCategoryId, entry.secondCategoryId))
        return { ...entry, categoryPhotos: listOf((own ?? entry).categoryPhotos) }
      }),
    }
  }
  const scopes = listOf(values.storeBusinessScopeInfos)
  return {
    firstCategoryIds: scopes.map(({ firstCategoryId }) => firstCategoryId),
    secondCategoryInfoList: entriesOf(scopes).map(({ secondCategoryId, categoryPhotos, modelRangeList }) => {
      // Photos are edited on a screen of their own. Categories that the shop has keep its photos; one that was removed
      // and chosen again brings back those it had.
      const own = held.find(({ categoryId }) => isSameId(categoryId, secondCategoryId))
      return {
        secondCategoryId,
        categoryPhotos: listOf(own ? own.storeBusinessScopeModel : categoryPhotos),
        modelRangeList: listOf(modelRangeList),
      }
    }),
  }
}

/** The main photo to send: null if it is unchanged, an empty record if it was removed. */
function mainPhotoIn({ storeMainImage }: StoreValues, detail: StoreDetail) {
  const [photo] = listOf(storeMainImage)
  const isSame = (photo?.url ?? '') === (detail.storeMainImage?.url ?? '')
  return isSame ? null : (photo ?? {})
}

/**
 * What a save of one field sends: the others, and a photo that is missing in `edited`, go along as the shop has them,
 * since the server takes the whole.
 */
export function updateOf(field: StoreField, edited: StoreValues, detail: StoreDetail) {
  const own = field === 'storePics' ? photoFields : [field]
  const changed = own.filter((name) => name in edited)
  const values = { ...edited, ...without(changed, valuesOf(detail)) }
  const { storeBusinessScopeInfos, ...rest } = values
  const { firstCategoryIds, secondCategoryInfoList } = categoriesOf(field, values, detail)
  return {
    ...rest,
    scene: field,
    storeMainImage: mainPhotoIn(values, detail),
    storePics: orNull(values.storePics),
    storeFeatureLabelIds: orNull(values.storeFeatureLabelIds),
    firstCategoryIds: orNull(firstCategoryIds),
    secondCategoryInfoList: orNull(secondCategoryInfoList),
  }
}

/** Customers are to call through the platform: photos that show a number can't be saved. */
export function showsPhoneNumber(field: StoreField, values: StoreValues) {
  const shown =
    field === 'storePics'
      ? [...listOf(values.storePics), ...listOf(values.storeMainImage)]
      : field === 'secondCategoryInfoList'
        ? listOf(values.secondCategoryInfoList).flatMap(({ categoryPhotos }) => listOf(categoryPhotos))
        : []
  return shown.some(hasPhoneNumber)
}
