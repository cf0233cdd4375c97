import { Apis } from '@/services/apis'
import type { QueryCondition, SaveAdvice, SentCustomer, Sparse } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { isFoundIn } from '@/services/phoneNumber'
import { customerRecord } from '../business/people/customerRecord'
import { isDishonest } from '../business/people/dishonest'
import { handOnCustomer } from '../business/people/handOnCustomer'
import { isPhone } from '../business/people/isPhone'
import { on, onCreate, type Call } from '../endpoints'
import { belongsTo } from '../platform/identity'
import { RecordForm } from '../recordForm'
import { Refusal } from '../refusal'
import { accounts, isSeller, mayHaveCustomers } from '../records/accounts'
import { customers, enterprises, type Customer } from '../records/customers'
import type { Place } from '../records/places'
import { now } from '../time'

/** What the list can be narrowed by: the choices, and what a customer says to them. */
const conditions: {
  parameterName: string
  name: string
  multiSelect: boolean
  choices: (call: Call) => { id: string; name: string }[]
  of: (customer: Customer) => string | number
}[] = [
  {
    parameterName: 'keyCustomer',
    name: '重点客户',
    multiSelect: false,
    choices: () => [
      { id: '1', name: '是' },
      { id: '2', name: '否' },
    ],
    of: ({ keyCustomer }) => keyCustomer,
  },
  {
    parameterName: 'creditRating',
    name: '信用评级',
    multiSelect: true,
    choices: () => [...'ABCDR'].map((id) => ({ id, name: `${id}级` })),
    of: ({ creditRating }) => creditRating,
  },
  {
    parameterName: 'salesBdIds',
    name: '维护BD',
    multiSelect: true,
    choices: (call) =>
      call
        .list(accounts)
        .filter(mayHaveCustomers)
        .map(({ id, name }) => ({ id, name })),
    of: ({ salesId }) => salesId,
  },
]

type Asked = { parameterName: string; parameterValues?: unknown[] }

const wordsOf = ({ name, phone, enterpriseIds }: Customer) => [
  name,
  phone,
  ...enterpriseIds.map((id) => enterprises.find(id)?.name ?? ''),
]

on(Apis.customer.getFilterList, (call): QueryCondition[] =>
  conditions.map(({ parameterName, name, multiSelect, choices }) => ({
    parameterName,
    name,
    multiSelect,
    optionalValues: choices(call),
  })),
)

on(Apis.customer.page, (call) => {
  const search = call.text('search')
  const excluded = call.texts('excludeIds')
  const asked = listOf(call.data.queryConditions as Asked[])
  const passes = (customer: Customer) =>
    asked.every(({ parameterName, parameterValues = [] }) => {
      const condition = conditions.find((known) => known.parameterName === parameterName)
      return (
        !condition ||
        !parameterValues.length ||
        parameterValues.map(String).includes(`${condition.of(customer)}`)
      )
    })
  const found = call
    .list(customers)
    .filter((customer) => !excluded.includes(customer.id) && passes(customer))
    .filter((customer) => isFoundIn(wordsOf(customer), search))
    .sort((one, other) => other.updateTime.localeCompare(one.updateTime))
  return call.page(found.map(customerRecord))
})

/** What the form sends, as it is kept. */
function written(call: Call<keyof SentCustomer>, known?: Customer) {
  const sent = call.data as Sparse<SentCustomer>
  const idCardNo = sent.idCardNo ?? ''
  const companies = listOf(sent.enterpriseList)
  const photo = (side: string) => listOf(sent.merchantCustomerFileVOList).find(({ type }) => type === side)
  const { frontIdentityCardUrl: front = photo('FRONT'), backIdentityCardUrl: back = photo('BACK') } = sent
  return {
    name: call.need('name'),
    phone: known?.phone ?? call.need('phone'),
    idCardNo,
    card: idCardNo ? { front, back } : {},
    licences: Object.fromEntries(
      companies.map(({ id, customerPictureFile }) => [String(id), customerPictureFile]),
    ),
    keyCustomer: sent.keyCustomer ?? 2,
    generalContractor: sent.generalContractor ?? false,
    customerType: sent.customerType ?? '',
    customerSource: sent.customerSource ?? '',
    salesId: call.find(accounts, sent.salesBdId)?.id ?? known?.salesId ?? call.account.id,
    enterpriseIds: listOf(companies.map(({ id }) => call.find(enterprises, id)?.id)),
    place: (sent.contactAddress ?? {}) as Place,
  }
}

const form = new RecordForm(customers, customerRecord, written)

on(Apis.customer.get, (call) => form.open(call, call.record(customers)))

/** Two people may share a name, so a second one is kept, but the user is told. */
function adviceOn(call: Call, { id, name }: Customer): SaveAdvice {
  const namesake = call.list(customers).find((customer) => customer.id !== id && customer.name === name)
  if (!namesake) return { toastFlag: false }
  return { toastFlag: true, toastContent: `已有同名客户${name}（${namesake.phone}），请核对是否重复` }
}

onCreate(Apis.customer.add, (call) => {
  const customer = written(call)
  if (!isPhone(customer.phone)) throw new Refusal(400, '请输入正确手机号')
  const owner = call.list(customers).find(({ phone }) => phone === customer.phone)
  if (owner) throw new Refusal(400, `该手机号已登记为客户${owner.name}`)
  const added = customers.add({
    ...customer,
    merchantId: call.merchant.id,
    verified: belongsTo(customer.name, customer.idCardNo),
    creditRating: 'B',
    createTime: now(),
    updateTime: now(),
  })
  return adviceOn(call, added)
})

on(Apis.customer.edit, (call) => {
  const customer = call.record(customers)
  const { name } = customer
  const { salesId, ...change } = form.edits(call, customer)
  const verified = belongsTo(change.name, change.idCardNo)
  customers.update(customer, { ...change, verified, updateTime: now() })
  handOnCustomer(customer, salesId)
  return change.name === name ? { toastFlag: false } : adviceOn(call, customer)
})

on(Apis.customer.queryDishonest, (call) => ({ validated: !isDishonest(call.need('idCardNo')) }))

on(Apis.customer.editKeyCustomer, (call) => {
  customers.update(call.record(customers), { keyCustomer: Number(call.need('keyCustomer')) })
  return null
})

on(Apis.customer.getSalesBdList, (call) => {
  const { account } = call
  const staff = call.list(accounts).filter(isSeller)
  // The store's manager looks after customers too.
  const listed = staff.includes(account) ? staff : [account, ...staff]
  return listed.map(({ id, name, phone }) => ({ id, name, phone, currentUser: id === account.id }))
})
