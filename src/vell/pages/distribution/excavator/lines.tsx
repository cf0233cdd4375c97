import { plateField } from '@/components/business/dispatch/vehicleRules'
import { formPhone } from '@/kit/form/phoneFields'
import type { FormField, FormValues } from '@/kit/form/types'
import { Text } from '@/kit/Text'
import type { AddressRecord, AvailableDevice } from '@/services/apis/types'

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

/** Where a machine stands, if that is known. */
export function addressOf(device: AvailableDevice | null | undefined): AddressRecord | undefined {
  if (!device?.lng || !device.lat) return undefined
  const { lng, lat, provinceCode, provinceName, cityCode, cityName, districtCode, districtName } = device
  const { address, addressTitle, fullAddress } = device
  const region = { provinceCode, provinceName, cityCode, cityName, districtCode, districtName }
  return { lng, lat, ...region, address, addressTitle, fullAddress }
}
