import { Collection } from '../store'
import { customers } from './customers'
import { idCardNumber, personName, phoneNumber } from './names'

/** Somebody who may act for a customer on its orders. */
export type AuthorizedPerson = {
  id: string
  customerId: string
  authorizerName: string
  authorizerIdNumber: string
  authorizerPhone: string
}

export const authorizers = new Collection<AuthorizedPerson>(17001, (random) =>
  customers.all().flatMap(({ id }, index) =>
    // Some have nobody yet, some more than an order takes.
    Array.from({ length: [2, 0, 3, 7][index % 4] ?? 0 }, (_, place) => ({
      customerId: id,
      authorizerName: personName(random),
      authorizerIdNumber: idCardNumber(random),
      authorizerPhone: phoneNumber(137, index * 10 + place),
    })),
  ),
)
