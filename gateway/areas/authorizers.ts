import { Apis } from '@/services/apis'
import { on, type Call } from '../endpoints'
import { authorizers } from '../seed/authorizers'
import { customers } from '../seed/customers'

const written = (call: Call) => ({
  authorizerName: call.need('authorizerName'),
  authorizerIdNumber: call.need('authorizerIdNumber'),
  authorizerPhone: call.need('authorizerPhone'),
})

on(Apis.leagueOrder.authorizerList, (call) => {
  const { id } = call.record(customers)
  return call
    .list(authorizers)
    .filter(({ customerId }) => customerId === id)
    .map(({ customerId, merchantId, ...person }) => person)
})

on(Apis.leagueOrder.addAuthorizer, (call) => {
  const { id: customerId, merchantId } = call.record(customers, 'customerId')
  return authorizers.add({ customerId, merchantId, ...written(call) }).id
})

on(Apis.leagueOrder.editAuthorizer, (call) => {
  authorizers.update(call.record(authorizers), written(call))
  return null
})

on(Apis.leagueOrder.deleteAuthorizer, (call) => {
  authorizers.remove(call.record(authorizers))
  return null
})
