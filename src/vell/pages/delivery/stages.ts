import type { CarriedLine, TransportWorkOrder } from '@/services/apis/types'
import { ARRIVE_LOAD_PRE_LOADED, AUTH } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'

const { loadClock, loading, unloadClock } = AUTH.order.delivery

/** What the driver does next, by the server's stage. */
const slides = new Map([
  ['PENDING', { label: '到达装车地', authority: loadClock.value }],
  ['ARRIVE_LOAD_CLOCKED', { label: '前往卸货地', authority: loading.value }],
  ['ARRIVE_LOAD_LOADED', { label: '到达卸货地', authority: unloadClock.value }],
])

export const slideOf = ({ stage }: TransportWorkOrder) => slides.get(stage ?? '')

export const isExitOf = ({ noticeType }: TransportWorkOrder) => noticeType === 'EXIT_NOTICE'

const loadedOn = ({ deviceInstances }: CarriedLine) =>
  listOf(deviceInstances).filter(({ loaded }) => loaded).length

/** How many machines are on the vehicle, and how many have to be. */
export function loadedOf({ deviceCustomerSellItems }: TransportWorkOrder) {
  const lines = listOf(deviceCustomerSellItems)
  return {
    loaded: lines.reduce((sum, line) => sum + loadedOn(line), 0),
    total: lines.reduce((sum, { num }) => sum + numberOf(num), 0),
  }
}

const isAllLoaded = ({ deviceCustomerSellItems }: TransportWorkOrder) =>
  Array.isArray(deviceCustomerSellItems) &&
  listOf(deviceCustomerSellItems).every((line) => loadedOn(line) === numberOf(line.num))

/**
 * The stage that the driver sees: the server does not know that a vehicle is full before it departs. Whoever takes
 * machines off a site in the store's name has inspected each of them, and scans none.
 */
export function displayStageOf(detail: TransportWorkOrder) {
  if (detail.stage !== 'ARRIVE_LOAD_CLOCKED') return detail.stage ?? ''
  const isReady = detail.driverDelivery && isExitOf(detail) ? !detail.isCheckButton : isAllLoaded(detail)
  return isReady ? ARRIVE_LOAD_PRE_LOADED : detail.stage
}

const verifiedStages = {
  entry: ['ARRIVE_UNLOAD_CLOCKED', 'COMPLETED'],
  exit: ['ARRIVE_LOAD_LOADED', 'ARRIVE_UNLOAD_CLOCKED', 'COMPLETED'],
}

/** The driver has inspected the machines in the store's name: now the customer confirms. */
export function isVerifiedOf(detail: TransportWorkOrder) {
  const stages = isExitOf(detail) ? verifiedStages.exit : verifiedStages.entry
  return Boolean(detail.driverDelivery) && !detail.isCheckButton && stages.includes(detail.stage ?? '')
}
