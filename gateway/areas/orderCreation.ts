import { Apis } from '@/services/apis'
import type { Authorizer, LeaseOrder, OrderSaveReply } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { isUnsigned } from '../business/orders/completeSigning'
import { leaseOrder } from '../business/orders/leaseOrder'
import { actingFor, actingPerson, isSigner, type ActingPerson } from '../business/orders/orderParties'
import { peopleForm } from '../business/orders/orderPeople'
import { allow } from '../business/orders/orderSteps'
import { plannedEndOf } from '../business/orders/terms'
import { on, onCreate, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { accounts } from '../records/accounts'
import { customers } from '../records/customers'
import { opportunities, type Opportunity } from '../records/opportunities'
import { orders, type Order } from '../records/orders'
import type { Draft, Key } from '../store'
import { now, today } from '../time'

/** Excavator merchants create an order at once, and name later who may act for the customer. */
const hasExcavators = (call: Call) => call.merchant.bizTypeCode === 6

const orderOf = (call: Call, opportunity: Opportunity) =>
  call.list(orders).find(({ opportunityId }) => opportunityId === opportunity.id)

/** An order can't begin in the past, even if its opportunity was planned to. */
const notPast = (day: string) => (day < today() ? today() : day.slice(0, 10))

/** The order that would come of an opportunity now. */
function draftOf(call: Call, opportunity: Opportunity): Draft<Order> {
  const { id: opportunityId, merchantId, projectId, customerId, salesId, demands } = opportunity
  if (!projectId || !customerId) throw new Refusal(400, '请先完善商机的客户和工程信息')
  const entryDate = `${notPast(opportunity.entryDate)} 08:00:00`
  const lines = demands.map((line) =>
    line.lease?.entryDate
      ? { ...line, lease: { ...line.lease, entryDate: notPast(line.lease.entryDate) } }
      : line,
  )
  return {
    contractId: String(Math.max(...call.list(orders).map(({ contractId }) => Number(contractId)), 22000) + 1),
    opportunityId,
    merchantId,
    projectId,
    customerId,
    salesId,
    status: hasExcavators(call) ? 'WAIT_START_SIGN' : 'WAIT_SIGN',
    lines,
    authorizerIds: [],
    isContractComplete: true,
    entryDate,
    endDate: plannedEndOf({ opportunityId, lines, entryDate }),
    createTime: now(),
    signed: {},
    sourceType: 0,
  }
}

on(Apis.leagueOrder.getCreateOrderPreInfo, (call): LeaseOrder => {
  const opportunity = call.record(opportunities)
  const order = orderOf(call, opportunity)
  if (order) return leaseOrder(order, call)
  const { id, code, payInfoVo, contractId, contractCode, status, statusDesc, buttons, subject, ...known } =
    leaseOrder({ ...draftOf(call, opportunity), id: '' as Key }, call)
  return { ...known, subject: { ...subject, contract: undefined } }
})

/** The people whom the app has chosen, the customer himself first. An order keeps those who were deleted since. */
function peopleOf(sent: unknown, customerId?: Key, kept: Key[] = []) {
  const customer = customers.find(customerId)
  const known = [...listOf(kept.map(actingPerson)), ...(customer ? actingFor(customer) : [])]
  const people = listOf(sent as Authorizer[]).map((person) => {
    const found = known.find(({ id }) => isSameId(id, person.id))
    if (!found) throw new Refusal(400, '授权人不存在，请重新选择')
    return found
  })
  if (!people.length) throw new Refusal(400, '授权人列表不能为空')
  return people.sort((one, other) => Number(isSigner(other)) - Number(isSigner(one)))
}

/** What the user has to read in place of a saved order. */
function adviceFor(people: ActingPerson[], accepted: Key[] = []): OrderSaveReply | undefined {
  if (people.length > 5) return { toastFlag: true, toastContent: '授权人最多可以选择5个' }
  const unknown = people.find(({ id, verified }) => !verified && !accepted.includes(id))
  return (
    unknown && {
      toastFlag: true,
      toastContent: `授权人${unknown.name}的身份信息有误，请修改后提交`,
    }
  )
}

/** Who answers for the store, if not the salesperson, who may change. */
function otherThan({ salesId }: Pick<Order, 'salesId'>, contact: NonNullable<Order['contact']>) {
  const { name, phone } = accounts.get(salesId)
  return contact.name === name && contact.phone === phone ? undefined : contact
}

onCreate(Apis.leagueOrder.createOrder, (call) => {
  const opportunity = call.record(opportunities)
  const people = hasExcavators(call) ? [] : peopleOf(call.data.authorizerList, opportunity.customerId)
  const [name, phone] = [call.need('lessorContactPersonName'), call.need('lessorContactPersonPhone')]
  if (orderOf(call, opportunity)) throw new Refusal(400, '该商机已创建订单，请勿重复提交')
  if (opportunity.status !== 'APPROVED') throw new Refusal(400, '商机审批通过后才能创建订单')
  const advice = adviceFor(people)
  if (advice) return advice

  const draft = draftOf(call, opportunity)
  const contact = otherThan(draft, { name, phone })
  const order = orders.add({ ...draft, contact, authorizerIds: people.map(({ id }) => id) })
  opportunities.update(opportunity, { status: 'WAIT_SIGN' })
  const { id: orderId, code: orderCode, contractId, contractCode, basic } = leaseOrder(order, call)
  const names = { lessorName: basic?.partyAName, lesseeName: basic?.partyBName }
  return { orderId, orderCode, contractId, contractCode, ...names }
})

on(Apis.leagueOrder.editOrder, (call) => {
  const order = call.record(orders, 'id', '订单不存在')
  allow(order, 'BUTTON_ORDER_EDIT', '该订单当前状态不可修改')
  const people = peopleOf(call.data.authorizers, order.customerId, order.authorizerIds)
  const advice = adviceFor(people, order.authorizerIds)
  if (advice) return advice
  call.need('partyAContacts')
  call.need('partyAPhone')
  const { contact, authorizerIds } = peopleForm.edits(call, order)
  const kept = peopleOf(
    authorizerIds.map((id) => ({ id })),
    order.customerId,
    authorizerIds,
  )
  orders.update(order, { contact: otherThan(order, contact), authorizerIds: kept.map(({ id }) => id) })
  return {}
})

/** An excavator merchant names more people until the order is signed. */
on(Apis.excavator.order.editOrder, (call) => {
  const order = call.record(orders, 'id', '订单不存在')
  if (!isUnsigned(order)) throw new Refusal(400, '该订单当前状态不可修改授权人')
  const people = peopleOf(call.data.authorizers, order.customerId, order.authorizerIds)
  if (people.length > 5) throw new Refusal(400, '授权人最多可以选择5个')
  orders.update(order, { authorizerIds: people.map(({ id }) => id) })
  return null
})
