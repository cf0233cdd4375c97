import { Apis } from '@/services/apis'
import type { FileRecord } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { attachmentsOf, writeMachinePaper } from '../business/machines/machinePapers'
import { conditionOf, instanceRecord } from '../business/machines/machineRecord'
import { keepAt } from '../business/machines/yards'
import { on, type Call } from '../endpoints'
import { kilometres } from '../platform/kilometres'
import { signedLink, storeDocument } from '../platform/storage'
import { writeZip } from '../platform/zip'
import { Refusal } from '../refusal'
import { isTaken, machines, type MachineStatus } from '../records/machines'
import { models } from '../records/models'
import { warehouses } from '../records/warehouses'
import { isLabel } from './qrCode'

const machineOf = (call: Call<'deviceInstanceId'>) => call.record(machines, 'deviceInstanceId', '设备不存在')

on(Apis.device.instanceDetail, (call) => instanceRecord(call, machineOf(call)))
on(Apis.device.getDeviceInstanceOperatingCondition, (call) => conditionOf(machineOf(call)))

/** Without a document's id the first of its type is meant. */
on(Apis.device.deviceAttachment, (call) => {
  const machine = machineOf(call)
  const type = call.need('attachmentType')
  const id = call.text('deviceAttachmentId')
  const found = attachmentsOf(machine).find((row) => row.type === type && (!id || row.id === id))
  if (!found) return null
  const document = storeDocument(`${found.name}.pdf`, writeMachinePaper(machine, found))
  return { url: call.address(signedLink(document)), extension: 'pdf' }
})

on(Apis.device.getAllDownLoadInfo, (call) => {
  const machine = machineOf(call)
  const filename = `${machine.selfNo}设备资料.zip`
  const archive = writeZip(
    attachmentsOf(machine).map((row) => [`${row.name}.pdf`, writeMachinePaper(machine, row)]),
  )
  return { filename, url: call.address(signedLink(storeDocument(filename, archive))) }
})

/** Only a machine that stands in the yard goes on or off the shelf. */
function move(call: Call<'deviceInstanceId'>, from: MachineStatus, to: MachineStatus, complaint: string) {
  call.mustHold('DEVICE_SHELVES')
  const machine = machineOf(call)
  if (machine.status !== from) throw new Refusal(400, complaint)
  machines.update(machine, { status: to })
  return true
}

on(Apis.device.upShelves, (call) => move(call, 'downShelvesCount', 'leaveUnused', '设备当前状态不可上架'))
on(Apis.device.downShelves, (call) => move(call, 'leaveUnused', 'downShelvesCount', '设备当前状态不可下架'))

on(Apis.device.getWarehousesByUserIdWithLocation, (call) => {
  const here = { lat: call.text('lat'), lng: call.text('lng') }
  return call
    .list(warehouses)
    .sort((one, other) => kilometres(here, one.place) - kilometres(here, other.place))
    .map(({ id, name, place }) => ({ id, name, address: place.fullAddress }))
})

on(Apis.device.getNoQrcodeDeviceInstances, (call) =>
  call
    .list(machines)
    .filter(({ qrcodeNo }) => !qrcodeNo)
    .map(({ id, selfNo, factoryNo, modelId, warehouseId, warehousingDate }) => ({
      id,
      deviceInstanceId: id,
      selfNo,
      factoryNo,
      machineType: models.get(modelId).machineType,
      warehouseId,
      warehouseName: warehouses.get(warehouseId).name,
      extra: { factoryNo, factoryDate: warehousingDate.slice(0, 10) },
    })),
)

/** Puts a free label on a machine that has none, for good. */
on(Apis.device.bindDeviceInstance, (call) => {
  const machine = machineOf(call)
  const warehouse = call.record(warehouses, 'warehouseId', '仓库不存在')
  const qrcodeNo = call.need('qrcode')
  const platePhotos = Array.isArray(call.data.images) ? call.data.images.filter(isRecord) : []
  if (!platePhotos.length) throw new Refusal(400, '请上传设备铭牌照片')
  if (!isLabel(qrcodeNo)) throw new Refusal(404, '二维码不存在，请核对后重试')
  if (isTaken(qrcodeNo)) throw new Refusal(400, '该二维码已绑定其它设备')
  if (machine.qrcodeNo) throw new Refusal(400, '该设备已绑定二维码')
  machines.update(machine, { qrcodeNo, platePhotos: platePhotos as FileRecord[] })
  if (machine.warehouseId !== warehouse.id) keepAt(machine, warehouse)
  return true
})
