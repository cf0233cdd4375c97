import { Apis } from '@/services/apis'
import './areas'
import { answered, Call, endpointAt } from './endpoints'
import { accountOf } from './records/accounts'
import { collections, written } from './store'

const callWith = (phone: string, id: string) => {
  const get = (_: object, name: string | symbol) => (/ids?$/i.test(String(name)) ? id : undefined)
  return new Call<string>(
    'dev',
    new Request('http://127.0.0.1/'),
    new Proxy({}, { get }),
    [],
    accountOf(phone)!,
  )
}

/** Notes who has seen a lead, as often as it likes: no user means to change that. */
const noted = Apis.merchant.lead.leadsExposure.url

test.each([
  ['manager', '13800000001'],
  ['driver', '13800000005'],
  ['carrier', '13800000006'],
  ['excavator merchant', '13800000007'],
])('nothing changes while the %s only reads', async (_, phone) => {
  const ids = collections.flatMap((records) => records.seenBy(accountOf(phone)!).at(-1)?.id ?? [])
  const faults: string[] = []
  let before = written()
  for (const [line, handler] of answered()) {
    const [method = '', path = ''] = line.split(' ')
    if (endpointAt(method, path).writes || path === noted) continue
    for (const id of ids) {
      await Promise.resolve(callWith(phone, id))
        .then(handler)
        .catch(() => undefined) // it has no record of that kind by this id
    }
    const after = written()
    if (after !== before) faults.push(line)
    before = after
  }
  expect(faults).toEqual([])
})
