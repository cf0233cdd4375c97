import dayjs from 'dayjs'
import type { SiteContact } from '@/components/business/dispatch/FormDistributionContact'
import type { FormValues } from '@/kit/form/types'
import type {
  AddressRecord,
  AvailableDevice,
  ExcavatorExitDispatch,
  Id,
  LoadContact,
  Sparse,
} from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { CUSTOMER_COLLECTS } from './entry'

export const BACK = 'BACK_WAREHOUSE'
export const STAY = 'STAY_IN_PROJECT'
export const OTHER = 'OTHER'

type Contact = SiteContact & Sparse<{ id: Id }>

/** The fields of each machine carry its place in the list. */
export type ExitValues = {
  [name: `availableDevice${number}`]: AvailableDevice | null | undefined
  [name: `destinationType${number}`]: string | null | undefined
  [name: `loadingAddress${number}`]: AddressRecord | null | undefined
  [name: `${'loadingContacts' | 'unloadingContactsInput'}${number}`]: Contact | null | undefined
  [name: `loadingTime${number}`]: string | undefined
  [name: `unloadingContacts${number}`]: Id | null | undefined
  [name: `${'logisticsCarNo' | 'driverName' | 'driverPhone'}${number}`]: string | undefined
}

export const exitDevices = ({ exitDispatchDevices }: ExcavatorExitDispatch) => listOf(exitDispatchDevices)

export const exitPlaces = (info: ExcavatorExitDispatch) => exitDevices(info).map((_, place) => place)

export const peopleOptions = (people: LoadContact[] | null | undefined) =>
  listOf(people).map((person) => ({
    ...person,
    label: `${person.userName ?? ''} ${person.contactsPhone ?? ''}`,
  }))

const siteOf = ({ sourceLocation }: ExcavatorExitDispatch) => ({
  ...sourceLocation,
  fullAddress: sourceLocation?.fullAddress ?? '',
})

/** The address that belongs to a destination; none where the user chooses it on the map. */
function addressFor(info: ExcavatorExitDispatch, place: number, type: unknown) {
  if (type === BACK) {
    const warehouse = exitDevices(info)[place]?.targetLocation
    return warehouse?.fullAddress ? warehouse : undefined
  }
  return type === STAY ? siteOf(info) : undefined
}

/** What the address field says once a machine has its destination. An address that the server lacks is typed. */
export function addressConfig(info: ExcavatorExitDispatch, place: number, type: unknown) {
  const isLocked = Boolean(addressFor(info, place, type))
  return {
    disabled: isLocked,
    helpText: isLocked && type === BACK ? '该位置将作为物流到达地址' : undefined,
  }
}

export const addressConfigs = (info: ExcavatorExitDispatch, place: number, type: unknown) => ({
  [`loadingAddress${place}`]: addressConfig(info, place, type),
})

/** What a destination fills in. */
export function valuesFor(
  info: ExcavatorExitDispatch,
  place: number,
  type: unknown,
  people: LoadContact[] | null | undefined,
) {
  const values: ExitValues = {}
  const address = addressFor(info, place, type)
  const [first] = listOf(people)
  if (address) values[`loadingAddress${place}`] = address
  if (type === BACK && first) values[`unloadingContacts${place}`] = first.userId
  return values
}

/** The first of the merchant's people takes the machines that return to a warehouse, where nobody else was named. */
export function unloadersFor(info: ExcavatorExitDispatch, values: ExitValues, people: LoadContact[]) {
  const named: ExitValues = {}
  for (const place of exitPlaces(info)) {
    const isWaiting =
      values[`destinationType${place}`] === BACK && values[`unloadingContacts${place}`] == null
    if (isWaiting) named[`unloadingContacts${place}`] = people[0]?.userId
  }
  return named
}

/** When machines are loaded unless somebody says otherwise: as their stay on the site ends. */
export function defaultLoadingDay(info: ExcavatorExitDispatch) {
  const { stayProjectSite, estimatedLeaseEndDate, estimatedStayDay, latestLeaveDate } = info
  const day =
    stayProjectSite && estimatedLeaseEndDate
      ? dayjs(estimatedLeaseEndDate).add(numberOf(estimatedStayDay), 'day')
      : dayjs(latestLeaveDate || null)
  return day.isValid() ? day.format('YYYY-MM-DD') : ''
}

/** What the form starts with: the notice, and where the server would send each machine. */
export function exitStart(info: ExcavatorExitDispatch): FormValues & ExitValues {
  const { exitDispatchDevices, ...exitInfo } = info
  const { contactId: id, contactName: name, contactPhone: phone } = info
  const devices = exitDevices(info)
  const lines = devices.map(({ tags, deviceInstance, destinationType }, place) => ({
    [`targetDevice${place}`]: listOf(tags),
    [`availableDevice${place}`]: deviceInstance,
    [`destinationType${place}`]: destinationType,
    [`loadingContacts${place}`]: name ? { id, name, phone } : undefined,
    [`loadingTime${place}`]: defaultLoadingDay(info),
    ...valuesFor(info, place, destinationType, []),
  }))
  return Object.assign({ exitInfo, count: devices.length }, ...lines)
}

function unloaderOf(values: ExitValues, place: number, people: LoadContact[] | null | undefined) {
  const type = values[`destinationType${place}`]
  if (type === BACK) {
    const chosen = values[`unloadingContacts${place}`]
    const person = listOf(people).find(({ userId }) => isSameId(userId, chosen))
    return {
      unloadContactId: person?.userId,
      unloadContactName: person?.userName,
      unloadContactPhone: person?.contactsPhone,
    }
  }
  const typed = values[`unloadingContactsInput${place}`]
  return type === OTHER
    ? { unloadContactId: '', unloadContactName: typed?.name, unloadContactPhone: typed?.phone }
    : {}
}

/** The machines with where they go, as they are sent. */
export function sentExit(
  info: ExcavatorExitDispatch,
  values: ExitValues,
  people: LoadContact[] | null | undefined,
) {
  const { contactId, contactName, contactPhone, dispatchExitOrderId } = info
  const { exitNoticeTicketId, noticeId, logisticsMethod } = info
  return {
    ...{ contactId, contactName, contactPhone, dispatchExitOrderId },
    ...{ exitNoticeTicketId, sourceLocation: siteOf(info), noticeId },
    exitDispatchDevices: exitDevices(info).map((device, place) => {
      const type = values[`destinationType${place}`]
      const loader = values[`loadingContacts${place}`]
      return {
        ...device,
        dispatchOrderId: device.dispatchExitOrderId,
        destinationType: type,
        loadContactId: loader?.id,
        loadContactName: loader?.name,
        loadContactPhone: loader?.phone,
        targetLocation: values[`loadingAddress${place}`],
        loadDate: values[`loadingTime${place}`],
        ...(type !== STAY &&
          logisticsMethod !== CUSTOMER_COLLECTS && {
            carNo: values[`logisticsCarNo${place}`],
            driverPhone: values[`driverPhone${place}`],
            driverName: values[`driverName${place}`],
          }),
        ...unloaderOf(values, place, people),
      }
    }),
  }
}
