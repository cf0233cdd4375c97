import { maskSecrets, maskText } from './secrets'

test('secret members are starred at any depth, the rest stays', () => {
  const call = { mobile: '13800000001', page: 1, login: [{ access_token: 'abc', name: '周' }] }
  expect(maskSecrets(call)).toEqual({
    mobile: '***',
    page: 1,
    login: [{ access_token: '***', name: '周' }],
  })
  const deep = [[[[[[[[{ token: 'abc' }]]]]]]]]
  expect(JSON.stringify(maskSecrets(deep))).not.toContain('abc')
})

it.each([
  ['https://a.example/x?token=abc&id=1', 'https://a.example/x?token=***&id=1'],
  ['Authorization: Bearer abc.d-e', 'Authorization: *** ***'],
  ['{"captcha":"246810","page":2}', '{"captcha":"***","page":2}'],
  ['login of 13800000001 failed', 'login of 138****0001 failed'],
  ['order 202612231234567 took 12 ms', 'order 202612231234567 took 12 ms'],
])('%s is written as %s', (text, masked) => expect(maskText(text)).toBe(masked))
