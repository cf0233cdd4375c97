import type { Authorizer } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { authorizers, type AuthorizedPerson } from '../../records/authorizers'
import { customers, enterprises, type Customer } from '../../records/customers'
import { merchants } from '../../records/merchants'
import { merchantSubjects } from '../../records/merchantSubjects'
import { opportunities, type Opportunity } from '../../records/opportunities'
import { orders, type Order } from '../../records/orders'
import type { Key } from '../../store'
import { termsOf } from './agreement'

/** The company for which a customer signs; nothing where he signs for himself. */
export const companyIn = ({ terms }: Opportunity) =>
  enterprises.find(String(terms.sign?.customerSignSubjectId) as Key)

/** The customer's company, or himself as a person. */
export function lesseeOf(order: Order) {
  const customer = customers.get(order.customerId)
  const enterprise = companyIn(opportunities.get(order.opportunityId))
  return {
    customer,
    nature: enterprise ? 'ENTERPRISE' : 'PERSONAL',
    name: enterprise?.name ?? customer.name,
    creditCode: enterprise?.creditCode,
    legalPerson: enterprise?.legalPerson,
    /** Where his letters go. */
    address: termsOf(order).sign?.customerAddress?.fullAddress || customer.place.fullAddress,
  }
}

/** The company in whose name the merchant signs. */
export function lessorOf(order: Order) {
  const { sign } = opportunities.get(order.opportunityId).terms
  const subject = merchantSubjects.find(String(sign?.storeSignSubjectId) as Key)
  const company = enterprises.find(subject?.enterpriseId)
  const merchant = merchants.get(order.merchantId)
  return {
    name: subject?.name ?? merchant.name,
    /** Where its bank account stands. */
    contractId: subject?.contractId,
    creditCode: company?.creditCode,
    legalPerson: company?.legalPerson,
    address: subject?.address ?? merchant.place.fullAddress,
  }
}

const subjectsOf = ({ opportunityId }: Order) => {
  const { sign } = opportunities.get(opportunityId).terms
  return `${sign?.storeSignSubjectId} ${sign?.customerSignSubjectId}`
}

/** The contract that two parties sign once for all their orders. Each order for excavators has its own. */
export function frameworkOf(order: Order) {
  const { contract } = order.signed
  if (contract || merchants.get(order.merchantId).bizTypeCode === 6) return contract
  const subjects = subjectsOf(order)
  return (
    orders
      .all()
      // Until the company takes over, only a person has signed.
      .filter((other) => other.staged?.status !== 1 && subjectsOf(other) === subjects)
      .find(({ signed }) => signed.contract)?.signed.contract
  )
}

/** Somebody on an order's side: the customer himself, or one whom he has named. */
export type ActingPerson = Customer | AuthorizedPerson

export const isSigner = (person: ActingPerson): person is Customer => !('customerId' in person)

export const actingPerson = (id?: Key): ActingPerson | undefined => customers.find(id) ?? authorizers.find(id)

/** Who may act for a customer on new orders. */
export const actingFor = (customer: Customer): ActingPerson[] => [
  customer,
  ...authorizers.all().filter(({ customerId, isDeleted }) => customerId === customer.id && !isDeleted),
]

/** A person as the app gets him. */
export const authorizerRecord = (person: ActingPerson): Authorizer => ({
  id: person.id,
  customerId: isSigner(person) ? person.id : person.customerId,
  authorizerName: person.name,
  authorizerIdNumber: person.idCardNo,
  authorizerPhone: person.phone,
  signatoryFlag: isSigner(person),
  checkFlag: person.verified,
})

/** Who acts for the customer on an order; the first one signs the contract. */
export const authorizersOf = ({ authorizerIds }: Pick<Order, 'authorizerIds'>) =>
  listOf(authorizerIds.map(actingPerson)).map((person, index) => ({
    ...authorizerRecord(person),
    contractSignerFlag: index === 0,
  }))
