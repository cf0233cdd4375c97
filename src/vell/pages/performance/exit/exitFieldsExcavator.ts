import { yesOrNo } from '@/components/business/fields/yesOrNo'
import '@/components/business/fieldTypes/fieldTypes'
import type { BareValue, FieldDescriptor } from '@/kit/form/types'
import { LOGISTICS_METHODS_EXCAVATOR } from '@/services/constants'
import { todayText } from '@/services/dates'
import { contactFields } from '../contacts'
import { freightField, methodField, remarkField } from '../launchFields'
import { asksFreight, earliestEnd } from './exitExcavator'
import type { ExcavatorExit, ExcavatorExitValues } from './exitExcavator'

const { SELF_PICKUP } = LOGISTICS_METHODS_EXCAVATOR

export function exitFieldsExcavator(exit: ExcavatorExit): FieldDescriptor<ExcavatorExitValues>[] {
  const day = {
    type: 'pickerDateTime',
    format: 'YYYY-MM-DD',
    required: true,
    afterDate: earliestEnd(exit),
    defaultDate: todayText(),
  } as const
  return [
    { type: 'group', name: 'site' },
    { ...day, name: 'estimatedLeaseEndDate', label: '预计退租日期' },
    {
      name: 'stayProjectSite',
      label: '是否停放项目地点',
      type: 'selector',
      appearance: 'button',
      columns: 2,
      required: true,
      options: yesOrNo(),
    },
    {
      name: 'estimatedStayDay',
      label: '预计停放时长',
      multiline: false,
      keyboardType: 'decimal-pad',
      append: '天',
      required: true,
      rules: [(days: BareValue) => /^[1-9]\d{0,2}$/.test(String(days)) || '只能输入1~999的整数'],
      visible: ({ stayProjectSite }) => stayProjectSite === true,
    },
    {
      ...day,
      name: 'latestLeaveDate',
      label: '最晚离场时间',
      visible: ({ stayProjectSite }) => stayProjectSite === false,
    },
    ...contactFields({
      names: ['contactName', 'contactPhone'],
      label: '现场联系人',
      contacts: exit.contactsList,
      kept: exit.kept,
      triggerLength: -1,
      mostLetters: 10,
    }),
    { type: 'group', name: 'freight' },
    methodField,
    {
      ...freightField,
      visible: ({ logisticsMethod }) => logisticsMethod !== SELF_PICKUP.value && asksFreight(exit),
    },
    remarkField,
  ]
}
