import { Collection, ofMerchant, partOf, type Key } from '../store'
import { daysAgo } from '../time'
import { customers, enterprises, type Customer } from './customers'
import { EXCAVATOR_MERCHANT, STORE_MERCHANT } from './merchants'
import { merchantSubjects } from './merchantSubjects'
import { orders } from './orders'

/** Money that came into a merchant's bank account, from whom he has to find out what it is for. */
export type Transfer = {
  id: Key
  merchantId: Key
  /** In whose name the account is. */
  subjectId: Key
  /** In yuan. */
  amount: number
  payer: string
  accountNo: string
  postscript: string
  time: string
  /** Companies that it may be for. */
  lessees: string[]
  /** It serves what it was paid for. */
  isLinked?: boolean
}

const isRenting = ({ id }: Customer) => orders.all().some(({ customerId }) => customerId === id)

const nameOf = ({ enterpriseIds, name }: Customer) => enterprises.find(enterpriseIds[0])?.name ?? name

/** What the payers wrote, and whether their names say for whom they paid. */
const notes: [postscript: string, guess: 'lessee' | 'stranger' | 'none'][] = [
  ['设备租金', 'lessee'],
  ['工程款', 'none'],
  ['往来款', 'none'],
  ['货款', 'stranger'],
  ['11月租赁费', 'lessee'],
  ['', 'none'],
]

export const transfers = new Collection<Transfer>(79001, ofMerchant, (random) =>
  [STORE_MERCHANT, EXCAVATOR_MERCHANT].flatMap((merchantId) => {
    const [subject] = partOf(merchantSubjects, merchantId)
    const own = partOf(customers, merchantId)
    const known = own.filter(isRenting)
    const names = known.map(nameOf)
    const strangers = own.filter((customer) => !names.includes(nameOf(customer)))
    if (!subject) return []
    return notes.map(([postscript, guess], index) => {
      const payer = random.pick(guess === 'stranger' && strangers.length ? strangers : known)
      return {
        merchantId,
        subjectId: subject.id,
        amount: random.int(200_000, 900_000) / 100,
        payer: guess === 'none' ? `${payer.name}（个人）` : nameOf(payer),
        accountNo: `6217${random.digits(12)}`,
        postscript,
        time: daysAgo(index + 1, 11),
        lessees: guess === 'none' ? [] : [nameOf(payer)],
      }
    })
  }),
)
