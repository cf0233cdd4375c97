import { Apis } from '@/services/apis'
import { on, onCreate, type Call } from '../endpoints'
import { belongsTo } from '../platform/identity'
import { Refusal } from '../refusal'
import { authorizerRecord, authorizers, type AuthorizedPerson } from '../seed/authorizers'
import { customers } from '../seed/customers'
import type { Key } from '../store'

const written = (call: Call) => ({
  authorizerName: call.need('authorizerName'),
  authorizerIdNumber: call.need('authorizerIdNumber'),
  authorizerPhone: call.need('authorizerPhone'),
})

const peopleOf = (call: Call, id: Key) =>
  call.list(authorizers).filter(({ customerId, isDeleted }) => customerId === id && !isDeleted)

on(Apis.leagueOrder.authorizerList, (call) => peopleOf(call, call.record(customers).id).map(authorizerRecord))

on(Apis.leagueOrder.checkAuthorizerIdNumber, (call) =>
  belongsTo(call.need('authorizerName'), call.need('authorizerIdNumber')),
)

onCreate(Apis.leagueOrder.addAuthorizer, (call) => {
  const { id: customerId, merchantId } = call.record(customers, 'customerId')
  const person = written(call)
  const isSame = ({ authorizerIdNumber }: AuthorizedPerson) =>
    authorizerIdNumber === person.authorizerIdNumber
  if (peopleOf(call, customerId).some(isSame)) throw new Refusal(400, '该授权人已存在，请勿重复添加')
  return authorizers.add({ customerId, merchantId, ...person, isSigner: false, isVerified: true }).id
})

on(Apis.leagueOrder.editAuthorizer, (call) => {
  const { isSigner, customerId } = authorizers.update(call.record(authorizers), {
    ...written(call),
    isVerified: true,
  })
  const { authorizerName: name, authorizerIdNumber: idCardNo, authorizerPhone: phone } = written(call)
  if (isSigner) customers.update(customers.get(customerId), { name, idCardNo, phone, verified: true })
  return null
})

on(Apis.leagueOrder.deleteAuthorizer, (call) => {
  const person = call.record(authorizers)
  if (person.isSigner) throw new Refusal(400, '订单签署人不可删除')
  authorizers.update(person, { isDeleted: true })
  return null
})
