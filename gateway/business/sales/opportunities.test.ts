import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { accountOf } from '../../records/accounts'

const manager = accountOf('13800000001')!
const ask = askAs(manager)

test('a half-filled opportunity is kept and listed, but not approved', async () => {
  const { id } = (await ask(Apis.business.add, { devices: [], note: '待补充' }))!
  expect(await ask(Apis.business.get, { id })).toMatchObject({ status: 'INCOMPLETE', note: '待补充' })
  const found = await ask(Apis.business.page, { status: 'INCOMPLETE', search: '', size: 500 })
  expect(found!.records!.some((record) => record.id === id)).toBe(true)
  await expect(ask(Apis.business.startWorkflow, { id })).rejects.toThrow('请先选择客户')
})
