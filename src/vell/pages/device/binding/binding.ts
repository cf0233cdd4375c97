import type { FileRecord, UnlabelledDevice, Warehouse } from '@/services/apis/types'
import type { ScanResult } from '@/services/deviceSearch'

type Numbered = Pick<UnlabelledDevice, 'factoryNo' | 'extra'>

export const factoryNoOf = (machine?: Numbered | null) =>
  machine?.factoryNo || machine?.extra?.factoryNo || ''

type Given = Pick<ScanResult, 'qrcode' | 'boundData'> & {
  /** The machine chosen among those without a label. */
  picked?: UnlabelledDevice
  warehouses: Warehouse[]
  images: FileRecord[]
}

/** What is sent. The label stays on its machine for good, so the warehouse is the machine's own wherever one is known. */
export function bindingOf({ qrcode, boundData, picked, warehouses, images }: Given) {
  const deviceInstanceId = picked ? picked.deviceInstanceId : boundData?.id
  const warehouseId = picked ? picked.warehouseId : boundData?.warehouseId || warehouses[0]?.id
  return { deviceInstanceId, warehouseId, qrcode: qrcode?.qrcodeNo, images }
}

export const isComplete = ({ images, ...ids }: ReturnType<typeof bindingOf>) =>
  images.length > 0 && Object.values(ids).every(Boolean)

/** The machines whose factory number or own number holds the text. */
export function withNumber(machines: UnlabelledDevice[], text: string) {
  const wanted = text.trim().toLowerCase()
  return machines.filter((machine) =>
    [factoryNoOf(machine), machine.selfNo].some(
      (number) => number && String(number).toLowerCase().includes(wanted),
    ),
  )
}
