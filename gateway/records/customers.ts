import type { FileRecord } from '@/services/apis/types'
import { Collection, ofMerchant, type Key } from '../store'
import { daysAgo } from '../time'
import { isSeller, staffOf } from './accounts'
import { merchantCompanies } from './merchantCompanies'
import { EXCAVATOR_MERCHANT, STORE_MERCHANT } from './merchants'
import type { TaxpayerKind } from './merchantSubjects'
import { creditCode, idCardNumber, misread, personName, phoneNumber } from './names'
import { placeAt, type Place } from './places'

/** A company that a merchant deals with or signs for: those of its customers, and its own. */
export type Enterprise = {
  id: Key
  merchantId: Key
  name: string
  creditCode: string
  legalPerson: string
  /** 1 unverified, 2 verified, 3 expired, 4 expiring, 5 being verified */
  authStatus: number
  taxpayerKind: TaxpayerKind
  place: Place
}

/** The person whom the store deals with. */
export type Customer = {
  id: Key
  merchantId: Key
  name: string
  phone: string
  idCardNo: string
  /** Name and number have been found to belong together. */
  verified: boolean
  /** 1 key customer, 2 not */
  keyCustomer: number
  creditRating: string
  generalContractor: boolean
  customerType: string
  customerSource: string
  /** The member of staff who looks after the customer. */
  salesId: Key
  enterpriseIds: Key[]
  /** Photos of the companies' business licences, by company. */
  licences?: Record<string, FileRecord | null | undefined>
  /** Photos of the identity card. */
  card?: { front?: FileRecord | null; back?: FileRecord | null }
  /** Who looked after the customer before, and until when; the first one first. */
  formerSales?: { salesId: Key; until: string }[]
  place: Place
  createTime: string
  updateTime: string
}

const towns = ['武汉', '湖北', '江城', '楚天', '光谷']
const words =
  '宏达 中南 建兴 恒信 鼎盛 长江 汉正 新城 华源 瑞丰 同济 金盾 东湖 天宇 万安 泰和 众诚 永固 远大 立业'.split(
    ' ',
  )
const trades = ['建筑工程', '钢结构工程', '机电安装', '装饰工程', '建设集团', '消防工程', '幕墙工程']

const STORE_CUSTOMERS = 66
const EXCAVATOR_CUSTOMERS = 16
const CUSTOMER_COMPANIES = 56

export const enterprises = new Collection<Enterprise>(6001, ofMerchant, (random) => [
  ...Array.from({ length: CUSTOMER_COMPANIES }, (_, index): Omit<Enterprise, 'id'> => ({
    merchantId: index < 46 ? STORE_MERCHANT : EXCAVATOR_MERCHANT,
    // Words and trades turn at different speeds, so that no name comes twice.
    name: `${towns[index % 5]}${words[index % 20]}${trades[index % 7]}有限公司`,
    creditCode: creditCode(random),
    legalPerson: personName(random),
    authStatus: random.pick([2, 2, 2, 2, 1, 3, 4, 5]),
    taxpayerKind: index % 5 ? 1 : 2,
    place: placeAt(random.int(0, 19)),
  })),
  ...merchantCompanies.map((company) => ({
    ...company,
    creditCode: creditCode(random),
    legalPerson: personName(random),
    authStatus: 2,
    place: placeAt(random.int(0, 19)),
  })),
])

export const customers = new Collection<Customer>(7001, ofMerchant, (random) => {
  return Array.from({ length: STORE_CUSTOMERS + EXCAVATOR_CUSTOMERS }, (_, index) => {
    const excavators = index >= STORE_CUSTOMERS
    const merchantId = excavators ? EXCAVATOR_MERCHANT : STORE_MERCHANT
    const companies = enterprises
      .all()
      .slice(0, CUSTOMER_COMPANIES)
      .filter((company) => company.merchantId === merchantId)
    const age = random.int(3, 700)
    const staff = staffOf(merchantId).filter(isSeller)
    // One customer in six has changed hands, some of them several times.
    const changes = index % 6 ? 0 : 1 + (index % 5)
    const [name, idCardNo, verified] = [personName(random), idCardNumber(random), random.chance(0.7)]
    const customer = {
      merchantId,
      name,
      phone: phoneNumber(139, index + 1),
      idCardNo: verified ? idCardNo : misread(idCardNo),
      verified,
      keyCustomer: random.chance(0.2) ? 1 : 2,
      creditRating: random.pick(['A', 'A', 'B', 'B', 'B', 'C', 'C', 'D', 'R']),
      generalContractor: random.chance(0.3),
      customerType: excavators
        ? random.pick(['EXCAVATOR_PERSON', 'EXCAVATOR_GENERAL_ENTERPRISE', 'EXCAVATOR_STATE_ENTERPRISE'])
        : random.pick(['GENERAL_CONTRACTOR', 'SUBCONTRACTOR', 'LABOUR_TEAM', 'OWNER', 'PEER']),
      customerSource: random.pick(['VISIT', 'REFERRAL', 'PLATFORM', 'CALL', 'OLD_CUSTOMER']),
      salesId: random.pick(staff).id,
      // One in eight rents as a private person.
      enterpriseIds: random.chance(0.125) ? [] : [random.pick(companies).id],
      place: placeAt(random.int(0, 19)),
      createTime: daysAgo(age, random.int(9, 18), random.int(0, 59)),
      updateTime: daysAgo(random.int(0, age), random.int(9, 18), random.int(0, 59)),
    }
    const owner = staff.findIndex(({ id }) => id === customer.salesId)
    return {
      ...customer,
      // Each has taken him over from another.
      formerSales: Array.from({ length: changes }, (_, turn) => ({
        salesId: staff[(owner + changes - turn) % staff.length]!.id,
        until: daysAgo(Math.floor((age * (changes - turn)) / (changes + 1))),
      })),
      ...(customer.customerType === 'EXCAVATOR_PERSON' && { enterpriseIds: [] }),
    }
  })
})
