import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import type { Notice, NoticeKind, NoticeStage } from '../../records/notices'
import { isInspected, noticeButtons } from './noticeRecord'
import { awaitsMachines } from '../machines/warehouseMoves'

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
  30: ['DEVICE_ENTER_WAREHOUSE', 'VIEW_ENTER_WAREHOUSE_DEVICE', 'LAUNCH_EXIT_CONFIRM', 'CONFIRM'],
  // He may confirm before his machines are back.
  40: ['DEVICE_ENTER_WAREHOUSE', 'VIEW_ENTER_WAREHOUSE_DEVICE'],
}

const launching = ['LAUNCH_ENTER_CONFIRM', 'LAUNCH_EXIT_CONFIRM']
const asking = ['SEND_CONFIRM', 'CONFIRM']

/** The customer can be asked only once the confirmation was launched. Stores' notices offer neither step here. */
export function excavatorButtons(notice: Notice) {
  if (isOfStore(notice)) {
    return noticeButtons(notice).filter((code) => !launching.includes(code) && !asking.includes(code))
  }
  const closed = [
    ...(notice.confirmationSentAt ? launching : asking),
    awaitsMachines(notice) ? 'VIEW_ENTER_WAREHOUSE_DEVICE' : 'DEVICE_ENTER_WAREHOUSE',
  ]
  const all =
    notice.kind === 'EXIT_NOTICE' ? (exitButtons[processOf(notice)[0]] ?? []) : noticeButtons(notice)
  return all.filter((code) => !closed.includes(code))
}

const offers = (notice: Notice, codes: string[]) =>
  excavatorButtons(notice).some((code) => codes.includes(code))

export const mayLaunchConfirmation = (notice: Notice) => offers(notice, launching)
export const maySendConfirmation = (notice: Notice) => offers(notice, asking)
