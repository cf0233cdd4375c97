import { Apis } from '@/services/apis'
import { encoder } from '@/services/encoder'
import { machinesAtHand } from '../business/machines/machinesAtHand'
import { on } from '../endpoints'
import { Refusal } from '../refusal'
import { isTaken } from '../records/machines'
import { scannedDevice } from './deviceSearch'

const prefix = 'OV:D/'

/** Whether the platform has printed a label of that number. */
export const isLabel = (number: string) => /^QR2\d{4}$/.test(number)

/** The number on the label: it stands in the app's own codes, or at the end of the sent form of a page's address. */
function labelNumber(content: string) {
  const text = content.startsWith(prefix) ? content.slice(prefix.length) : encoder.decode(content)
  const code = text.split(/[/=]/).at(-1) ?? ''
  // Written by hand it is "QRLO-QR2-0001".
  return code.replace(/^QRLO-/, '').replaceAll('-', '')
}

on(Apis.qrCode.scan, (call) => {
  const number = labelNumber(call.need('qrcodeContent'))
  const machine = machinesAtHand(call).find(({ qrcodeNo }) => qrcodeNo === number)
  if (machine) return scannedDevice(call, machine)
  if (isTaken(number)) throw new Refusal(403, '该设备不属于当前商户')
  if (!isLabel(number)) throw new Refusal(404, '二维码不存在，请核对后重试')
  return { qrcode: { id: number, qrcodeNo: number }, boundData: { usable: true } }
})

on(Apis.qrCode.checkSelfNoEnable, () => true)

on(Apis.qrCode.input, (call) => {
  const selfNo = call.need('selfNo').toUpperCase()
  const machine = machinesAtHand(call).find((row) => row.selfNo === selfNo)
  if (!machine) throw new Refusal(404, `没有自编号为${selfNo}的设备`)
  return scannedDevice(call, machine)
})
