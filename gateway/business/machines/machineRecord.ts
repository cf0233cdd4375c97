import dayjs from 'dayjs'
import type { DeviceInstance, DeviceOperatingCondition, FleetMachine } from '@/services/apis/types'
import { DEVICE_ATTACHMENT_TYPE } from '@/services/constants'
import type { Call } from '../../endpoints'
import { picture } from '../../platform/pictures'
import { machineStatuses, type Machine } from '../../records/machines'
import { merchants } from '../../records/merchants'
import { models } from '../../records/models'
import { projects } from '../../records/projects'
import { openTicketOf } from '../../records/readyTickets'
import { warehouses } from '../../records/warehouses'
import { whereaboutsOf } from './fleet'
import { attachmentsOf } from './machinePapers'
import { isReportable } from '../repairs/openWork'
import { yardOf } from './yards'

/** What the machine's terminal has reported; nothing when it never did. */
export function conditionOf(machine: Machine): DeviceOperatingCondition | null {
  const { online, energy, place, workHours, id, modelId } = machine
  if (online === 'UNKNOWN') return null
  const { engineMode } = models.get(modelId)
  return {
    lat: place.lat,
    lng: place.lng,
    poiName: place.addressTitle,
    onlineStatus: online,
    engineMode,
    batteryLevel: energy,
    oilLevel: engineMode === 2 ? energy : undefined,
    locateTime: dayjs()
      .subtract(online === 'ONLINE' ? Number(id) % 50 : 3000, 'minute')
      .valueOf(),
    totalWorktime: workHours,
  }
}

const jumpTo = (pageName: string, params: object) => JSON.stringify({ pageName, params })

function jumpOf({ status, lentTo, projectId }: Machine) {
  if (lentTo) return jumpTo('/single-webview', { uri: '/v2/pages/acn-lending/lending-list' })
  if (status === 'inReady') return jumpTo('/reorganized-order/list', {})
  return projectId && jumpTo('/project/detail', { id: projectId })
}

const statusColours: { [status: string]: string | undefined } = {
  leaveUnused: 'green',
  inService: 'blue',
  lendingOut: 'orange',
}

/** A row of the search through the fleet. */
export function fleetRow(call: Call, machine: Machine): FleetMachine {
  const model = models.get(machine.modelId)
  const [measure] = model.params
  const { code, desc } = machineStatuses[machine.status]
  return {
    id: machine.id,
    selfNo: machine.selfNo,
    factoryNo: machine.factoryNo,
    brand: model.brand,
    nameParamValueAndUnit: measure && `${measure.value}${measure.unit}`,
    picture: { url: call.address(picture.machine(model.shape)) },
    badgeList: [
      { value: desc, color: statusColours[machine.status], size: 'xs' },
      ...(machine.isLent ? [{ value: '借入', color: 'orange', size: 'xs' }] : []),
    ],
    statusCode: code,
    lendingMark: machine.lentTo ? 2 : machine.isLent ? 1 : 0,
    lendingOutMerchantName: merchants.find(machine.lentTo)?.name,
    locationName: whereaboutsOf(machine).name,
    startReorganizeTime: openTicketOf(machine)?.startedAt,
    projectName: projects.find(machine.projectId)?.name,
    pageJumpUrl: jumpOf(machine),
  }
}

export function instanceRecord(call: Call, machine: Machine): DeviceInstance {
  const model = models.get(machine.modelId)
  const { code, desc } = machineStatuses[machine.status]
  const documents = attachmentsOf(machine)
  return {
    id: machine.id,
    merchantGoodImageUrl: call.address(picture.machine(model.shape)),
    merchantGoodName: model.spuName,
    selfNo: machine.selfNo,
    qrcodeNo: machine.qrcodeNo,
    factoryNo: machine.factoryNo,
    brandName: model.brand,
    machineType: model.machineType,
    statusCode: code,
    statusDesc: desc,
    lendDeviceCode: machine.lentTo ? 2 : machine.isLent ? 1 : 0,
    canRepair: isReportable(machine),
    deviceFulfillmentInfo: { customerOrderId: machine.orderId },
    controlRightMerchant: merchants.get(machine.merchantId).name,
    controlRightWarehouse: warehouses.get(machine.warehouseId).name,
    belongWarehouseName: yardOf(machine).name,
    locationName: whereaboutsOf(machine).name,
    warehousingDate: machine.warehousingDate,
    operatingCondition: conditionOf(machine),
    params: model.params.map(({ name, value, unit }, index) => ({
      deviceParamId: `${model.id}${index}`,
      deviceParamName: name,
      deviceParamDataType: 'NUMBER',
      numericalVal: value,
      enUnit: unit,
    })),
    attachmentSnapshotsV2: Object.values(DEVICE_ATTACHMENT_TYPE).map(({ value, label }) => {
      const files = documents.filter(({ type }) => type === value)
      return {
        exists: files.length > 0,
        typeName: value,
        typeDesc: label,
        attachmentSimpleList: files.map(({ id, name }) => ({
          deviceAttachmentId: id,
          name,
          extension: 'pdf',
        })),
      }
    }),
    attachmentSnapshots: Object.values(DEVICE_ATTACHMENT_TYPE).map(({ value, type }) => ({
      type,
      exists: documents.some((document) => document.type === value),
    })),
  }
}
