import { memberOf } from '../memberOf'
import { Collection, ofMerchant, type Draft, type Key } from '../store'
import { accounts, staffOf } from './accounts'
import { arrivals } from './arrivals'
import { damages } from './damages'
import { notices, type NoticeKind, type NoticeStage } from './notices'
import { orders } from './orders'
import { readyTaskId, readyTasks, readyTickets } from './readyTickets'

/** At which step of its way a machine was looked over. */
export type InspectionKind = 'outbound' | 'enter' | 'exit' | 'warehousing' | 'reorganize'

/** What may be charged for besides the rent. */
export const feeTypes = {
  CLEANING: '清洁费',
  MISSING_PART: '附件缺失',
  WAITING: '现场等候费',
  CRANE: '吊装费',
}

export type Fee = { additionType: string; amount: string; remark: string }

export const feeText = ({ additionType, amount, remark }: Fee) =>
  `${memberOf(feeTypes, additionType)} ${amount}元${remark && `（${remark}）`}`

/** What the inspection pages write, and the notices read. */
export type Inspection = {
  id: Key
  /** Whose the machine is. */
  merchantId: Key
  kind: InspectionKind
  machineId: Key
  /** The notice, or the ticket, that the machine goes with. */
  noticeId: string
  /** What was found at fault; empty when everything is in order. */
  faults: string[]
  remark: string
  /** Their keys in the storage. */
  photos: string[]
  fees: Fee[]
  inspector: string
  time: string
}

type Seeded = Pick<Inspection, 'merchantId' | 'kind' | 'noticeId' | 'time'> & { machineIds: Key[] }

const inOrder = ({ machineIds, merchantId, kind, noticeId, time }: Seeded): Draft<Inspection>[] => {
  const inspector = staffOf(merchantId).find(({ role }) => role === 'warehouse')?.name ?? ''
  const found = { faults: [], remark: '', photos: [], fees: [], inspector }
  return machineIds.map((machineId) => ({ kind, noticeId, time, ...found, merchantId, machineId }))
}

const readyFaults = { CLEAN: [['底盘'], []], CHECK: [[], ['液压系统', '安全装置'], []] }

/** What came out while machines were cleaned and checked. */
const ofReadying = (): Draft<Inspection>[] =>
  readyTickets.all().flatMap((ticket, index) =>
    readyTasks.flatMap((task) => {
      const { merchantId, machineId, processorId, doneAt } = ticket
      const time = doneAt[task]
      if (!time) return []
      const found = { remark: '', photos: [], fees: [], inspector: accounts.find(processorId)?.name ?? '' }
      const faults = readyFaults[task][index % readyFaults[task].length] ?? []
      const noticeId = readyTaskId(ticket, task)
      return [{ ...found, kind: 'reorganize', merchantId, machineId, noticeId, faults, time }]
    }),
  )

/** What the customer is charged for was found when his machine left the site. */
function withDamage(inspection: Draft<Inspection>) {
  const { noticeId, machineId } = inspection
  const isCharged = damages.all().some((row) => row.noticeId === noticeId && row.machineId === machineId)
  return isCharged ? { ...inspection, faults: ['外观'], remark: '外壳磕碰变形' } : inspection
}

const inspectedFor = (noticeKind: NoticeKind, kind: InspectionKind, ...stages: NoticeStage[]) =>
  notices
    .all()
    .filter((notice) => notice.kind === noticeKind && stages.includes(notice.stage))
    .flatMap(({ id: noticeId, ...notice }) => inOrder({ ...notice, kind, noticeId }))

/** What has left a warehouse or a site, or come to one, was looked over there. */
export const inspections = new Collection<Inspection>(61001, ofMerchant, () => [
  ...inspectedFor('ENTER_NOTICE', 'outbound', 'transport', 'confirm', 'done'),
  ...arrivals.all().flatMap((arrival) => inOrder({ ...arrival, kind: 'warehousing' })),
  ...ofReadying(),
  // Machines that are given back before their order ends are inspected already, and only wait for a lorry.
  ...notices
    .all()
    .filter(({ kind, stage }) => kind === 'EXIT_NOTICE' && stage === 'dispatch')
    .filter(({ orderId, time }) => time < orders.get(orderId).endDate)
    .flatMap(({ id: noticeId, ...notice }) => inOrder({ ...notice, kind: 'exit', noticeId })),
  ...inspectedFor('ENTER_NOTICE', 'enter', 'confirm', 'done'),
  ...inspectedFor('EXIT_NOTICE', 'exit', 'transport', 'confirm', 'done').map(withDamage),
])

/** The latest one; a machine may be inspected again. */
export const inspectionOf = (kind: InspectionKind, noticeId: string, machineId: Key) =>
  inspections
    .all()
    .findLast((row) => row.kind === kind && row.noticeId === noticeId && row.machineId === machineId)
