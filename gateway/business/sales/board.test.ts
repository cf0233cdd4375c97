import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { accountOf } from '../../records/accounts'
import { customers } from '../../records/customers'
import { now } from '../../time'

test('what the manager adds himself counts on the data board, in the ranking and under his name', async () => {
  const manager = accountOf('13800000001')!
  const ask = askAs(manager)
  const [first] = customers.seenBy(manager)
  customers.add({ ...first!, id: undefined, salesId: manager.id, createTime: now() })

  const { statistics } = (await ask(Apis.dashboard.sales.stat, { timeRange: 'THIS_MONTH' }))!
  const added = statistics!.find((row) => row?.type === 'CUSTOMER')?.currentValue
  const ranking = (await ask(Apis.rank.list, { rankListType: 'CUSTOMER', timeRange: 'THIS_MONTH' }))!
  expect(ranking.reduce((sum, { count }) => sum + Number(count), 0)).toBe(added)
  expect(await ask(Apis.user.getFilterBdList)).toContainEqual({ id: manager.id, name: manager.name })
})
