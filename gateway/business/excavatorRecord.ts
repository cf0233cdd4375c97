import type {
  ExcavatorMachine,
  ExcavatorNotice,
  ExcavatorNoticeRow,
  ExcavatorParties,
  FileRecord,
} from '@/services/apis/types'
import type { Call } from '../endpoints'
import { Refusal } from '../refusal'
import { accounts } from '../seed/accounts'
import { confirmationPaper, deliveryOf } from '../seed/deliveries'
import { inspectionOf } from '../seed/inspections'
import { machines } from '../seed/machines'
import { EXCAVATOR_MERCHANT } from '../seed/merchants'
import { models } from '../seed/models'
import { notices, type Notice, type NoticeKind, type NoticeStage } from '../seed/notices'
import { orders } from '../seed/orders'
import { transportsOf, type Transport } from '../seed/transports'
import type { Key } from '../store'
import { today } from '../time'
import { lesseeOf, lessorOf } from './orderParties'
import { dayOf } from './leases'
import { cancelRemarkOf, confirmRecord, isInspected, noticeButtons, partiesOf } from './noticeRecord'

type Process = [code: number, desc: string]

const processes: Record<NoticeKind, Record<NoticeStage, Process>> = {
  ENTER_NOTICE: {
    dispatch: [10, '待进场调度'],
    outbound: [20, '待设备出库'],
    transport: [30, '待客户确认'],
    confirm: [30, '待客户确认'],
    done: [40, '已完成'],
    cancelled: [110, '已取消'],
  },
  EXIT_NOTICE: {
    dispatch: [10, '待退场验机'],
    outbound: [30, '待客户确认'],
    transport: [30, '待客户确认'],
    confirm: [30, '待客户确认'],
    done: [40, '已完成'],
    cancelled: [110, '已取消'],
  },
}

/** Stores send somebody first, who looks the machines over when he fetches them. */
const storeExits: Partial<Record<NoticeStage, Process>> = {
  dispatch: [20, '待离场调度'],
  outbound: [10, '待退场验机'],
  transport: [30, '待设备入库'],
}

const isOfStore = ({ merchantId }: Notice) => merchantId !== EXCAVATOR_MERCHANT

/** Excavators are looked over before anybody is sent to fetch them. */
export function processOf(notice: Notice): Process {
  const { kind, stage, machineIds } = notice
  if (kind === 'EXIT_NOTICE' && isOfStore(notice)) return storeExits[stage] ?? processes[kind][stage]
  const isToDispatch = kind === 'EXIT_NOTICE' && stage === 'dispatch' && machineIds.length > 0
  return isToDispatch && machineIds.every((id) => isInspected(notice, id))
    ? [20, '待离场调度']
    : processes[kind][stage]
}

const exitButtons: Record<number, string[]> = {
  10: ['CANCEL', 'VERIFY_DEVICE'],
  20: ['DISPATCH'],
  30: ['DEVICE_ENTER_WAREHOUSE', 'LAUNCH_EXIT_CONFIRM', 'CONFIRM'],
  40: ['VIEW_ENTER_WAREHOUSE_DEVICE'],
}

const launching = ['LAUNCH_ENTER_CONFIRM', 'LAUNCH_EXIT_CONFIRM']
const asking = ['SEND_CONFIRM', 'CONFIRM']

/** The customer is asked after the confirmation was launched, and not before. Stores' customers sign elsewhere. */
export function excavatorButtons(notice: Notice) {
  if (isOfStore(notice)) {
    return noticeButtons(notice).filter((code) => !launching.includes(code) && !asking.includes(code))
  }
  const closed = notice.confirmationSentAt ? launching : asking
  const all =
    notice.kind === 'EXIT_NOTICE' ? (exitButtons[processOf(notice)[0]] ?? []) : noticeButtons(notice)
  return all.filter((code) => !closed.includes(code))
}

const offers = (notice: Notice, codes: string[]) =>
  excavatorButtons(notice).some((code) => codes.includes(code))

export const mayLaunchConfirmation = (notice: Notice) => offers(notice, launching)
export const maySendConfirmation = (notice: Notice) => offers(notice, asking)

