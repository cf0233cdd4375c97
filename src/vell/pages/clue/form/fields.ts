import '@/components/business/fieldTypes/fieldTypes'
import { fromToday } from '@/components/business/fields/fromToday'
import { projectOf } from '@/components/business/opportunity/projectOf'
import type { FieldDescriptor } from '@/kit/form/types'
import type { ClueRecord } from '@/services/apis/types'

export const fieldsOf = (record: ClueRecord): FieldDescriptor<ClueRecord>[] => [
  { type: 'group', name: 'group1' },
  {
    name: 'projectId',
    label: '工程信息',
    type: 'pickerProject',
    record: projectOf(record),
    required: true,
  },
  { name: 'customerId', label: '客户信息', type: 'pickerCustomer', required: true },
  { type: 'group', name: 'group2' },
  { name: 'devices', label: '所需设备', type: 'pickerDevice', required: true, simple: true },
  { name: 'entryDate', label: '预计进场时间', required: true, ...fromToday },
]
