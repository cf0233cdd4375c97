import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { VisitRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { isFoundIn } from '@/services/phoneNumber'
import { visitRecord } from '../business/sales/visitRecord'
import { on, onCreate, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { accounts } from '../records/accounts'
import { customers } from '../records/customers'
import { dictionary } from '../records/dictionaries'
import { projects } from '../records/projects'
import { visits, type Visit } from '../records/visits'
import { now } from '../time'

/** The customer or the site; a visit that a manager accompanies need not have one. */
function objectOf(call: Call<'visitObjectId'>, { visitType, visitObjectType }: VisitRecord) {
  if (visitType === 'AC_VISIT' && !call.text('visitObjectId')) return {}
  return visitObjectType === 'PROJECT'
    ? { projectId: call.record(projects, 'visitObjectId').id }
    : { customerId: call.record(customers, 'visitObjectId').id }
}

/** Customers whom a visit claims to have found: they are the merchant's own, and new unless the visitor insists. */
function checkFound(call: Call<'confirm'>, visit: VisitRecord) {
  const ids = listOf(visit.purposes).flatMap(({ foundCustomerIds }) => listOf(foundCustomerIds))
  const found = ids.map((id) => {
    const customer = call.find(customers, id)
    if (!customer) throw new Refusal(404, '挖掘到的客户不存在或已删除')
    return customer
  })
  const old = found.filter(({ createTime }) => dayjs().diff(createTime, 'day') > 7)
  if (old.length && call.text('confirm') !== 'CUSTOMER_OUTDATE') {
    throw new Refusal(
      4301,
      '挖掘到的客户已创建超过一周',
      old.map(({ name }) => name),
    )
  }
}

onCreate(Apis.lead.add, (call) => {
  const sent = call.data as VisitRecord
  const object = objectOf(call, sent)
  checkFound(call, sent)
  const { merchant, account } = call
  visits.add({
    ...object,
    merchantId: merchant.id,
    salesId: (call.find(accounts, sent.salesBdId) ?? account).id,
    creatorId: account.id,
    visitTime: now(),
    sent,
  })
  return null
})

/** What the search box finds a visit by. */
function wordsOf({ sent, salesId, customerId, projectId }: Visit) {
  const seller = accounts.find(salesId)
  const customer = customers.find(customerId)
  const words =
    sent.visitType === 'AC_VISIT'
      ? [seller?.name, seller?.phone]
      : [customer?.name, customer?.phone, projects.find(projectId)?.name]
  return listOf(words)
}

/** Who went there, and who looks after the customer now: his page asks for that one's visits. */
const carersOf = ({ salesId, customerId }: Visit): string[] =>
  listOf([salesId, customers.find(customerId)?.salesId])

on(Apis.lead.page, (call) => {
  const [type, search, staff] = [call.text('visitType'), call.text('search'), call.texts('salesBdIds')]
  const found = call
    .list(visits)
    .filter(({ sent }) => !type || sent.visitType === type)
    .filter((visit) => !staff.length || carersOf(visit).some((id) => staff.includes(id)))
    .filter((visit) => isFoundIn(wordsOf(visit), search))
  return call.page(found.reverse().map(visitRecord))
})

on(Apis.lead.detail, (call) => visitRecord(call.record(visits)))

on(Apis.lead.delete, (call) => {
  visits.remove(call.record(visits))
  return null
})

/** Money is a matter for customers, not for sites. */
on(Apis.lead.getVisitPurposeDictList, (call) =>
  dictionary('TOLMERE_VISIT_PURPOSE')
    .filter(({ code }) => code !== 'MONEY' || call.text('visitObjectType') !== 'PROJECT')
    .flatMap(({ children }) => listOf(children)),
)
