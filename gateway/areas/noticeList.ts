import { Apis } from '@/services/apis'
import type { NoticeListItem } from '@/services/apis/types'
import { excavatorButtons } from '../business/notices/excavatorSteps'
import { awaitsCarrier, noticeRecord, partiesOf } from '../business/notices/noticeRecord'
import { awaitsMachines } from '../business/machines/warehouseMoves'
import { on, type Call } from '../endpoints'
import { arrivalsOf } from '../records/arrivals'
import { machines } from '../records/machines'
import { EXCAVATOR_MERCHANT } from '../records/merchants'
import { notices, type Notice, type NoticeKind, type NoticeStage } from '../records/notices'

const { enterExitNotice } = Apis.order

const todos = {
  ALL: '全部',
  WAIT_DISPATCH: '待调度',
  WAIT_WAREHOUSE: '待出入库',
  WAIT_VERIFY: '待验机',
  WAIT_CONFIRM: '待确认',
}

/** What is to be done next. An exit's machines are looked over before they leave, an entry's when they have come. */
const todoByStage: Record<NoticeKind, Partial<Record<NoticeStage, keyof typeof todos>>> = {
  ENTER_NOTICE: {
    dispatch: 'WAIT_DISPATCH',
    outbound: 'WAIT_WAREHOUSE',
    transport: 'WAIT_VERIFY',
    confirm: 'WAIT_CONFIRM',
  },
  EXIT_NOTICE: {
    dispatch: 'WAIT_DISPATCH',
    outbound: 'WAIT_VERIFY',
    transport: 'WAIT_WAREHOUSE',
    confirm: 'WAIT_CONFIRM',
  },
}

const todoOf = (notice: Notice) =>
  awaitsMachines(notice) ? 'WAIT_WAREHOUSE' : todoByStage[notice.kind][notice.stage]

const isOpen = (notice: Notice) => todoOf(notice) !== undefined

/** What waits comes first, the next one at the top; then what is over, the last one first. */
function inOrder(one: Notice, other: Notice) {
  if (isOpen(one) !== isOpen(other)) return isOpen(one) ? -1 : 1
  return isOpen(one) ? one.time.localeCompare(other.time) : other.time.localeCompare(one.time)
}

/** The caller's notices of a type that a text finds: by the site, or by a machine. */
function foundNotices(call: Call<'keyword' | 'noticeType'>) {
  const kind = call.need('noticeType')
  const keyword = call.text('keyword').toUpperCase()
  const names = (notice: Notice) => [
    partiesOf(notice).project.name,
    ...notice.machineIds.flatMap((id) => {
      const { selfNo, factoryNo } = machines.get(id)
      return [selfNo, factoryNo]
    }),
  ]
  return call
    .list(notices)
    .filter((notice) => notice.kind === kind)
    .filter((notice) => !keyword || names(notice).some((name) => name.toUpperCase().includes(keyword)))
}

/** The next step comes first: what does not fit on a card is folded away. */
function buttonsOf(notice: Notice, isCarried: boolean): string[] {
  const { id, kind, stage, merchantId } = notice
  if (merchantId === EXCAVATOR_MERCHANT) return excavatorButtons(notice)
  const logistics = isCarried ? ['VIEW_LOGISTICS'] : []
  const transport = awaitsCarrier(notice) ? ['SUBMIT_TRANSPORT_FORM'] : logistics
  const hasArrivals = arrivalsOf(id).length > 0
  const signing = awaitsMachines(notice) ? [hasArrivals ? 'CONTINUE_DETAIL' : 'TO_SIGN'] : []
  // Customers may confirm an exit before its machines are back.
  const signed = hasArrivals ? ['SIGN_DETAIL'] : []
  const steps: Record<NoticeKind, Partial<Record<NoticeStage, string[]>>> = {
    ENTER_NOTICE: {
      dispatch: ['ENTER_DISPATCH'],
      outbound: ['DEVICE_EXIT_WAREHOUSE', ...transport],
      transport: [
        awaitsCarrier(notice) ? 'SUBMIT_TRANSPORT_FORM' : 'VERIFY_DEVICE',
        'VIEW_WAIT_EXIT_WAREHOUSE_DEVICE',
        ...logistics,
      ],
      confirm: ['SIGN_ENTER_NOTICE', 'VIEW_WAIT_EXIT_WAREHOUSE_DEVICE', ...logistics],
      done: ['VIEW_WAIT_EXIT_WAREHOUSE_DEVICE'],
    },
    EXIT_NOTICE: {
      dispatch: ['EXIT_DISPATCH'],
      outbound: [...signing, 'VERIFY_DEVICE', ...transport],
      transport: [...signing, ...logistics],
      confirm: [...signing, 'SIGN_EXIT_NOTICE', ...signed, ...logistics],
      done: [...signing, ...signed],
    },
  }
  return steps[kind][stage] ?? []
}

function rowOf(notice: Notice, call: Call): NoticeListItem {
  const record = noticeRecord(notice, call)
  const { enterDeviceList, constructionReceiver, estimatedEnterTime, enterSiteRequirementNote } = record
  const { noticeId, noticeType, noticeStatus, noticeStatusDesc } = record
  const { projectName, projectAddress, releaseTime } = record
  const { logisticsMethods, driverDelivery, transportId, warehouseTicketId } = record
  return {
    noticeId,
    noticeType,
    noticeStatus,
    noticeStatusDesc,
    projectName,
    projectAddress,
    releaseTime,
    enterSiteTime: estimatedEnterTime,
    receiverOnSite: constructionReceiver,
    deviceRequirements: enterDeviceList,
    requirementNote: enterSiteRequirementNote,
    refitMark: notice.lines.some(({ refits }) => refits?.length),
    logisticsMethods,
    driverDelivery,
    transportId,
    warehouseTicketId,
    buttons: buttonsOf(notice, Boolean(transportId)),
  }
}

on(enterExitNotice.todoTabConfig, () => Object.entries(todos).map(([code, desc]) => ({ code, desc })))

on(enterExitNotice.todoTabStatistics, (call) => {
  const found = foundNotices(call)
  const counts: Record<string, number> = { ALL: found.length }
  for (const notice of found) {
    const todo = todoOf(notice)
    if (todo) counts[todo] = (counts[todo] ?? 0) + 1
  }
  return counts
})

on(enterExitNotice.listV2, (call) => {
  const todo = call.text('todoTab')
  const found = foundNotices(call).filter((notice) => !todo || todoOf(notice) === todo)
  const page = call.page(found.toSorted(inOrder))
  return { ...page, records: page.records.map((notice) => rowOf(notice, call)) }
})
