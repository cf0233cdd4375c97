import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { Farm } from '@/services/farm'
import { showFailure, Toast } from '@/services/overlays'
import { sleep } from '@/services/sleep'
import { store } from '@/services/store'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { underLoading } from '@/services/underLoading'
import { plantField } from './tracking'
import { showsPhoneNumber, updateOf, without } from './values'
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

export async function loadProfile(storeId?: Id | null) {
  const detail = await Apis.merchant.manage.detail({ storeId })
  // Each save sends the whole profile: one that has not come must not pass for an empty one.
  if (!detail?.storeId) throw new Error('店铺资料加载失败，请稍后再试')
  return detail
}

/** The server takes the whole profile: the field is laid over what the shop has at that moment. */
async function send(field: StoreField, values: StoreValues) {
  const { storeId } = store.state.userExtra ?? {}
  const detail = await loadProfile(storeId)
  await Apis.merchant.manage.update({ storeId, ...updateOf(field, values, detail) })
}

let lastSave: Promise<unknown> = Promise.resolve()

/**
 * Saves one field of the profile, once those before it are saved, and tells whether the shop has it now. What is
 * `untouched` stays as the shop has it by then.
 */
export async function saveStore(
  field: StoreField,
  values: StoreValues,
  untouched: readonly (keyof StoreValues)[] = [],
) {
  plantField(field, 'save_ck')
  if (showsPhoneNumber(field, values)) {
    await refusePhoneNumbers(field)
    return false
  }
  const save = lastSave.then(() => send(field, without(untouched, values)))
  lastSave = save.catch(() => undefined)
  try {
    await underLoading(() => save)
    Toast.show('保存成功')
    return true
  } catch (error) {
    plantError('save', error)
    showFailure(error)
    return false
  } finally {
    timeLockStore.markAllStale()
    eventEmitter.emit('refresh:store-detail')
  }
}
