import { Collection, ofMerchant, type Key } from '../store'
import { authorizers } from './authorizers'
import { customers } from './customers'

/** Somebody on a customer's side who can be asked for the money that is owed. */
export type Debtor = {
  id: Key
  merchantId: Key
  customerId: Key
  name: string
  phone: string
  /** A code of the dictionary; 99 stands for a job described in words. */
  job: string
  jobOther: string
}

const jobs = ['2', '3', '4', '99']

/** People who may act for a customer can be asked for its debts too. */
export const debtors = new Collection<Debtor>(19001, ofMerchant, () =>
  customers.all().flatMap(({ id, merchantId, name, phone }, customerIndex) => {
    const named = authorizers.all().filter(({ customerId }) => customerId === id)
    const people = [
      { name, phone, job: '1' },
      ...named.slice(0, 3).map((person, index) => ({
        name: person.name,
        phone: person.phone,
        job: jobs[index + (customerIndex % 2)] ?? '2',
      })),
    ]
    return people.slice(customerIndex % 5 ? 0 : people.length).map((person) => ({
      ...person,
      merchantId,
      customerId: id,
      jobOther: person.job === '99' ? '现场调度' : '',
    }))
  }),
)
