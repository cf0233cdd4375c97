import { Apis } from '@/services/apis'
import { actingFor, authorizerRecord } from '../business/orders/orderParties'
import { on, onCreate, type Call } from '../endpoints'
import { belongsTo } from '../platform/identity'
import { Refusal } from '../refusal'
import { authorizers } from '../records/authorizers'
import { customers } from '../records/customers'

function written(call: Call<'authorizerIdNumber' | 'authorizerName' | 'authorizerPhone'>) {
  const [name, idCardNo] = [call.need('authorizerName'), call.need('authorizerIdNumber')]
  return { name, idCardNo, phone: call.need('authorizerPhone'), verified: belongsTo(name, idCardNo) }
}

on(Apis.leagueOrder.authorizerList, (call) => actingFor(call.record(customers)).map(authorizerRecord))

on(Apis.leagueOrder.checkAuthorizerIdNumber, (call) =>
  belongsTo(call.need('authorizerName'), call.need('authorizerIdNumber')),
)

onCreate(Apis.leagueOrder.addAuthorizer, (call) => {
  const customer = call.record(customers, 'customerId')
  const person = written(call)
  if (actingFor(customer).some(({ idCardNo }) => idCardNo === person.idCardNo))
    throw new Refusal(400, '该授权人已存在，请勿重复添加')
  return authorizers.add({ customerId: customer.id, merchantId: customer.merchantId, ...person }).id
})

on(Apis.leagueOrder.editAuthorizer, (call) => {
  const customer = call.find(customers, call.text('id'))
  const { phone, ...identity } = written(call)
  if (customer) customers.update(customer, identity)
  else authorizers.update(call.record(authorizers), { phone, ...identity })
  return null
})

on(Apis.leagueOrder.deleteAuthorizer, (call) => {
  if (call.find(customers, call.text('id'))) throw new Refusal(400, '订单签署人不可删除')
  authorizers.update(call.record(authorizers), { isDeleted: true })
  return null
})
