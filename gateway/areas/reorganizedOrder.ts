import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { ReorganizeTicket } from '@/services/apis/types'
import { photoFiles } from '../business/notices/noticeRecord'
import { resultOf } from '../business/repairs/readying'
import { on, type Call } from '../endpoints'
import { picture } from '../platform/pictures'
import { Refusal } from '../refusal'
import { accounts, staffOf } from '../records/accounts'
import { excavatorRepairs } from '../records/excavatorRepairs'
import { machines } from '../records/machines'
import { models } from '../records/models'
import {
  makesReady,
  overseesReadying,
  readyStatus,
  readyTaskId,
  readyTasks,
  readyTickets,
} from '../records/readyTickets'
import type { ReadyTicket } from '../records/readyTickets'
import { repairs } from '../records/repairs'
import { durationText } from '../time'

const statusTexts = { WAIT_DISPATCH: '待分配', WAIT_HANDLE: '待处理', HANDLED: '已完成' }

const finishedAt = ({ doneAt }: ReadyTicket) => Object.values(doneAt).sort().at(-1)

function ticketRecord(call: Call, ticket: ReadyTicket): ReorganizeTicket {
  const { id, machineId, processorId, startedAt, dueAt, cause } = ticket
  const status = readyStatus(ticket)
  const { selfNo, qrcodeNo, factoryNo, modelId } = machines.get(machineId)
  const { spuName, machineType, shape } = models.get(modelId)
  const remainHours = Math.ceil(dayjs(dueAt).diff(undefined, 'hour', true))
  return {
    reorganizeTicketId: id,
    status,
    statusDesc: statusTexts[status],
    isOwner: processorId === call.account.id,
    processorName: accounts.find(processorId)?.name,
    deviceInstanceId: machineId,
    selfNo,
    qrcodeNo,
    factoryNo,
    deviceName: spuName,
    machineType,
    picUrl: call.address(picture.machine(shape)),
    createTime: startedAt,
    cause: cause && { ...cause, photos: cause.photos.length ? photoFiles(cause.photos, call) : undefined },
    remainHours: Math.max(0, remainHours),
    remainOrDelay: remainHours <= 0,
    timeTaken: status === 'HANDLED' ? durationText(startedAt, finishedAt(ticket)) : undefined,
    items: readyTasks.map((task) => {
      const result = resultOf({ ticket, task })
      return {
        reorganizeDetailId: readyTaskId(ticket, task),
        opType: task,
        status: result ? 'FINISHED' : 'UN_FINISH',
        exceptionNum: result?.faults.length ?? 0,
        checkRecordId: result?.id,
      }
    }),
  }
}

const isOwn = ({ account }: Call, { processorId }: ReadyTicket) => processorId === account.id

const ticketsIn = (call: Call, wanted: string) =>
  call
    .list(readyTickets)
    .filter(
      (ticket) => readyStatus(ticket) === wanted && (overseesReadying(call.account) || isOwn(call, ticket)),
    )

/** The most urgent first, and of those that are done the latest. */
const inOrder = (one: ReadyTicket, other: ReadyTicket) =>
  readyStatus(one) === 'HANDLED'
    ? (finishedAt(other) ?? '').localeCompare(finishedAt(one) ?? '')
    : one.dueAt.localeCompare(other.dueAt)

function textsOf({ machineId }: ReadyTicket) {
  const { selfNo, factoryNo, qrcodeNo, modelId } = machines.get(machineId)
  return [selfNo, factoryNo, qrcodeNo, models.get(modelId).spuName]
}

on(Apis.reorganizedOrder.list, (call) => {
  const key = call.text('searchKey').toUpperCase()
  const found = ticketsIn(call, call.need('status'))
    .filter((ticket) => textsOf(ticket).some((text) => text.toUpperCase().includes(key)))
    .sort(inOrder)
  const { records, ...page } = call.page(found)
  return { ...page, records: records.map((ticket) => ticketRecord(call, ticket)) }
})

on(Apis.reorganizedOrder.detail, (call) =>
  ticketRecord(call, call.record(readyTickets, 'reorganizeTicketId', '整备工单不存在')),
)

const isWaiting = ({ status }: { status: string }) => /^WAIT_/.test(status)

/** For the list's tabs, and for the badges of the device tab: what waits there. */
on(Apis.reorganizedOrder.count, (call) => {
  const toDispatch = ticketsIn(call, 'WAIT_DISPATCH').length
  const toHandle = ticketsIn(call, 'WAIT_HANDLE').length
  const waitProcessCount = toDispatch + toHandle
  const repairCount = [...call.list(repairs), ...call.list(excavatorRepairs)].filter(isWaiting).length
  return {
    waitDispatchCount: toDispatch,
    visibleWaitHandleCount: toHandle,
    visibleHandledCount: ticketsIn(call, 'HANDLED').length,
    waitProcessCount,
    repairCount,
    deviceCount: waitProcessCount + repairCount,
  }
})

on(Apis.reorganizedOrder.processorList, (call) =>
  staffOf(call.merchant.id)
    .filter(makesReady)
    .map(({ id, name }) => ({
      processorUid: id,
      name,
      isCurrentUser: id === call.account.id,
      waitHandleCount: call
        .list(readyTickets)
        .filter((ticket) => ticket.processorId === id && readyStatus(ticket) === 'WAIT_HANDLE').length,
    })),
)

on(Apis.reorganizedOrder.dispatch, (call) => {
  call.mustHold('REORGANIZED_ORDER_DISPATCH')
  const ticket = call.record(readyTickets, 'reorganizeTicketId', '整备工单不存在')
  const holder = accounts.find(ticket.processorId)
  if (holder) throw new Refusal(400, `该工单已派给${holder.name}，请刷新后查看`)
  const processor = call.record(accounts, 'processorUid', '维修交付人不存在')
  if (!makesReady(processor)) throw new Refusal(400, '该员工不负责整备，请选择其他人')
  readyTickets.update(ticket, { processorId: processor.id })
  return true
})

const cleaningSteps = [
  ['断电停机', '关闭总电源，拔下钥匙，确认平台已完全降下。'],
  ['遮好电气部件', '用防水罩遮住控制手柄、充电口和电瓶箱，不要直接冲洗。'],
  ['清理杂物', '取出平台上的杂物和胶带，铲掉干结的水泥和油漆。'],
]

on(Apis.reorganizedOrder.checkConfirm, (call) => {
  call.need('opType')
  const contents = cleaningSteps.map(([title, content], index) => ({ sort: index + 1, title, content }))
  return { confirmed: call.account.knowsCleaning === true, content: JSON.stringify({ contents }) }
})

on(Apis.reorganizedOrder.confirm, (call) => {
  call.need('opType')
  accounts.update(call.account, { knowsCleaning: true })
  return true
})
