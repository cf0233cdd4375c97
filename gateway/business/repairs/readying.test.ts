import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { Call } from '../../endpoints'
import { pages } from '../../pages'
import { accountOf, type Account } from '../../records/accounts'
import { machines, spuOf, type Machine, type MachineStatus } from '../../records/machines'
import { notices, type Notice } from '../../records/notices'
import { openTicketOf, readyStatus, readyTickets } from '../../records/readyTickets'
import { startSession } from '../../sessions'
import { startAnew } from '../../store'
import { sendOut } from '../machines/warehouseMoves'
import { yardOf } from '../machines/yards'
import { inspect } from '../notices/inspecting'
import { swapMachines } from '../notices/swapMachine'

const manager = accountOf('13800000001')!
const repairer = accountOf('13800000004')!

/** What somebody gets on a task's page, or from its button. */
async function pageFor(account: Account, reorganizeDetailId: unknown, pressed?: object) {
  const token = JSON.stringify({ value: startSession(account) })
  const body = JSON.stringify({ params: { token, reorganizeDetailId }, ...pressed })
  const reply = await pages.request('/dev/league/v2/pages/reorganize/check', { method: 'POST', body })
  return (await reply.json()) as { view?: string; steps?: { type: string }[]; error?: string }
}

/** Enters a task's result on its page. */
const finish = (account: Account, task: unknown, values: object = {}) =>
  pageFor(account, task, { values, action: '提交结果' })

const countsOf = async (account: Account) => {
  const counts = (await askAs(account)(Apis.reorganizedOrder.count)) ?? {}
  const { waitDispatchCount, visibleWaitHandleCount, visibleHandledCount, waitProcessCount } = counts
  // The badge that leads to the lists counts what waits in them.
  expect(waitProcessCount).toBe(Number(waitDispatchCount) + Number(visibleWaitHandleCount))
  return [waitDispatchCount, visibleWaitHandleCount, visibleHandledCount].map(Number)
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
  const found = { 底盘: 'fault', photos: ['7/frame.jpg'] }
  expect(await finish(repairer, cleaning, found)).toHaveProperty('steps')
  expect((await pageFor(manager, cleaning)).view).toMatch(/底盘洗不掉[^]*<img src="[^"]*frame\.jpg/)
  expect(machine.status).toBe('inReady')
  // Sending a result twice only opens the page with the first one.
  expect((await finish(repairer, cleaning)).steps?.map(({ type }) => type)).toEqual(['open'])
  await finish(repairer, check)
  expect(machine.status).toBe('leaveUnused')
  expect(await countsOf(manager)).toEqual([toDispatch - 1, toHandle, handled + 1])
})

test('a machine that the check finds at fault is not offered, but made ready once more, for what was found', async () => {
  const { ticket, machine, cleaning, check } = await dispatched()
  await finish(repairer, check, { 液压系统: 'fault', remark: '油缸渗油' })
  await finish(repairer, cleaning)
  expect(machine.status).toBe('inReady')
  const rounds = readyTickets.all().filter(({ machineId }) => machineId === machine.id)
  expect(rounds.map(readyStatus)).toEqual(['HANDLED', 'WAIT_DISPATCH'])
  expect(rounds[0]).toBe(ticket)
  const next = await askAs(manager)(Apis.reorganizedOrder.detail, { reorganizeTicketId: rounds[1]!.id })
  expect(next?.cause).toMatchObject({ text: '液压系统异常', remark: '油缸渗油' })
})

const { enter } = Apis.performance

test.each<[string, MachineStatus, (entry: Notice, machine: Machine) => unknown]>([
  [
    'and exchanged is made ready',
    'inReady',
    (entry, machine) => {
      const isLike = ({ id, status }: Machine) => status === 'leaveUnused' && spuOf(id) === spuOf(machine.id)
      const come = machines
        .seenBy(manager)
        .find((other) => isLike(other) && yardOf(other) === yardOf(machine))!
      swapMachines(entry, [[machine.id, come.id]])
    },
  ],
  [
    'whose entry is cancelled is made ready',
    'inReady',
    ({ id }) => askAs(manager)(enter.cancel, { noticeTicketId: id, cancelReason: ['PLAN_CHANGED'] }),
  ],
  ['that goes out all the same is not', 'depart', (entry) => sendOut(entry, entry.machineIds)],
])('a machine at fault in the yard %s', async (_, status, act) => {
  startAnew()
  const entry = notices.seenBy(manager).find(({ kind, stage, logisticsMethod }) => {
    return kind === 'ENTER_NOTICE' && stage === 'outbound' && logisticsMethod !== 1
  })!
  const machine = machines.get(entry.machineIds[0]!)
  const caller = new Call('dev', new Request('http://127.0.0.1/'), {}, [], manager)
  const step = { kind: 'outbound', noticeId: entry.id, machine } as const
  inspect(caller, step, { faults: ['外观'], remark: '', photos: [], fees: [] })
  await act(entry, machine)
  expect([machine.status, openTicketOf(machine)?.cause?.text]).toEqual([
    status,
    status === 'inReady' ? '外观异常' : undefined,
  ])
})
