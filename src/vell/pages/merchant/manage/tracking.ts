import { Farm } from '@/services/farm'
import type { StoreField } from './values'

const words: Record<StoreField, string> = {
  storePics: 'picture',
  storeName: 'name',
  storeFeatureLabelIds: 'label',
  storeIntroduction: 'introduce',
  storeAddress: 'location',
  storeBusinessScopeInfos: 'category',
  secondCategoryInfoList: 'device',
  storeInChargePersonPhone: 'phone',
}

export const plantPress = (key: string) => Farm.plant({ key, method: 'click' })

/** A press on the field's row in the summary. */
export const plantRow = (field: StoreField) => plantPress(`shop_list_${words[field]}_ck`)

/** What happens on the field's own screen. */
export const plantField = (field: StoreField, point: 'sw' | 'return_ck' | 'save_ck') =>
  Farm.plant({ key: `shop_detail_${words[field]}_${point}`, method: point === 'sw' ? 'view' : 'click' })
