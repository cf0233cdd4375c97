import type { FormField, FormValues } from '@/kit/form/types'
import type { ExcavatorExitDispatch } from '@/services/apis/types'
import { CUSTOMER_COLLECTS } from './entry'
import { addressConfig, BACK, exitDevices, OTHER, STAY } from './exit'
import type { ExitValues } from './exit'
import { titleField, titleOf, vehicleFields } from './lines'

const destinations = [
  { label: '回仓', value: BACK },
  { label: '停留项目地', value: STAY },
  { label: '其他去向', value: OTHER },
]

/** Where each machine of an exit goes, and with whom. */
export function exitFields(info: ExcavatorExitDispatch, held: ExitValues): FormField[] {
  const devices = exitDevices(info)
  const isCollected = info.logisticsMethod === CUSTOMER_COLLECTS
  return [
    { type: 'group' },
    { name: 'exitInfo', type: 'distributionHeader', isExit: true },
    { type: 'group' },
    { name: 'count', type: 'distributionCountTitle', isExit: true },
    ...devices.flatMap(({ skuName }, index): FormField[] => {
      const leaves = (values: FormValues) => values[`destinationType${index}`] !== STAY
      const goes = (type: string) => ({
        visible: ({ values }: { values: FormValues }) => values[`destinationType${index}`] === type,
        required: true,
      })
      const moves = { visible: ({ values }: { values: FormValues }) => leaves(values), required: true }
      return [
        { type: 'group' },
        titleField(titleOf(skuName, index, devices.length), index),
        {
          name: `availableDevice${index}`,
          type: 'distributionDevice',
          label: '设备编号',
          required: true,
          disabled: true,
        },
        {
          name: `destinationType${index}`,
          type: 'picker',
          label: '设备去向',
          required: true,
          options: destinations,
        },
        {
          name: `loadingAddress${index}`,
          type: 'map',
          label: '送达位置',
          clearByNames: [`destinationType${index}`],
          ...moves,
          ...addressConfig(info, index, held[`destinationType${index}`]),
        },
        {
          name: `loadingContacts${index}`,
          type: 'distributionContact',
          label: '装车联系人',
          title: '添加装车联系人信息',
          ...moves,
        },
        {
          name: `loadingTime${index}`,
          type: 'date',
          label: '装车时间',
          afterDate: info.releaseTime ?? undefined,
          ...moves,
        },
        {
          name: `unloadingContacts${index}`,
          type: 'picker',
          label: '卸车联系人',
          valueKey: 'userId',
          options: [],
          ...goes(BACK),
        },
        {
          name: `unloadingContactsInput${index}`,
          type: 'distributionContact',
          label: '卸车联系人',
          title: '添加卸车联系人信息',
          ...goes(OTHER),
        },
        ...(isCollected ? [] : vehicleFields(index, leaves)),
      ]
    }),
  ]
}
