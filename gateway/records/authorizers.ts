import { Collection, ofMerchant, type Key } from '../store'
import { customers } from './customers'
import { idCardNumber, misread, personName, phoneNumber } from './names'

/** Somebody whom a customer allows to act for him on orders, beside the customer himself, who signs. */
export type AuthorizedPerson = {
  id: Key
  merchantId: Key
  customerId: Key
  name: string
  idCardNo: string
  phone: string
  /** Name and number have been found to belong together. */
  verified: boolean
  /** Offered for no further order; those that name him keep him. */
  isDeleted?: boolean
}

export const authorizers = new Collection<AuthorizedPerson>(17001, ofMerchant, (random) =>
  customers.all().flatMap(({ id: customerId, merchantId }, customerIndex) =>
    // Some have named nobody yet, some more than an order takes.
    Array.from({ length: [1, 0, 2, 6][customerIndex % 4] ?? 0 }, (_, index) => {
      const [name, idCardNo] = [personName(random), idCardNumber(random)]
      const verified = index !== 3
      return {
        merchantId,
        customerId,
        name,
        idCardNo: verified ? idCardNo : misread(idCardNo),
        phone: phoneNumber(137, customerIndex * 10 + index),
        verified,
      }
    }),
  ),
)
