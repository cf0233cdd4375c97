import { authorizerRecord, authorizers } from '../seed/authorizers'
import { customers, enterprises } from '../seed/customers'
import { merchants } from '../seed/merchants'
import { merchantSubjects } from '../seed/merchantSubjects'
import { opportunities } from '../seed/opportunities'
import type { Order } from '../seed/orders'
import type { Key } from '../store'

/** The customer's company, or himself as a person. */
export function lesseeOf(order: Order) {
  const { sign } = opportunities.get(order.opportunityId).terms
  const customer = customers.get(order.customerId)
  const enterprise = enterprises.find(String(sign?.customerSignSubjectId) as Key)
  return {
    customer,
    nature: enterprise ? 'ENTERPRISE' : 'PERSONAL',
    name: enterprise?.name ?? customer.name,
    number: enterprise?.creditCode ?? customer.idCardNo,
    legalPerson: enterprise?.legalPerson,
    address: (enterprise ?? customer).place.fullAddress,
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
    number: company?.creditCode,
    legalPerson: company?.legalPerson,
    address: subject?.address ?? merchant.place.fullAddress,
  }
}

/** Who acts for the customer; the first one signs the contract. */
export const authorizersOf = ({ authorizerIds }: Pick<Order, 'authorizerIds'>) =>
  authorizerIds.flatMap((id, index) => {
    const person = authorizers.find(id)
    return person ? { ...authorizerRecord(person), contractSignerFlag: index === 0 } : []
  })
