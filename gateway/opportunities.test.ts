import { Apis } from '@/services/apis'
import type { Endpoint } from '@/services/request/endpoint'
import './areas'
import { Call, endpointAt } from './endpoints'
import { accountOf } from './seed/accounts'

const manager = accountOf('13800000001')!
const ask = async <Reply>({ method, url }: Endpoint<Reply>, data: object = {}) =>
  endpointAt(method, url).handler!(
    new Call('dev', new Request('http://127.0.0.1/'), { ...data }, [], manager),
  ) as Reply

test('a half-filled opportunity is kept and listed, but not approved', async () => {
  const { id } = (await ask(Apis.business.add, { devices: [], note: '待补充' }))!
  expect(await ask(Apis.business.get, { id })).toMatchObject({ status: 'INCOMPLETE', note: '待补充' })
  const found = await ask(Apis.business.page, { status: 'INCOMPLETE', search: '', size: 500 })
  expect(found!.records!.some((record) => record.id === id)).toBe(true)
  await expect(ask(Apis.business.startWorkflow, { id })).rejects.toThrow('请先选择客户')
})
