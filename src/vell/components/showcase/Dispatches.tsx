import { useRef } from 'react'
import '@/components/business/fieldTypes/formItems'
import { Form } from '@/kit/form/Form'
import type { FormField, FormHandle } from '@/kit/form/types'
import { Apis } from '@/services/apis'
import { Toast } from '@/services/overlays'

const entry = {
  projectName: '光谷科技大厦二期',
  useCarAddress: { fullAddress: '湖北省武汉市洪山区关山大道 111 号光谷科技大厦' },
  receiverOnSite: { personName: '王建军', phoneNo: '13700000001' },
  deliveryDate: '2026-12-28 08:00:00',
  logisticsMethod: 1,
}
const exit = {
  projectName: '汉阳钢结构厂房',
  sourceLocation: { fullAddress: '湖北省武汉市汉阳区四新大道 8 号' },
  contactName: '李芳',
  contactPhone: '13700000002',
  estimatedLeaseEndDate: '2026-12-30',
  estimatedStayDay: 3,
  stayProjectSite: true,
  logisticsMethod: 2,
}

// The rows of a dispatch share the list of the machines that they have taken.
const taken: (string | number | null | undefined)[] = []

const machine = (row: number): FormField[] => [
  { name: `targetDevice${row}`, type: 'distributionTags', label: '徐工 XE215D', required: true },
  {
    name: `availableDevice${row}`,
    type: 'distributionDevice',
    label: '设备编号',
    title: '选择设备',
    required: true,
    hasSelected: taken,
  },
]

const fields: FormField[] = [
  { type: 'group' },
  { name: 'enterInfo', type: 'distributionHeader', isExit: false },
  { type: 'group' },
  { type: 'group' },
  { name: 'count', type: 'distributionCountTitle', isExit: false },
  ...machine(0),
  ...machine(1),
  {
    name: 'loadingContacts0',
    type: 'loadContact',
    label: '装车联系人',
    title: '选择装车联系人',
    required: true,
  },
  {
    name: 'unloading',
    type: 'distributionContact',
    label: '卸车联系人',
    title: '添加卸车联系人信息',
    required: true,
  },
  { type: 'group' },
  { type: 'group' },
  { name: 'exitInfo', type: 'distributionHeader', isExit: true },
  { type: 'group' },
  { type: 'group' },
  { type: 'transferTitle', children: '调拨信息' },
  { name: 'out', type: 'storageLocation', label: '调出位置', checkIn: false, required: true },
  { name: 'in', type: 'storageLocation', label: '调入位置', checkIn: true, required: true },
  { type: 'group' },
  { type: 'group' },
  { name: 'transferProperty', type: 'transferProperty', label: '调拨资产' },
  { type: 'group' },
]

const initialValues = { enterInfo: entry, exitInfo: exit, count: 2, targetDevice0: ['破碎锤', '意向设备'] }

/** The items of the dispatch and transfer forms. */
export function Dispatches() {
  const form = useRef<FormHandle>(null)
  const load = async () => {
    const projects = await Apis.project.listProject({ page: 1, size: 1 })
    const projectId = projects?.records?.[0]?.id
    form.current?.setConfigs({ availableDevice0: { projectId }, availableDevice1: { projectId } })
  }
  return (
    <Form
      ref={form}
      fields={fields}
      initialValues={initialValues}
      onLoad={load}
      onValuesChange={({ name, value }) => {
        const row = Number(/^availableDevice(\d)$/.exec(name)?.[1])
        if (row >= 0) taken[row] = (value as { deviceInstanceId?: string } | null)?.deviceInstanceId
      }}
      onSubmit={() => Toast.show('提交成功')}
    />
  )
}
