import { Collection, ofMerchant, partOf, type Key } from '../store'
import { daysAgo } from '../time'
import { customers } from './customers'
import { EXCAVATOR_MERCHANT, STORE_MERCHANT } from './merchants'
import { farPlace, placeAt, places, type Place } from './places'

/** A construction site of a customer; its codes are those of the dictionaries. */
export type Project = {
  id: Key
  merchantId: Key
  name: string
  /** None yet, when the store has entered the site by itself. */
  customerId?: Key
  salesId: Key
  place: Place
  projectType: string
  buildingCategory: string
  constructionStage: string
  ownerType: string
  generalContractorType: string
  /** 1: key project */
  markStatus: number
  createTime: string
}

/** What is built, and as which of the dictionary's categories. */
const works: [name: string, ...categories: string[]][] = [
  ['厂房', 'FACTORY_STEEL', 'FACTORY_CONCRETE'],
  ['二期厂房', 'FACTORY_STEEL', 'FACTORY_CONCRETE'],
  ['物流园', 'WAREHOUSE', 'COLD_STORE'],
  ['数据中心', 'OFFICE'],
  ['住宅小区', 'HOUSING', 'APARTMENT'],
  ['商业综合体', 'MALL'],
  ['学校扩建', 'SCHOOL'],
  ['医院住院楼', 'HOSPITAL'],
  ['地铁车辆段', 'FACTORY_CONCRETE'],
  ['研发楼', 'OFFICE'],
]

export const projects = new Collection<Project>(8001, ofMerchant, (random) =>
  Array.from({ length: 62 }, (_, index) => {
    const merchantId = index < 50 ? STORE_MERCHANT : EXCAVATOR_MERCHANT
    const customer = random.pick(partOf(customers, merchantId))
    // Works and places turn at different speeds, so that no name comes twice.
    const place = index === 48 ? farPlace : placeAt(index)
    const turn = index + 3 * Math.floor(index / places.length)
    const [work, ...categories] = works[turn % works.length]!
    return {
      merchantId,
      name: `${place.addressTitle}${work}项目`,
      customerId: customer.id,
      salesId: customer.salesId,
      // Sites near one another are not on top of one another.
      place: {
        ...place,
        lng: Number((place.lng + random.next() * 0.03 - 0.015).toFixed(6)),
        lat: Number((place.lat + random.next() * 0.03 - 0.015).toFixed(6)),
      },
      projectType: random.pick(['NEW_BUILDING', 'REBUILDING', 'MAINTENANCE']),
      buildingCategory: random.pick(categories),
      constructionStage: random.pick([
        'FOUNDATION',
        'STRUCTURE',
        'STEEL',
        'FACADE',
        'INSTALLATION',
        'DECORATION',
      ]),
      ownerType: random.pick(['PRIVATE', 'STATE', 'FOREIGN', 'GOVERNMENT']),
      generalContractorType: random.pick(['CENTRAL', 'PROVINCIAL', 'PRIVATE']),
      markStatus: random.chance(0.2) ? 1 : 0,
      // Older than all that is rented there, but not than its customer.
      createTime: [
        daysAgo(random.int(100, 500), random.int(9, 18)),
        `${customer.createTime.slice(0, 10)} 19:00:00`,
      ].sort()[1]!,
    }
  }),
)
