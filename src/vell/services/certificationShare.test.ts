import { certificationShare } from './certificationShare'

test('a customer who was certified before is led to the renewal', () => {
  expect(certificationShare({ customerId: 7, phone: '138', authStatus: 4 })).toMatchObject({
    title: '您有一个客户企业认证即将到期',
    path: '/pages/jump/jump?action=enterprise-verify&customerId=7&phone=138&redirectTo=enterprise-verify',
  })
  expect(certificationShare({ customerId: 7, phone: '138', authStatus: 1 })).toMatchObject({
    title: '去Quarlo认证',
    path: '/pages/jump/jump?action=enterprise-verify&customerId=7&phone=138',
  })
})
