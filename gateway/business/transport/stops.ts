import dayjs from 'dayjs'
import { kilometres } from '../../platform/kilometres'
import { accounts, staffOf } from '../../records/accounts'
import { machines } from '../../records/machines'
import { notices, type Notice } from '../../records/notices'
import type { CarrierOrder, Stop, Transport } from '../../records/transports'
import type { Key } from '../../store'
import { TIME } from '../../time'
import { partiesOf } from '../notices/noticeRecord'
import { standOf, yardOf, type Yard } from '../machines/yards'

type Point = { lat: number | string; lng: number | string }

/** The minutes that a loaded lorry needs. */
export const minutesBetween = (from: Point, to: Point) => Math.round(20 + kilometres(from, to) * 1.8)

export const shift = (time: string, minutes: number) => dayjs(time).add(minutes, 'minute').format(TIME)

/** Who is in a yard when a lorry comes. */
function keeperOf(yard: Yard) {
  const staff = staffOf(yard.merchantId)
  const known = 'keeperId' in yard ? accounts.find(yard.keeperId) : undefined
  const { name, phone } = known ?? staff.find(({ role }) => role === 'warehouse') ?? staff[0]!
  return { contacts: name, phone }
}

/** Where one of a notice's machines is fetched, or is to go. */
export function stopOf({ loaders }: Notice, machineId: Key): Stop {
  const machine = machines.get(machineId)
  const { name, place } = standOf(machine)
  return { name, place, ...(loaders?.[machineId] ?? keeperOf(yardOf(machine))) }
}

/** Machines that are moved between the site and the merchant's places. */
export type Trip = Pick<Transport, 'noticeId' | 'machineIds' | 'stops'> & Pick<CarrierOrder, 'siteTime'>

const sitePlace = ({ noticeId }: Trip) => partiesOf(notices.get(noticeId)).project.place

/** The merchant's places on the way, the farthest first. They follow the machines until the driver is there. */
export function stopsOf(trip: Trip): Stop[] {
  const { noticeId, machineIds, stops } = trip
  const site = sitePlace(trip)
  return (stops ?? machineIds.map((id) => stopOf(notices.get(noticeId), id))).toSorted(
    (one, other) => kilometres(other.place, site) - kilometres(one.place, site),
  )
}

const each = (texts: string[]) => [...new Set(texts)]

export const yardsOn = (trip: Trip) => each(stopsOf(trip).map(({ name }) => name)).join('、')

/** Screens have room for one place of the merchant's: where there are several, it names them all. */
function yardEnd(trip: Trip): Omit<Stop, 'name'> {
  const stops = stopsOf(trip)
  const { place } = stops[0]!
  const [names, contacts, phones] = (['name', 'contacts', 'phone'] as const).map((key) =>
    each(stops.map((stop) => stop[key])),
  )
  const addressTitle = names!.join('、')
  const several = { districtName: '', fullAddress: addressTitle }
  return {
    contacts: contacts!.join('、'),
    phone: phones![1] ? '' : phones![0]!,
    place: { ...place, addressTitle, ...(names![1] && several) },
  }
}

/** In kilometres. */
export const wayOf = (trip: Trip) => kilometres(stopsOf(trip)[0]!.place, sitePlace(trip))

/** Where, from whom and until when the machines are fetched and brought. */
export function routeOf(trip: Trip) {
  const notice = notices.get(trip.noticeId)
  const { kind, time, leavingTime } = notice
  const { project, receiver } = partiesOf(notice)
  const yard = yardEnd(trip)
  const minutes = minutesBetween(yard.place, project.place)
  const isEntry = kind === 'ENTER_NOTICE'
  const siteTime = trip.siteTime ?? leavingTime ?? time
  const yardTime = shift(siteTime, isEntry ? -minutes : minutes)
  const site = { contacts: receiver.personName, phone: receiver.phoneNo, place: project.place }
  const [from, to] = isEntry ? [yard, site] : [site, yard]
  // Some screens show the address, others the title: everybody reads the same name.
  const named = ({ place }: typeof site) => ({ ...place, address: place.addressTitle })
  return {
    minutes,
    distanceStr: `${wayOf(trip).toFixed(1)}公里`,
    loadingInfo: {
      contacts: from.contacts,
      phone: from.phone,
      loadingTime: isEntry ? yardTime : siteTime,
      loadingAddress: named(from),
    },
    unloadingInfo: {
      contacts: to.contacts,
      phone: to.phone,
      unloadingTime: isEntry ? siteTime : yardTime,
      unloadingAddress: named(to),
    },
  }
}

/** One trip for each place where a notice's machines come from or go to, the farthest first. */
export function tripsOf(notice: Notice): Trip[] {
  const placeOf = (id: Key) => stopOf(notice, id).name
  return each(notice.machineIds.map(placeOf))
    .map((name) => ({
      noticeId: notice.id,
      machineIds: notice.machineIds.filter((id) => placeOf(id) === name),
    }))
    .toSorted((one, other) => wayOf(other) - wayOf(one))
}
