import { maskSecrets, maskText } from './maskSecrets'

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

test('what the forms call people, papers and accounts is known, results and ids stay readable', () => {
  const secret = {
    legalPersonIdNumber: '420106199001011234',
    idCardFront: [{ url: 'id.jpg' }],
    contactsPhone: '13800000001',
    lesseeSettlementBankAccount: '6222020000000000',
    payAccountNo: 'a@b.example',
    payload: { prepayId: 'wx1' },
    code: '2468',
  }
  expect(new Set(Object.values(maskSecrets(secret) as object))).toEqual(new Set(['***']))
  const open = { code: 4301, orderId: '202612231234567890', qrcodeNo: 'QR1', syncPhone: true, idList: [1] }
  expect(maskSecrets(open)).toEqual(open)
  const remark = '13800000001,13900000002 的证件 42010619900101123X 已登记'
  expect(maskSecrets({ remark })).toEqual({ remark: '138****0001,139****0002 的证件 *** 已登记' })
})

it.each([
  ['https://a.example/x?token=abc&id=1', 'https://a.example/x?token=***&id=1'],
  ['Authorization: Bearer abc.d-e', 'Authorization: *** ***'],
  ['{"captcha":"246810","page":2}', '{"captcha":"***","page":2}'],
  ['login of 13800000001 failed', 'login of 138****0001 failed'],
  ['order 202612231234567 took 12 ms', 'order 202612231234567 took 12 ms'],
])('%s is written as %s', (text, masked) => expect(maskText(text)).toBe(masked))
