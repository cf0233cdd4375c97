import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { accountOf } from '../../records/accounts'
import { approvals } from '../../records/approvals'
import { defeatReasons } from '../../records/defeatReasons'

const manager = accountOf('13800000001')!
const sales = accountOf('13800000002')!

const ask = askAs(manager)

const countOf = async (wanted: string) =>
  (await ask(Apis.clue.statusCount))?.find(({ status }) => status === wanted)?.count

const listed = async (status: string, transferFilterStatus = '') =>
  (await ask(Apis.clue.page, { status, transferFilterStatus, size: 500 }))?.records ?? []

test('a received lead is dispatched once, shown whole to the colleague, and leaves all lists as an opportunity', async () => {
  const [received] = await listed('WAIT_CONVERT', 'WAIT_DISPATCH')
  const { id } = received!
  expect(received!.customerPhone).toBeUndefined()
  await expect(ask(Apis.business.get, { id })).rejects.toThrow('该线索当前状态不可转为商机')

  await ask(Apis.clue.dispatch, { id, salesBdId: sales.id })
  await expect(ask(Apis.clue.dispatch, { id, salesBdId: manager.id })).rejects.toThrow('该线索已分配')
  const seen = await askAs(sales)(Apis.clue.get, { id })
  expect(seen).toMatchObject({ salesBdName: sales.name, customerPhone: expect.stringMatching(/^1\d{10}$/) })

  const before = await countOf('WAIT_CONVERT')
  const form = await askAs(sales)(Apis.business.get, { id })
  expect(await countOf('WAIT_CONVERT')).toBe(before)
  await askAs(sales)(Apis.business.save, { ...form })
  expect(await askAs(sales)(Apis.business.get, { id })).toMatchObject({ id, status: 'INCOMPLETE' })
  expect(await countOf('WAIT_CONVERT')).toBe(before! - 1)
  expect((await listed('WAIT_CONVERT')).some((clue) => clue.id === id)).toBe(false)
  await expect(askAs(sales)(Apis.clue.edit, { ...seen })).rejects.toThrow('不可修改')
})

test('an opportunity made after a converted lead takes no id of a lead', async () => {
  const [clue] = await listed('WAIT_CONVERT', 'UN_TRANSFER')
  const form = await ask(Apis.business.get, { id: clue!.id })
  await ask(Apis.business.save, { ...form })
  const added = await ask(Apis.business.add, { ...form })
  expect(Number(added!.id)).toBeGreaterThan(20000)
})

test('a lead that is lost while its transfer waits for the manager goes to no other store', async () => {
  const [asked] = await listed('WAIT_CONVERT', 'UNDERWAY')
  const { id } = asked!
  const isWaiting = () => approvals.all().some(({ clueId }) => clueId === id)
  expect(isWaiting()).toBe(true)
  const [reason] = defeatReasons[0]!.children
  await askAs(sales)(Apis.clue.defeat, { id, defeatId: reason!.pid, defeatSubId: reason!.id })
  expect(isWaiting()).toBe(false)
  expect(await ask(Apis.clue.get, { id })).toMatchObject({
    status: 'DEFEAT',
    transferDisplayStatus: 'UN_TRANSFER',
  })
})
