import { plateField } from '@/components/business/dispatch/vehicleRules'
import { formPhone } from '@/kit/form/phoneFields'
import type { FormField, FormValues } from '@/kit/form/types'
import { Text } from '@/kit/Text'
import type { AddressRecord, AvailableDevice, Id } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'

/** What a line of the form is called: with one machine the model says enough. */
export function titleOf(skuName: string | null | undefined, index: number, count: number) {
  const name = skuName || '-'
  return count > 1 ? `设备${index + 1}:${name}` : name
}

/** The first row of a machine's card. */
export const titleField = (title: string, index: number): FormField => ({
  name: `targetDevice${index}`,
  type: 'distributionTags',
  label: <Text style="text-16 text-500">{title}</Text>,
})

/** Who drives a machine; asked only where `isAsked` says so. */
export function vehicleFields(index: number, isAsked: (values: FormValues) => boolean): FormField[] {
  const asked = {
    visible: ({ values }: { values: FormValues }) => isAsked(values),
    required: true,
  }
  return [
    { name: `logisticsCarNo${index}`, ...plateField, ...asked },
    { name: `driverName${index}`, label: '物流司机姓名', maxLength: 10, multiline: false, ...asked },
    {
      name: `driverPhone${index}`,
      label: '物流司机手机号',
      ...formPhone,
      ...asked,
    },
  ]
}

/** The index at the end of a field's name; none when the field is not a `name`. */
export function lineIndexOf(field: string, name: string) {
  const digits = field.startsWith(name) ? field.slice(name.length) : ''
  return /^\d+$/.test(digits) ? Number(digits) : undefined
}

/** To which machine the fields of each index belong. */
export type Machines = { machineIds?: (Id | null | undefined)[] }

/** What a form starts with once a colleague has changed the list: what was typed stays with its machine. */
export const withTyped = <Values extends Machines>(start: Values, typed: Machines = {}): Values =>
  Object.entries(typed).reduce((values, [field, value]) => {
    const [, name, index] = /^(\D+)(\d+)$/.exec(field) ?? []
    const machine = typed.machineIds?.[Number(index)]
    const next = start.machineIds?.findIndex((id) => isSameId(id, machine)) ?? -1
    return next < 0 ? values : { ...values, [`${name}${next}`]: value }
  }, start)

/** Where a machine stands, if that is known. */
export function addressOf(device: AvailableDevice | null | undefined): AddressRecord | undefined {
  if (!device?.lng || !device.lat) return undefined
  const { lng, lat, provinceCode, provinceName, cityCode, cityName, districtCode, districtName } = device
  const { address, addressTitle, fullAddress } = device
  const region = { provinceCode, provinceName, cityCode, cityName, districtCode, districtName }
  return { lng, lat, ...region, address, addressTitle, fullAddress }
}
