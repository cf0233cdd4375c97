import { sign } from './signature'

const call = {
  salt: 's',
  method: 'get',
  path: '/dev/api/x',
  query: 'b=2&a=1',
  body: '',
  timestamp: '1',
  nonce: 'n',
}

test('the order of the query does not matter, everything else does', () => {
  expect(sign({ ...call, query: 'a=1&b=2' })).toBe(sign(call))
  const changed = {
    salt: 't',
    method: 'post',
    path: '/dev/api/y',
    query: 'a=1',
    body: '{}',
    timestamp: '2',
    nonce: 'm',
  }
  for (const [field, value] of Object.entries(changed)) {
    expect(sign({ ...call, [field]: value })).not.toBe(sign(call))
  }
})

test('an apostrophe may be escaped on the way', () => {
  expect(sign({ ...call, query: "a=it's" })).toBe(sign({ ...call, query: 'a=it%27s' }))
})
