// What was agreed for an order: its lines, each at its own price, and its terms. Launches, dispatch, bills, papers and
// screens ask here.
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { recordIn } from '@/services/recordIn'
import type { Notice } from '../../records/notices'
import { spuOf } from '../../records/machines'
import { opportunities, type Demand } from '../../records/opportunities'
import type { Order } from '../../records/orders'
import type { Key } from '../../store'
import { demandLine } from '../sales/demandLine'

/** So many machines of one type at one price. An order may have two lines of the same type. */
export type AgreedLine = Demand & { id: string }

export const linesOf = ({ id, lines }: Pick<Order, 'id' | 'lines'>): AgreedLine[] =>
  lines.map((line, index) => ({ ...line, id: `${id}${index + 1}` }))

/** The day for which a line's machines are wanted. Excavators' lines have one each, and the order goes by the first. */
export const entryDayOf = ({ entryDate }: Pick<Order, 'entryDate'>, { lease }: Demand) =>
  (lease?.entryDate || entryDate).slice(0, 10)

type Agreed = Pick<Order, 'opportunityId' | 'contractTerms'>

/** As the contract has them, else as they were approved with the quote. */
export const termsOf = ({ opportunityId, contractTerms }: Agreed) =>
  contractTerms ?? opportunities.get(opportunityId).terms

/** The line by which a machine on a notice is rented: the one it was chosen for, else the one of its type. */
export function lineWith(order: Order, { lines, lineIds }: Notice, machineId: Key) {
  const agreed = linesOf(order)
  const lineId = lineIds?.[machineId] ?? lines.find(({ spuId }) => spuId === spuOf(machineId))?.lineId
  return agreed.find(({ id }) => id === lineId) ?? agreed[0]!
}

/** How long a machine may work each month, and what an hour beyond that costs. */
export function overtimeOf({ lease, taxMonthPrice }: Demand) {
  const { deviceWorkingHours, deviceOvertimeFee } = recordIn(lease?.extInfo)
  const hours = numberOf(deviceWorkingHours) || 260
  return { hours, fee: lease ? numberOf(deviceOvertimeFee) : Math.floor(taxMonthPrice / hours) }
}

/** What else was agreed, in the customer's words and the store's. */
export function specialsOf(order: Order) {
  const { settlementTerm, extInfo } = termsOf(order)
  const { specialContents } = recordIn(extInfo)
  return (
    order.addenda?.specialContents || String(specialContents || settlementTerm?.specialAgreementContent || '')
  )
}

const textsOf = (value: unknown) => (Array.isArray(value) ? value.map(String) : [])

/** What was agreed about a line's machines beyond their price. */
export function wishesFor({ addenda }: Order, line: AgreedLine) {
  const { id, lease } = line
  const { deviceTags, otherAccessories, preDeviceInstanceSN } = recordIn(lease?.extInfo)
  const { spuName, spuMapping } = demandLine(line)
  const [sku] = listOf(listOf(spuMapping?.mappings)[0]?.skuList)
  return {
    /** An excavator is ordered by the first model of its line, though others may do. */
    skuId: sku?.skuId,
    name: sku?.skuName ?? spuName,
    tags: textsOf(deviceTags),
    accessories: addenda?.accessories[id] ?? String(otherAccessories ?? ''),
    /** The number of the machine that the customer wants. */
    preferred: String(preDeviceInstanceSN ?? ''),
  }
}

/** The same for all lines, by their ids. */
export const wishesOf = (order: Order) =>
  new Map(linesOf(order).map((line) => [line.id, wishesFor(order, line)]))

/** The terms by which a machine on a notice is rented, in a few words each. */
export const tagsWith = (order: Order, notice: Notice, machineId: Key) =>
  wishesFor(order, lineWith(order, notice, machineId)).tags
