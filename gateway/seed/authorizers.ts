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
  /** The customer himself, who signs: his own record says the rest of him. */
  isSigner: boolean
  /** Name and number have been found to belong together. */
  isVerified: boolean
  /** Offered for no further order; those that name him keep him. */
  isDeleted?: boolean
}

export const authorizers = new Collection<AuthorizedPerson>(17001, ofMerchant, (random) =>
  customers.all().flatMap(({ id: customerId, merchantId, name, phone, idCardNo, verified }, customerIndex) =>
    // Some have nobody yet, some more than an order takes.
    Array.from({ length: [2, 0, 3, 7][customerIndex % 4] ?? 0 }, (_, index) => {
      const isSigner = index === 0
      const other = { name: personName(random), idCardNo: idCardNumber(random) }
      return {
        merchantId,
        customerId,
        authorizerName: isSigner ? name : other.name,
        authorizerIdNumber: isSigner ? idCardNo : other.idCardNo,
        authorizerPhone: isSigner ? phone : phoneNumber(137, customerIndex * 10 + index),
        isSigner,
        isVerified: isSigner ? verified : index !== 4,
      }
    }),
  ),
)

/** A person as the app gets him. */
export function authorizerRecord({
  merchantId,
  isSigner,
  isVerified,
  isDeleted,
  ...person
}: AuthorizedPerson) {
  if (!isSigner) return { ...person, signatoryFlag: false, checkFlag: isVerified }
  const { name, phone, idCardNo, verified } = customers.get(person.customerId)
  return {
    ...person,
    authorizerName: name,
    authorizerIdNumber: idCardNo,
    authorizerPhone: phone,
    signatoryFlag: true,
    checkFlag: verified,
  }
}
