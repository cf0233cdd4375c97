import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { pages } from '../../pages'
import { accountOf, type Account } from '../../records/accounts'
import { machines } from '../../records/machines'
import { openReadyTicket, readyStatus, readyTickets } from '../../records/readyTickets'
import { startSession } from '../../sessions'

const manager = accountOf('13800000001')!
const repairer = accountOf('13800000004')!

/** Enters a task's result on its page. */
async function finish(account: Account, reorganizeDetailId: unknown, values: object = {}) {
  const token = JSON.stringify({ value: startSession(account) })
  const body = JSON.stringify({ params: { token, reorganizeDetailId }, values, action: '提交结果' })
  const reply = await pages.request('/dev/league/v2/pages/reorganize/check', { method: 'POST', body })
  return (await reply.json()) as { steps?: { type: string }[]; error?: string }
}

const countsOf = async (account: Account) => {
  const counts = (await askAs(account)(Apis.reorganizedOrder.count)) ?? {}
  return [counts.waitDispatchCount, counts.visibleWaitHandleCount, counts.visibleHandledCount].map(Number)
}

/** A ticket that nobody has yet, given to the repairer. */
async function dispatched() {
  const ticket = readyTickets.all().find((row) => readyStatus(row) === 'WAIT_DISPATCH')!
  const sent = { reorganizeTicketId: ticket.id, processorUid: repairer.id }
  await askAs(manager)(Apis.reorganizedOrder.dispatch, sent)
  await expect(askAs(manager)(Apis.reorganizedOrder.dispatch, sent)).rejects.toThrow('已派给陈志强')
  const { items } = (await askAs(repairer)(Apis.reorganizedOrder.detail, sent)) ?? {}
  const [cleaning, check] = items!.map(({ reorganizeDetailId }) => reorganizeDetailId)
  return { ticket, machine: machines.get(ticket.machineId), cleaning, check }
}

test('a machine that was cleaned and checked can be rented, and the counts follow', async () => {
  const [toDispatch, toHandle, handled] = (await countsOf(manager)) as [number, number, number]
  const own = await countsOf(repairer)
  const { machine, cleaning, check } = await dispatched()
  expect(await countsOf(manager)).toEqual([toDispatch - 1, toHandle + 1, handled])
  expect(await countsOf(repairer)).toEqual([0, own[1]! + 1, own[2]])

  expect(await finish(manager, cleaning)).toEqual({ error: '该工单由陈志强负责，不可提交' })
  expect(await finish(repairer, cleaning, { 底盘: 'fault' })).toHaveProperty('steps')
  expect(machine.status).toBe('inReady')
  // Sending a result twice only opens the page with the first one.
  expect((await finish(repairer, cleaning)).steps?.map(({ type }) => type)).toEqual(['open'])
  await finish(repairer, check)
  expect(machine.status).toBe('leaveUnused')
  expect(await countsOf(manager)).toEqual([toDispatch - 1, toHandle, handled + 1])
})

test('a machine that the check finds at fault is not offered, and may come back for another round', async () => {
  const { ticket, machine, cleaning, check } = await dispatched()
  await finish(repairer, check, { 液压系统: 'fault' })
  openReadyTicket(machine)
  await finish(repairer, cleaning)
  expect(machine.status).toBe('downShelvesCount')
  openReadyTicket(machine)
  const rounds = readyTickets.all().filter(({ machineId }) => machineId === machine.id)
  expect(rounds.map(readyStatus)).toEqual(['HANDLED', 'WAIT_DISPATCH'])
  expect(rounds[0]).toBe(ticket)
})
