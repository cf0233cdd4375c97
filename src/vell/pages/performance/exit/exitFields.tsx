import '@/components/business/fieldTypes/fieldTypes'
import type { FieldDescriptor } from '@/kit/form/types'
import { dateUtil } from '@/services/dates'
import { contactFields } from '../contacts'
import { methodsField } from '../launchFields'
import { HelpLabel } from '../parts/HelpLabel'
import type { Exit, ExitValues } from './exit'

export function exitFields({ contactsList, kept }: Exit): FieldDescriptor<ExitValues>[] {
  const earliest = dateUtil.nowAsHalfHour()
  const time = {
    type: 'pickerDateTime',
    required: true,
    afterDate: earliest,
    defaultDate: earliest,
  } as const
  return [
    { type: 'group', name: 'site' },
    { ...time, name: 'releaseTime', label: '计划退租时间', minuteInterval: 30 },
    {
      ...time,
      name: 'exitSiteTime',
      label: '计划离场时间',
      renderLabel: (
        <HelpLabel label="计划离场时间" text="设备可从用车地装车离场的时间" confirmText="我知道了" />
      ),
    },
    ...contactFields({
      names: ['firstContactsName', 'firstContactsPhone'],
      label: '现场接收人',
      contacts: contactsList,
      kept,
      triggerLength: -1,
    }),
    methodsField,
    { type: 'group', name: 'note' },
    {
      name: 'note',
      label: '备注',
      multiline: true,
      countable: true,
      maxLength: 200,
      placeholder: '如有特殊情况请备注',
    },
  ]
}
