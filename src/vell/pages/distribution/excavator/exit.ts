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
import { momentOf } from '@/services/dates'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { CUSTOMER_COLLECTS } from './entry'
import type { Machines } from './lines'

export const BACK = 'BACK_WAREHOUSE'
export const STAY = 'STAY_IN_PROJECT'
export const OTHER = 'OTHER'

type Contact = SiteContact & Sparse<{ id: Id }>

/** The name of a machine's field ends with the machine's index in the list. */
export type ExitValues = Machines & {
  [name: `availableDevice${number}`]: AvailableDevice | null | undefined
  [name: `destinationType${number}`]: string | null | undefined
  [name: `loadingAddress${number}`]: AddressRecord | null | undefined
  [name: `${'loadingContacts' | 'unloadingContactsInput'}${number}`]: Contact | null | undefined
  [name: `loadingTime${number}`]: string | undefined
  [name: `unloadingContacts${number}`]: Id | null | undefined
  [name: `${'logisticsCarNo' | 'driverName' | 'driverPhone'}${number}`]: string | undefined
}

export const exitDevices = ({ exitDispatchDevices }: ExcavatorExitDispatch) => listOf(exitDispatchDevices)

export const exitIndexes = (info: ExcavatorExitDispatch) => exitDevices(info).map((_, index) => index)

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
function addressFor(info: ExcavatorExitDispatch, index: number, type: unknown) {
  if (type === BACK) {
    const warehouse = exitDevices(info)[index]?.targetLocation
    return warehouse?.fullAddress ? warehouse : undefined
  }
  return type === STAY ? siteOf(info) : undefined
}

/** The settings of a machine's address field. It is locked when the destination has a known address. */
export function addressConfig(info: ExcavatorExitDispatch, index: number, type: unknown) {
  const isLocked = Boolean(addressFor(info, index, type))
  return {
    disabled: isLocked,
    helpText: isLocked && type === BACK ? '该位置将作为物流到达地址' : undefined,
  }
}

export const addressConfigs = (info: ExcavatorExitDispatch, index: number, type: unknown) => ({
  [`loadingAddress${index}`]: addressConfig(info, index, type),
})

/** The values that the choice of a destination fills in. */
export function valuesFor(
  info: ExcavatorExitDispatch,
  index: number,
  type: unknown,
  people: LoadContact[] | null | undefined,
) {
  const values: ExitValues = {}
  const address = addressFor(info, index, type)
  const [first] = listOf(people)
  if (address) values[`loadingAddress${index}`] = address
  if (type === BACK && first) values[`unloadingContacts${index}`] = first.userId
  return values
}

/** The first of the merchant's people takes the machines that return to a warehouse, where nobody else was named. */
export function unloadersFor(info: ExcavatorExitDispatch, values: ExitValues, people: LoadContact[]) {
  const named: ExitValues = {}
  for (const index of exitIndexes(info)) {
    const isWaiting =
      values[`destinationType${index}`] === BACK && values[`unloadingContacts${index}`] == null
    if (isWaiting) named[`unloadingContacts${index}`] = people[0]?.userId
  }
  return named
}

/** When machines are loaded unless somebody says otherwise: as their stay on the site ends. */
export function defaultLoadingDay(info: ExcavatorExitDispatch) {
  const { stayProjectSite, estimatedLeaseEndDate, estimatedStayDay, latestLeaveDate } = info
  const day =
    stayProjectSite && estimatedLeaseEndDate
      ? momentOf(estimatedLeaseEndDate).add(numberOf(estimatedStayDay), 'day')
      : momentOf(latestLeaveDate)
  return day.isValid() ? day.format('YYYY-MM-DD') : ''
}

/** What the form starts with: the notice, and where the server would send each machine. */
export function exitStart(info: ExcavatorExitDispatch): FormValues & ExitValues {
  const { exitDispatchDevices, ...exitInfo } = info
  const { contactId: id, contactName: name, contactPhone: phone } = info
  const devices = exitDevices(info)
  const lines = devices.map(({ tags, deviceInstance, destinationType }, index) => ({
    [`targetDevice${index}`]: listOf(tags),
    [`availableDevice${index}`]: deviceInstance,
    [`destinationType${index}`]: destinationType,
    [`loadingContacts${index}`]: name ? { id, name, phone } : undefined,
    [`loadingTime${index}`]: defaultLoadingDay(info),
    ...valuesFor(info, index, destinationType, []),
  }))
  const machineIds = devices.map(({ deviceInstance }) => deviceInstance?.deviceInstanceId)
  return Object.assign({ exitInfo, count: devices.length, machineIds }, ...lines)
}

function unloaderOf(values: ExitValues, index: number, people: LoadContact[] | null | undefined) {
  const type = values[`destinationType${index}`]
  if (type === BACK) {
    const chosen = values[`unloadingContacts${index}`]
    const person = listOf(people).find(({ userId }) => isSameId(userId, chosen))
    return {
      unloadContactId: person?.userId,
      unloadContactName: person?.userName,
      unloadContactPhone: person?.contactsPhone,
    }
  }
  const typed = values[`unloadingContactsInput${index}`]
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
    exitDispatchDevices: exitDevices(info).map((device, index) => {
      const type = values[`destinationType${index}`]
      const loader = values[`loadingContacts${index}`]
      return {
        ...device,
        dispatchOrderId: device.dispatchExitOrderId,
        destinationType: type,
        loadContactId: loader?.id,
        loadContactName: loader?.name,
        loadContactPhone: loader?.phone,
        targetLocation: values[`loadingAddress${index}`],
        loadDate: values[`loadingTime${index}`],
        ...(type !== STAY &&
          logisticsMethod !== CUSTOMER_COLLECTS && {
            carNo: values[`logisticsCarNo${index}`],
            driverPhone: values[`driverPhone${index}`],
            driverName: values[`driverName${index}`],
          }),
        ...unloaderOf(values, index, people),
      }
    }),
  }
}
