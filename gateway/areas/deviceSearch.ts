import { Apis } from '@/services/apis'
import type { ScannedDevice } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { machinesWhere } from '../business/machines/fleet'
import { stayingFor } from '../business/notices/inspecting'
import { machinesAtHand } from '../business/machines/machinesAtHand'
import { on, type Call } from '../endpoints'
import { picture } from '../platform/pictures'
import { Refusal } from '../refusal'
import type { Machine } from '../records/machines'
import { merchants } from '../records/merchants'
import { models } from '../records/models'
import { notices } from '../records/notices'

/** What the app learns of a machine whose code it has scanned, or that it has found by number. */
export function scannedDevice(call: Call, machine: Machine): ScannedDevice {
  const model = models.get(machine.modelId)
  return {
    qrcode: { id: machine.id, qrcodeNo: machine.qrcodeNo, customerSellItemId: model.spuId },
    boundData: {
      id: machine.id,
      usable: false,
      selfNo: machine.selfNo,
      factoryNo: machine.factoryNo,
      deviceNo: machine.selfNo,
      qrcodeNo: machine.qrcodeNo,
      machineType: model.machineType,
      name: model.name,
      categoryId: model.categoryId,
      customerSellItemId: model.spuId,
      warehouseId: machine.warehouseId,
      skuUrl: call.address(picture.machine(model.shape)),
      extra: { factoryNo: machine.factoryNo },
    },
  }
}

/** Whoever loads or inspects a notice's machines, signs for them or repairs one of an order's finds no others. */
function expectedMachines(call: Call<'sceneObj'>) {
  const { sceneCode, ...conditions } = isRecord(call.data.sceneObj) ? call.data.sceneObj : {}
  const all = machinesAtHand(call)
  const [condition] = Object.values(conditions).filter(isRecord)
  if (sceneCode === 'BING_CODE_REPEATABLE') return machinesWhere(all, condition ?? {})
  if (sceneCode === 'DEVICE_REPAIR_TICKET') {
    return all.filter(({ orderId }) => orderId === String(condition?.orderId))
  }
  if (!/_FIELD_(CHECKING|LOADING)|^EXIT_FIELD$/.test(String(sceneCode))) return all
  const notice = call.find(notices, String(condition?.noticeTicketId ?? condition?.ticketId))
  return all.filter(
    (machine) => notice && (notice.machineIds.includes(machine.id) || stayingFor(notice, machine)),
  )
}

on(Apis.device.devicePage, (call) => {
  const key = call.need('searchKey').toUpperCase()
  const found = expectedMachines(call).filter(
    ({ selfNo, factoryNo }) => selfNo.endsWith(key) || factoryNo.endsWith(key),
  )
  return call.page(
    found.map(({ id, selfNo, factoryNo, modelId, merchantId }) => ({
      id,
      selfNo,
      factoryNo,
      name: models.get(modelId).name,
      merchantAbbreviation: merchants.get(merchantId).name,
      skuUrl: call.address(picture.machine(models.get(modelId).shape)),
    })),
  )
})

on(Apis.device.deviceInfo, (call) => {
  const sent = call.need('deviceInstanceId')
  const machine = machinesAtHand(call).find(({ id }) => id === sent)
  if (!machine) throw new Refusal(404, '设备不存在')
  return scannedDevice(call, machine)
})
