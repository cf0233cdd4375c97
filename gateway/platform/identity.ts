import { authorizers } from '../seed/authorizers'
import { customers } from '../seed/customers'

const factors = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2]

/** The last character of a number follows from the others; the old ones with 15 digits have none. */
function isNumber(text: string) {
  if (text.length === 15) return true
  const sum = factors.reduce((total, factor, index) => total + factor * Number(text[index]), 0)
  return text.length === 18 && '10X98765432'[sum % 11] === text[17]?.toUpperCase()
}

/** Whether an identity number can be that person's: the registers of the state know one name for each. */
export const belongsTo = (name: string, number: string) =>
  isNumber(number) &&
  customers.all().every((person) => person.idCardNo !== number || person.name === name) &&
  authorizers.all().every((person) => person.authorizerIdNumber !== number || person.authorizerName === name)
