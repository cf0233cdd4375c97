import { Apis } from '@/services/apis'
import type { bindingOf } from './binding'

type Binding = ReturnType<typeof bindingOf>

async function isBound({ deviceInstanceId, qrcode }: Binding) {
  const machine = await Apis.device.instanceDetail({ deviceInstanceId })
  return machine?.qrcodeNo === qrcode
}

/**
 * Puts a label on a machine, for good. A weak network may lose the answer but not the label, and then the next try is
 * refused: a label that was free when it was scanned, and is on this machine now, got there by the first try.
 */
export async function bindLabel(binding: Binding, wasFree: boolean) {
  const isDone = await Apis.device.bindDeviceInstance(binding).catch(async (error: unknown) => {
    if (wasFree && (await isBound(binding).catch(() => false))) return true
    throw error
  })
  if (!isDone) throw new Error('绑码未成功，请核对设备后重试')
}
