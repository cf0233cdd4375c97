import { isIdCardNumber } from '@/services/isIdCardNumber'
import { authorizers } from '../records/authorizers'
import { customers } from '../records/customers'

const known = () => [...customers.all(), ...authorizers.all().filter(({ isDeleted }) => !isDeleted)]

/** Whether an identity number can be that person's: the registers of the state know one name for each. */
export const belongsTo = (name: string, number: string) =>
  isIdCardNumber(number) &&
  known().every((person) => !person.verified || person.idCardNo !== number || person.name === name)
