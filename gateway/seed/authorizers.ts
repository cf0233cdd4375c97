import { Collection, ofMerchant, type Key } from '../store'
import { customers } from './customers'
import { idCardNumber, personName, phoneNumber } from './names'

/** Somebody who may act for a customer on its orders. */
export type AuthorizedPerson = {
  id: Key
  merchantId: Key
  customerId: Key
  authorizerName: string
  authorizerIdNumber: string
  authorizerPhone: string
}

export const authorizers = new Collection<AuthorizedPerson>(17001, ofMerchant, (random) =>
  customers.all().flatMap(({ id, merchantId }, index) =>
    // Some have nobody yet, some more than an order takes.
    Array.from({ length: [2, 0, 3, 7][index % 4] ?? 0 }, (_, place) => ({
      merchantId,
      customerId: id,
      authorizerName: personName(random),
      authorizerIdNumber: idCardNumber(random),
      authorizerPhone: phoneNumber(137, index * 10 + place),
    })),
  ),
)