/** A machine may be delivered while its order runs; some notices were planned a little beside that. */
export function leasePeriod({ orderId, time }: Notice) {
  const { entryDate, endDate } = orders.get(orderId)
  const days = [entryDate, time, endDate].map((moment) => moment.slice(0, 10)).sort()
  return { first: days[0] ?? '', last: days[2] ?? '' }
}

/** A machine's work for an order, as the bills know it. */
const serviceOrderId = ({ id }: Notice, machineId: Key) => `${id}-${machineId}`

/** The work that was named, if it is the caller's. */
export function serviceOf(call: Call) {
  const [noticeId, sent] = call.need('serviceOrderId').split('-')
  const notice = call.find(notices, noticeId)
  const machineId = notice?.machineIds.find((id) => id === sent)
  if (!notice || !machineId) throw new Refusal(404, '服务单不存在')
  return { notice, machineId }
}

/** Whether the days that a machine has worked are in a bill. */
export function billingOf(notice: Notice, machineId: Key) {
  const hasBilling = dayOf(notice, machineId) < today()
  return { hasBilling, hasConfirmed: hasBilling && notice.stage === 'done' }
}

/** What may be changed of a machine's lease. */
export function changeDay(notice: Notice, machineId: Key, day: string, word: string) {
  const { first, last } = leasePeriod(notice)
  if (notice.stage === 'done' || notice.stage === 'cancelled')
    throw new Refusal(400, `该通知单已结束，不可修改${word}`)
  if (day < first || day > last) throw new Refusal(400, `${word}须在租期内`)
  notice.deliveryDates[machineId] = day
}

/** Machines are looked over in the yard before they leave it, and on the site. */
function inspectionNow({ id, kind, stage }: Notice, machineId: Key) {
  const ofEntry = stage === 'outbound' ? 'outbound' : 'enter'
  return inspectionOf(kind === 'EXIT_NOTICE' ? 'exit' : ofEntry, id, machineId)
}

const isThere = ({ stage }: Transport) => stage === 'ARRIVE_UNLOAD_CLOCKED' || stage === 'COMPLETED'

/** The machines of an entry or exit, one by one. */
export const excavatorMachines = (notice: Notice): ExcavatorMachine[] =>
  notice.machineIds.map((id) => {
    const { modelId, factoryNo, workHours, isLent = false } = machines.get(id)
    const isExit = notice.kind === 'EXIT_NOTICE'
    const inspection = inspectionNow(notice, id)
    const isThrough = isExit ? [30, 40].includes(processOf(notice)[0]) : isInspected(notice, id)
    const transport = transportsOf(notice.id).find(({ machineIds }) => machineIds.includes(id))
    const driver = accounts.find(transport?.driverId)
    const own = notice.ownVehicles?.[id]
    const { first, last } = leasePeriod(notice)
    const day = dayOf(notice, id)
    return {
      skuName: models.get(modelId).name,
      tags: [],
      canCheckDevice: notice.stage !== 'transport' || !transport || isThere(transport),
      deviceInstanceInfo: { deviceInstanceId: id, factoryNo, coordination: isLent },
      deviceFmsInfo: {
        hasChecked: Boolean(inspection) || isThrough,
        checkResultErrNum: inspection?.faults.length ?? 0,
        checkTime: isExit ? first : day,
        deliveryDateMin: first,
        deliveryDateMax: last,
        serviceOrderId: serviceOrderId(notice, id),
        leaseBeginTime: isExit ? first : day,
        leaseEndTime: isExit ? day : undefined,
        runningTime: workHours,
      },
      deviceTmsInfo: (transport ?? own) && {
        licensePlate: own?.plate ?? transport?.licensePlate,
        driverName: own?.driver ?? driver?.name,
        driverPhone: own?.phone ?? driver?.phone,
      },
    }
  })

/** The confirmation: to be printed at first, then as it was signed. */
function papersOf(notice: Notice, call: Call): FileRecord[] | undefined {
  const { confirmation } = deliveryOf(notice)
  const sheet = { type: 1, files: [confirmationPaper(notice)] } as const
  const known =
    confirmation ?? (notice.confirmationSentAt ? { ...sheet, files: [...sheet.files] } : undefined)
  return known && confirmRecord(known, call).confirmFileList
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
    logisticsMethodDesc: notice.logisticsMethod === 2 ? '客户自提' : '我方运输',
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
