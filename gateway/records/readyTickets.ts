import dayjs from 'dayjs'
import { picture } from '../platform/pictures'
import { Collection, ofMerchant, partOf, type Key } from '../store'
import { minutesAgo, TIME } from '../time'
import { holds, staffOf, type Account } from './accounts'
import { machines, type Machine } from './machines'
import { EXCAVATOR_MERCHANT, STORE_MERCHANT } from './merchants'
import { models, type Shape } from './models'

export const readyTasks = ['CLEAN', 'CHECK'] as const
export type ReadyTask = (typeof readyTasks)[number]

/** What was found at a machine: in words, and by photos under their keys in the storage. */
export type Finding = { text: string; remark: string; photos: string[] }

/** A machine that is cleaned and checked before it can be rented again. */
export type ReadyTicket = {
  id: Key
  merchantId: Key
  machineId: Key
  startedAt: string
  dueAt: string
  /** Why it is made ready. */
  cause?: Finding
  /** Who makes it ready; nobody until the ticket is dispatched. */
  processorId?: Key
  /** When each task was done. */
  doneAt: Partial<Record<ReadyTask, string>>
}

/** So many hours a machine may take. */
const LIMIT = 48

const ticketFor = ({ id, merchantId }: Machine, startedAt: string, cause?: Finding) => ({
  merchantId,
  machineId: id,
  startedAt,
  cause,
  dueAt: dayjs(startedAt).add(LIMIT, 'hour').format(TIME),
  doneAt: {},
})

export function readyStatus({ processorId, doneAt }: Pick<ReadyTicket, 'processorId' | 'doneAt'>) {
  if (!processorId) return 'WAIT_DISPATCH'
  return readyTasks.every((task) => doneAt[task]) ? 'HANDLED' : 'WAIT_HANDLE'
}

/** The id of a task: its ticket's number and its index. */
export const readyTaskId = ({ id }: ReadyTicket, task: ReadyTask) => `${id}${readyTasks.indexOf(task) + 1}`

export const makesReady = (account: Account) => holds(account, 'REORGANIZED_ORDER_CLEAN')
/** Whether an account sees everybody's tickets, not only its own. */
export const overseesReadying = (account: Account) => holds(account, 'REORGANIZED_ORDER_MONITOR')

/** Minutes from a ticket's start until each task is done. */
const pace = { CLEAN: 40, CHECK: 210 }

const doneAfter = (startedAt: string, tasks: readonly ReadyTask[]) =>
  Object.fromEntries(tasks.map((task) => [task, dayjs(startedAt).add(pace[task], 'minute').format(TIME)]))

const onWheels: Shape[] = ['scissor', 'boom', 'forklift', 'loader']

/** What may be found at a machine of its kind. */
const causesFor = (shape: Shape): Finding[] => [
  { text: '外观异常', remark: '机身粘有油漆', photos: [picture.icon('spray-can', '5b6b82')] },
  ...(shape === 'generator'
    ? []
    : [{ text: '液压系统异常', remark: '油缸渗油', photos: [picture.icon('droplets', '5b6b82')] }]),
  ...(onWheels.includes(shape) ? [{ text: '轮胎履带异常', remark: '左前轮磨损', photos: [] }] : []),
]

/** How far the machines are that are being made ready: with nobody yet, begun, or cleaned. */
const stages: (ReadyTask[] | undefined)[] = [undefined, [], ['CLEAN'], undefined, []]

const DAY = 24 * 60

export const readyTickets = new Collection<ReadyTicket>(73001, ofMerchant, () =>
  [STORE_MERCHANT, EXCAVATOR_MERCHANT].flatMap((merchantId) => {
    const staff = staffOf(merchantId).filter(makesReady)
    const ticketOf = (machine: Machine, index: number, days: number, done?: readonly ReadyTask[]) => {
      const startedAt = minutesAgo(days * DAY + 90 + index * 7)
      const causes = causesFor(models.get(machine.modelId).shape)
      const ticket = ticketFor(machine, startedAt, causes[index % causes.length])
      if (!done) return ticket
      return {
        ...ticket,
        processorId: staff[index % staff.length]?.id,
        doneAt: doneAfter(startedAt, done),
      }
    }
    const fleet = partOf(machines, merchantId)
    const ready = fleet.filter(({ status, isLent }) => status === 'leaveUnused' && !isLent).slice(0, 14)
    const inWork = fleet.filter(({ status }) => status === 'inReady')
    return [
      ...ready.map((machine, index) => ticketOf(machine, index, index + 4, readyTasks)),
      ...inWork.map((machine, index) => ticketOf(machine, index, index % 4, stages[index % stages.length])),
    ]
  }),
)

export const openTicketOf = ({ id }: Machine) =>
  readyTickets.all().find((ticket) => ticket.machineId === id && readyStatus(ticket) !== 'HANDLED')

/** Has a machine made ready, unless that is under way: the seed, which may run only now, holds those that need it. */
export function openReadyTicket(machine: Machine, cause?: Finding) {
  if (!openTicketOf(machine)) readyTickets.add(ticketFor(machine, dayjs().format(TIME), cause))
}
