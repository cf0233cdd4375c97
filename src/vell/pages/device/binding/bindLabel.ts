import { sendOrFind } from '@/components/business/screen/sendOrFind'
import { Apis } from '@/services/apis'
import type { bindingOf } from './binding'

type Binding = ReturnType<typeof bindingOf>

async function isBound({ deviceInstanceId, qrcode }: Binding) {
  const machine = await Apis.device.instanceDetail({ deviceInstanceId })
  return machine?.qrcodeNo === qrcode
}

/** Puts a label on a machine, for good. One that was free when it was scanned, and is there now, got there by this. */
export async function bindLabel(binding: Binding, wasFree: boolean) {
  const sent = await sendOrFind(
    async () => ({ isDone: await Apis.device.bindDeviceInstance(binding) }),
    async () => wasFree && isBound(binding),
  )
  if (sent && !sent.isDone) throw new Error('绑码未成功，请核对设备后重试')
}
