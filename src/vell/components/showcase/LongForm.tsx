import { useRef } from 'react'
import { Form } from '@/kit/form/Form'
import type { FormChange, FormField, FormHandle } from '@/kit/form/types'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { AddressRecord, CustomerRecord, FileRecord, Id, ProjectRecord } from '@/services/apis/types'

type Values = {
  customerId?: Id
  signSubjectId?: Id
  projects?: ProjectRecord[]
  address?: AddressRecord
  from?: string
  to?: string
  factoryNo?: string
  photos?: FileRecord[]
  remark?: string
}

const fields: FormField[] = [
  { type: 'group', title: '拜访对象' },
  { name: 'customerId', label: '客户', type: 'customer', required: true },
  { name: 'signSubjectId', label: '客户签约主体', type: 'signSubject', labelKey: 'name', valueKey: 'id' },
  { name: 'projects', label: '相关工程', type: 'multiProject', required: true },
  { name: 'address', label: '拜访地点', type: 'customerAddress', required: true, readOnly: false },
  { type: 'group', title: '时间与设备' },
  {
    name: 'from',
    label: '开始日期',
    type: 'pickerDateTime',
    mode: 'date',
    format: 'YYYY-MM-DD',
    required: true,
  },
  {
    name: 'to',
    label: '结束日期',
    type: 'pickerDateTime',
    mode: 'date',
    format: 'YYYY-MM-DD',
    required: true,
    clearByNames: ['from'],
  },
  {
    name: 'factoryNo',
    label: '设备出厂编号',
    type: 'inputSearchDeviceScan',
    placeholder: '请输入或扫码',
    required: true,
  },
  { type: 'group', title: '记录' },
  { name: 'photos', label: '现场照片', type: 'uploaderImage', maxFiles: 9, required: true },
  { name: 'remark', label: '拜访内容', multiline: true, maxLength: 200 },
  { type: 'group', title: '客户资料' },
  { name: 'enterpriseList', label: '所属企业', type: 'enterprise' },
  { name: 'idCard', label: '身份证', type: 'idCard' },
  { name: 'company', label: '企业名称', type: 'singleEnterprise' },
  { name: 'bankAddress', label: '开户行所在省市', type: 'district' },
  { name: 'mainProjectId', label: '主要工程', type: 'project' },
  { name: 'devices', label: '挖掘机需求', type: 'device', simple: true },
  { name: 'template', label: '合同模板', type: 'contractTemplate' },
  { name: 'note', label: '说明', type: 'custom', children: '提交后可在拜访记录中查看' },
]

// As older records come: members missing, lists with gaps, texts that are no JSON.
const initialValues = {
  enterpriseList: [
    null,
    { id: 1, name: '武汉宏达建筑工程有限公司', unifiedSocialCreditCode: '91420100MA4K2HD57X' },
    {},
  ],
  idCard: { customerName: '周建国' },
  devices: [
    {
      num: 3,
      inventory: { inventoryNum: 2 },
      extInfo: '{"deviceTags":["外协","意向设备","带属具"]}',
      spuMapping: {
        selectSpuType: 1,
        mappings: [{ skuList: [{ skuName: 'SY215C', preDeviceInstanceSN: 'SY21500123' }] }],
      },
    },
    { num: 1, extInfo: '{deviceTags', spuMapping: { mappings: null } },
  ],
  template: [{ url: 'template.pdf', presignedUrl: '/papers/租赁合同.pdf', fileName: '租赁合同.pdf' }],
}

/** A visit is told to the server: who, where, when, with which machine, and with photos. */
export function LongForm() {
  const form = useRef<FormHandle<Values>>(null)
  const { submit } = useSubmit(
    async (values: Values) => {
      const customer: CustomerRecord | null = await Apis.customer.get({ id: values.customerId })
      return Apis.lead.add({
        visitType: 'VISIT',
        visitObjectType: 'CUSTOMER',
        visitObjectId: values.customerId,
        visitObjectName: customer?.name,
        visitAddress: values.address,
        photos: values.photos,
        purposes: [{ code: 'VISIT', name: '客户拜访', content: values.remark, customerContent: values }],
      })
    },
    { success: '提交成功' },
  )

  const change = ({ name, value }: FormChange<Values>) => {
    if (name === 'customerId') form.current?.setConfigs({ signSubjectId: { customerId: value } })
    if (name === 'from') form.current?.setConfigs({ to: { afterDate: value, defaultDate: value } })
  }
  return (
    <Form
      ref={form}
      fields={fields}
      initialValues={initialValues as Partial<Values>}
      onValuesChange={change}
      onSubmit={({ values }) => submit(values)}
    />
  )
}
