import { Collection, ofMerchant, partOf, type Key } from '../store'
import { daysAgo } from '../time'
import { customers, enterprises, type Customer } from './customers'
import { machines } from './machines'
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

/** Only who has machines at work can have paid for a site. */
const isRenting = ({ id }: Customer) =>
  machines
    .all()
    .some(({ orderId, status }) => status === 'inService' && orders.find(orderId)?.customerId === id)

const nameOf = ({ enterpriseIds, name }: Customer) => enterprises.find(enterpriseIds[0])?.name ?? name

/** What the payers wrote, and whether their names say for whom they paid. */
const notes: [postscript: string, isNamed: boolean][] = [
  ['设备租金', true],
  ['工程款', false],
  ['往来款', false],
  ['货款', false],
  ['11月租赁费', true],
  ['', false],
]

export const transfers = new Collection<Transfer>(79001, ofMerchant, (random) =>
  [STORE_MERCHANT, EXCAVATOR_MERCHANT].flatMap((merchantId) => {
    const [subject] = partOf(merchantSubjects, merchantId)
    const renting = partOf(customers, merchantId).filter(isRenting)
    if (!subject) return []
    return notes.map(([postscript, isNamed], index) => {
      const payer = random.pick(renting)
      return {
        merchantId,
        subjectId: subject.id,
        amount: random.int(200_000, 900_000) / 100,
        payer: isNamed ? nameOf(payer) : `${payer.name}（个人）`,
        accountNo: `6217${random.digits(12)}`,
        postscript,
        time: daysAgo(index + 1, 11),
        lessees: isNamed ? [nameOf(payer)] : [],
      }
    })
  }),
)
