import type { Caller } from '../../caller'
import { Refusal } from '../../refusal'
import { accounts } from '../../records/accounts'
import { inspectionOf, type Inspection } from '../../records/inspections'
import { machines } from '../../records/machines'
import { readyStatus, readyTaskId, readyTasks, readyTickets } from '../../records/readyTickets'
import type { ReadyTask, ReadyTicket } from '../../records/readyTickets'
import { now } from '../../time'
import { inspect } from '../notices/inspecting'
import { findingOf, makeReady, settle } from './openWork'

type Work = { ticket: ReadyTicket; task: ReadyTask }

/** The task that an id names, with its ticket. */
export function workIn(caller: Caller, taskId: string): Work {
  const works = caller.list(readyTickets).flatMap((ticket) => readyTasks.map((task) => ({ ticket, task })))
  const work = works.find(({ ticket, task }) => readyTaskId(ticket, task) === taskId)
  if (!work) throw new Refusal(404, '整备工单不存在')
  return work
}

/** What was found once the task was done. */
export const resultOf = ({ ticket, task }: Work) =>
  inspectionOf('reorganize', readyTaskId(ticket, task), ticket.machineId)

/** Keeps a task's result. After the last one the machine can be rented again; what is still wrong with it is the next
 * ticket's. */
export function finishWork(
  caller: Caller,
  work: Work,
  findings: Pick<Inspection, 'faults' | 'remark' | 'photos'>,
) {
  const { ticket, task } = work
  if (ticket.doneAt[task]) throw new Refusal(400, `该任务已由${resultOf(work)?.inspector ?? '同事'}完成`)
  if (ticket.processorId !== caller.account.id) {
    const processor = accounts.find(ticket.processorId)
    throw new Refusal(403, processor ? `该工单由${processor.name}负责，不可提交` : '该工单还没有派工')
  }
  const machine = machines.get(ticket.machineId)
  const noticeId = readyTaskId(ticket, task)
  inspect(caller, { kind: 'reorganize', noticeId, machine }, { ...findings, fees: [] })
  readyTickets.update(ticket, { doneAt: { ...ticket.doneAt, [task]: now() } })
  if (readyStatus(ticket) !== 'HANDLED') return
  const found = resultOf({ ticket, task: 'CHECK' })
  if (found?.faults.length) makeReady(machine, findingOf(found))
  else settle(machine)
}
