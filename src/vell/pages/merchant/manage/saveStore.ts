import { Modal } from '@/kit/overlays/Modal'
import { sleep } from '@/kit/sleep'
import { Apis } from '@/services/apis'
import type { StoreDetail } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { Farm } from '@/services/farm'
import { showFailure, Toast } from '@/services/overlays'
import { store } from '@/services/store'
import { underLoading } from '@/services/underLoading'
import { plantField } from './tracking'
import { showsPhoneNumber, updateOf } from './values'
import type { StoreField, StoreValues } from './values'

async function refusePhoneNumbers(field: StoreField) {
  const key = 'shop_detail_pic_match_rule_alert'
  Farm.plant({ key: `${key}_sw`, method: 'view', params: { field } })
  await sleep(300)
  await Modal.alert({
    title: '照片包含电话号码',
    text: '检测到部分图片可能包含联系电话，请更换为其他不含电话信息的照片',
    confirmText: '我知道了',
  })
  Farm.plant({ key: `${key}_ck`, params: { field } })
}

export function plantError(point: 'load' | 'save', reason: unknown) {
  const error = reason instanceof Error ? reason.message : ''
  Farm.plant({ key: `shop_detail_${point}_error`, method: 'view', params: { error } })
}

/** Saves one field of the profile that `detail` holds, and tells whether the shop has it now. */
export async function saveStore(field: StoreField, values: StoreValues, detail: StoreDetail) {
  plantField(field, 'save_ck')
  if (showsPhoneNumber(field, values)) {
    await refusePhoneNumbers(field)
    return false
  }
  const { storeId } = store.state.userExtra ?? {}
  try {
    await underLoading(() => Apis.merchant.manage.update({ storeId, ...updateOf(field, values, detail) }))
  } catch (error) {
    plantError('save', error)
    showFailure(error)
    return false
  }
  Toast.show('保存成功')
  eventEmitter.emit('refresh:store-detail')
  return true
}
