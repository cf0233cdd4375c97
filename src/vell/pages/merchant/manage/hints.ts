import type { StoreDetail } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { fields } from './fields'
import { categoriesAt } from './values'
import type { StoreField } from './values'

export type Hint = { text: string; isAlarm?: boolean }

const mainPhotoHints: Record<number, Hint> = {
  0: { text: '去设置主图' },
  1: { text: '主图审核中' },
  3: { text: '主图审核未通过', isAlarm: true },
}

/** Machines are shown under second-level categories: each first-level one needs some. */
export function lacksCategories(detail: StoreDetail) {
  const below = categoriesAt(2, detail)
  return (
    !listOf(detail.inServiceAllCategoryDevice).length ||
    categoriesAt(1, detail).some(
      ({ categoryId }) => !below.some(({ parentId }) => isSameId(parentId, categoryId)),
    )
  )
}

/** What a part of the profile still asks for. */
export function hintFor(field: StoreField, detail: StoreDetail): Hint | undefined {
  const ofMainPhoto =
    field === 'storePics' ? mainPhotoHints[detail.storeMainImage?.checkStatus ?? 0] : undefined
  if (ofMainPhoto) return ofMainPhoto
  if (fields[field].checkEmpty(detail)) return { text: '去完善' }
  const lacksPhotos = categoriesAt(2, detail).some(
    ({ storeBusinessScopeModel }) => !listOf(storeBusinessScopeModel).length,
  )
  if (field === 'secondCategoryInfoList' && !lacksCategories(detail) && lacksPhotos) {
    return { text: '还有部分设备未上传，去补充' }
  }
}
