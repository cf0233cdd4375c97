import type {
  ExcavatorMachine,
  ExcavatorNotice,
  ExcavatorNoticeModel,
  ExcavatorNoticeRow,
  ExcavatorParties,
  FileRecord,
} from '@/services/apis/types'
import { labelOf, LOGISTICS_METHODS_EXCAVATOR } from '@/services/constants'
import type { Call } from '../../endpoints'
import { picture } from '../../platform/pictures'
import { accounts } from '../../records/accounts'
import { deliveryOf } from '../../records/deliveries'
import { inspectionOf } from '../../records/inspections'
import { machines } from '../../records/machines'
import { models, type MachineModel } from '../../records/models'
import type { Notice, OwnVehicle } from '../../records/notices'
import { orders } from '../../records/orders'
import { transportsOf, type Transport } from '../../records/transports'
import type { Key } from '../../store'
import { tagsWith, wishesOf } from '../orders/agreement'
import { leasePeriod, serviceOrderId } from './excavatorLeases'
import { confirmationPaper } from './confirmationPaper'
import { excavatorButtons, processOf } from './excavatorSteps'
import { dayOf } from './noticeDays'
import { cancelRemarkOf, confirmRecord, partiesOf } from './noticeRecord'
import { lesseeOf, lessorOf } from '../orders/orderParties'

/** Machines are looked over in the yard before they leave it, and on the site. */
function inspectionNow({ id, kind, stage }: Notice, machineId: Key) {
  const ofEntry = stage === 'outbound' ? 'outbound' : 'enter'
  return inspectionOf(kind === 'EXIT_NOTICE' ? 'exit' : ofEntry, id, machineId)
}

const isThere = ({ stage }: Transport) => stage === 'ARRIVE_UNLOAD_CLOCKED' || stage === 'COMPLETED'

/** Who moves a machine: the carrier, once it has sent a lorry, else whom the merchant has named. */
export function moverOf({ id, ownVehicles }: Notice, machineId: Key): OwnVehicle | undefined {
  const transport = transportsOf(id).find(({ machineIds }) => machineIds.includes(machineId))
  if (!transport) return ownVehicles?.[machineId]
  const { name, phone } = accounts.get(transport.driverId)
  return { plate: transport.licensePlate, driver: name, phone }
}

/** The machines of an entry or exit, one by one. */
export function excavatorMachines(notice: Notice): ExcavatorMachine[] {
  const order = orders.get(notice.orderId)
  return notice.machineIds.map((id) => {
    const { modelId, factoryNo, workHours, isLent = false } = machines.get(id)
    const isExit = notice.kind === 'EXIT_NOTICE'
    const inspection = inspectionNow(notice, id)
    const transport = transportsOf(notice.id).find(({ machineIds }) => machineIds.includes(id))
    const mover = moverOf(notice, id)
    const { first, last } = leasePeriod(notice, id)
    const day = dayOf(notice, id)
    return {
      skuName: models.get(modelId).machineType,
      tags: tagsWith(order, notice, id),
      canCheckDevice: notice.stage !== 'transport' || !transport || isThere(transport),
      deviceInstanceInfo: { deviceInstanceId: id, factoryNo, coordination: isLent },
      deviceFmsInfo: {
        hasChecked: Boolean(inspection),
        checkResultErrNum: inspection?.faults.length ?? 0,
        checkTime: isExit ? first : day,
        deliveryDateMin: first,
        deliveryDateMax: last,
        serviceOrderId: serviceOrderId(notice, id),
        leaseBeginTime: isExit ? first : day,
        leaseEndTime: isExit ? day : undefined,
        runningTime: workHours,
      },
      deviceTmsInfo: mover && {
        licensePlate: mover.plate,
        driverName: mover.driver,
        driverPhone: mover.phone,
      },
    }
  })
}

/** The confirmation: to be printed at first, then as it was signed. */
function papersOf(notice: Notice, call: Call): FileRecord[] | undefined {
  const signed = confirmRecord(notice, deliveryOf(notice), call)
  if (signed) return signed.confirmFileList
  return notice.confirmationSentAt ? [confirmationPaper(call, notice)] : undefined
}

/** Who confirms that the machines came or left. */
function signersOf({ orderId, kind }: Notice): ExcavatorParties {
  const order = orders.get(orderId)
  const { customer, nature, name } = lesseeOf(order)
  const lessor = lessorOf(order).name
  return {
    merchantCustomerId: customer.id,
    ...(kind === 'EXIT_NOTICE'
      ? { lesseeSignSubjectName: name, lessorSignSubjectName: lessor }
      : { partyAName: lessor, partyBName: name }),
    partyBSignatory: {
      identityType: nature === 'ENTERPRISE' ? 1 : 2,
      hasIdentity: Boolean(customer.idCardNo),
    },
  }
}

/** What an entry and an exit have in common. */
export function excavatorNotice(notice: Notice, call: Call): ExcavatorNotice {
  const { order, project, sales } = partiesOf(notice)
  const [processCode, processDesc] = processOf(notice)
  return {
    ...signersOf(notice),
    noticeId: notice.id,
    processCode,
    processDesc,
    noticeTypeDesc: notice.kind === 'EXIT_NOTICE' ? '退场单' : '进场单',
    cancelRemark: cancelRemarkOf(notice),
    projectName: project.name,
    logisticsMethod: notice.logisticsMethod,
    logisticsMethodDesc: labelOf(LOGISTICS_METHODS_EXCAVATOR, notice.logisticsMethod),
    orderId: order.id,
    orderCode: `DD${order.id}`,
    salesBdName: sales?.name,
    salesBdPhone: sales?.phone,
    noticeTicketDeviceInfoList: excavatorMachines(notice),
    remark: notice.remark,
    confirmOrderFileList: papersOf(notice, call),
    buttons: excavatorButtons(notice),
  }
}

/** The machines model by model; before any are chosen, what was ordered. */
export function modelsOn({ orderId, machineIds, lines }: Notice, call: Call): ExcavatorNoticeModel[] {
  const row = ({ shape, machineType }: MachineModel, count: number, skuName = machineType) => ({
    imageUrl: call.address(picture.machine(shape)),
    skuName,
    count,
  })
  const chosen = machineIds.map((id) => models.get(machines.get(id).modelId))
  if (chosen.length) {
    return [...new Set(chosen)].map((model) => row(model, chosen.filter((other) => other === model).length))
  }
  const wishes = wishesOf(orders.get(orderId))
  return lines.flatMap(({ lineId, spuId, num }) => {
    const model = models.all().find((one) => one.spuId === spuId)
    return model ? row(model, num, wishes.get(lineId)?.name ?? undefined) : []
  })
}

/** What the work lists show of an entry or exit. */
export function excavatorRow(notice: Notice, projectName: string): ExcavatorNoticeRow {
  const { customer, name } = lesseeOf(orders.get(notice.orderId))
  return {
    noticeId: notice.id,
    projectName,
    processDesc: processOf(notice)[1],
    lesseeSignSubjectName: name,
    lesseeSignerName: customer.name,
    refitMark: false,
    logisticsMethod: notice.logisticsMethod,
    buttons: excavatorButtons(notice),
  }
}
