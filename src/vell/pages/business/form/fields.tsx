import type { RefObject } from 'react'
import type { PickerModifyPriceProps } from '@/components/business/costs/PickerModifyPrice'
import '@/components/business/fieldTypes/fieldTypes'
import { fromToday } from '@/components/business/fields/fromToday'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { ViewHandle } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { CustomerRecord, ProjectRecord } from '@/services/apis/types'
import { settlementFields } from './settlementFields'
import type { Field } from './settlementFields'
import { hasOtherWork } from './values'
import type { Values } from './values'

const askConstructionContents = () =>
  Apis.common.getDictList({ dictType: 'FRANCHISING_BUSINESS_CONSTRUCTION_CONTENT' })

export const sections = ['租赁设备及运费', '签约信息', '结算条款', '特殊补充'] as const
type Headings = readonly RefObject<ViewHandle | null>[]

type Options = {
  headings: Headings
  hasExemptions: boolean
  customer?: CustomerRecord
  /** What the opportunity tells of its project. */
  project?: ProjectRecord
  /** Where the refit prices are kept; nowhere yet for a new opportunity. */
  refit: Pick<PickerModifyPriceProps, 'businessId' | 'pendingPrices'>
}

export function fieldsOf({ headings, hasExemptions, customer, project, refit }: Options): Field[] {
  const heading = (index: number): Field => ({
    type: 'custom',
    children: (
      <View ref={headings[index]}>
        <Title role="heading">{sections[index]}</Title>
      </View>
    ),
  })
  return [
    { type: 'group', name: 'party' },
    { name: 'customerId', label: '客户信息', type: 'pickerCustomer', record: customer, required: true },
    { name: 'projectId', label: '工程信息', type: 'pickerProject', record: project, required: true },
    { type: 'group', name: 'party' },

    { type: 'group', name: 'machines' },
    heading(0),
    { name: 'entryDate', label: '预计进场时间', required: true, ...fromToday },
    {
      name: 'devices',
      label: '所需设备',
      type: 'pickerDevice',
      required: true,
      visible: ({ projectId }) => Boolean(projectId),
    },
    {
      name: 'logisticsMethods',
      label: '物流方式',
      type: 'selector',
      appearance: 'button',
      columns: 3,
      required: true,
    },
    {
      name: 'logisticFee',
      label: '预计对客运费（元）',
      type: 'inputLogisticsFee',
      required: true,
      visible: ({ projectId }) => Boolean(projectId),
    },
    { type: 'group', name: 'machines' },

    { type: 'group', name: 'sign' },
    heading(1),
    {
      name: 'customerSignSubjectId',
      label: '客户签约主体',
      type: 'pickerSubject',
      valueKey: 'id',
      labelKey: 'name',
      required: true,
      visible: ({ customerId }) => Boolean(customerId),
    },
    {
      name: 'customerAddress',
      label: '通讯地址',
      type: 'pickerAddress',
      required: true,
      visible: ({ customerId }) => Boolean(customerId),
      rules: [(address: Values['customerAddress']) => Boolean(address?.fullAddress) || '必填'],
    },
    {
      name: 'storeSignSubjectId',
      label: '商户签约主体',
      type: 'pickerSubject',
      valueKey: 'id',
      labelKey: 'name',
      required: true,
    },
    { type: 'group', name: 'sign' },

    { type: 'group', name: 'settlement' },
    heading(2),
    ...settlementFields,
    {
      name: 'modifyPrice',
      type: 'pickerModifyPrice',
      leftText: '设备改装价格',
      ...refit,
      canEdit: true,
    },
    {
      name: 'logisticsExemptionRule',
      label: '优惠方案',
      type: 'picker',
      required: true,
      visible: ({ customerSignSubjectId }) => hasExemptions && Boolean(customerSignSubjectId),
    },
    { type: 'group', name: 'settlement' },

    { type: 'group', name: 'more' },
    heading(3),
    {
      name: 'specialAgreementContent',
      label: '其他特殊约定',
      multiline: true,
      countable: true,
      maxLength: 500,
      placeholder: '此处可填写计费相关的特殊约定，填写内容在合同中展示',
    },
    {
      name: 'constructionContentTypes',
      label: '施工内容',
      type: 'selector',
      appearance: 'button',
      request: askConstructionContents,
      valueKey: 'code',
      labelKey: 'name',
      multiple: true,
      max: 10,
    },
    {
      name: 'constructionContentOther',
      label: '其他施工内容',
      multiline: true,
      countable: true,
      maxLength: 50,
      required: true,
      visible: hasOtherWork,
    },
    { name: 'note', label: '内部备注', multiline: true, countable: true, maxLength: 500 },
    { type: 'group', name: 'more' },
  ]
}
