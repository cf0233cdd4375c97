import dayjs from 'dayjs'
import type { RefObject } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import type { FieldDescriptor } from '@/kit/form/types'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { ViewHandle } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import { asks } from './rules'
import type { Values } from './values'

type Field = FieldDescriptor<Values & { terms?: never }>

const amountRules = [
  (amount: unknown) => Number(amount) >= 0 || '请输入非负数',
  (amount: unknown) => /^\d+(\.\d{1,2})?$/.test(String(amount)) || '请正确填写',
]

const askConstructionContents = () =>
  Apis.common.getDictList({ dictType: 'FRANCHISING_BUSINESS_CONSTRUCTION_CONTENT' })

export const sections = ['租赁设备及运费', '签约信息', '结算条款', '特殊补充'] as const
export type Headings = readonly RefObject<ViewHandle | null>[]

const today = () => dayjs().format('YYYY-MM-DD')

type Options = {
  headings: Headings
  hasExemptions: boolean
  /** Where refit prices are kept; none yet for a new opportunity. */
  businessId?: HeldId
  refitSummary?: string
}

export function fieldsOf({ headings, hasExemptions, businessId, refitSummary }: Options): Field[] {
  const heading = (place: number): Field => ({
    type: 'custom',
    children: (
      <View ref={headings[place]}>
        <Title role="heading">{sections[place]}</Title>
      </View>
    ),
  })
  return [
    { type: 'group', name: 'party' },
    { name: 'customerId', label: '客户信息', type: 'pickerCustomer', required: true },
    { name: 'projectId', label: '工程信息', type: 'pickerProject', required: true },
    { type: 'group', name: 'party' },

    { type: 'group', name: 'machines' },
    heading(0),
    {
      name: 'entryDate',
      label: '预计进场时间',
      type: 'pickerDateTime',
      required: true,
      mode: 'date',
      format: 'YYYY-MM-DD',
      afterDate: today(),
    },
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
    {
      name: 'settlementPaymentType',
      label: '结算付款方式',
      type: 'picker',
      valueKey: 'settlementPaymentType',
      labelKey: 'settlementPaymentTypeDesc',
      required: true,
      visible: ({ customerSignSubjectId }) => Boolean(customerSignSubjectId),
    },
    {
      name: 'signingDayPay',
      label: '签约当天支付 (元)',
      keyboardType: 'decimal-pad',
      required: true,
      visible: (values) => asks(values, 'signingDayPay'),
      rules: amountRules,
    },
    {
      name: 'enterDayPay',
      label: '进场当天支付 (元) ',
      keyboardType: 'decimal-pad',
      required: true,
      visible: (values) => asks(values, 'enterDayPay'),
      rules: amountRules,
    },
    {
      name: 'beforeEnterPrepay',
      label: '设备进场前预付 (元)',
      keyboardType: 'decimal-pad',
      required: true,
      visible: (values) => asks(values, 'beforeEnterPrepay'),
      rules: amountRules,
    },
    {
      name: 'reconciliationDay',
      label: '对账日 (号)',
      keyboardType: 'number-pad',
      maxLength: 2,
      disabled: true,
      required: true,
      visible: (values) => asks(values, 'reconciliationDay'),
      rules: [(day: unknown) => (numberOf(day) > 0 && numberOf(day) <= 31) || '请输入1-31号'],
    },
    {
      name: 'payDays',
      label: '账期',
      type: 'picker',
      required: true,
      visible: (values) => asks(values, 'payDays'),
    },
    {
      name: 'payRatio',
      label: '每次支付比例 (%)',
      keyboardType: 'number-pad',
      maxLength: 3,
      disabled: true,
      required: true,
      visible: (values) => asks(values, 'payRatio'),
      rules: [(ratio: unknown) => numberOf(ratio) <= 100 || '比例不能大于100'],
    },
    {
      name: 'afterExitPayDays',
      label: '全部退场后',
      append: '日内支付剩余款项',
      keyboardType: 'number-pad',
      required: true,
      visible: (values) => asks(values, 'afterExitPayDays'),
      rules: [(days: unknown) => /^[1-9]\d*$/.test(String(days)) || '请正确填写'],
    },
    {
      name: 'terms',
      type: 'custom',
      visible: ({ settlementPaymentType, customerSignSubjectId }) =>
        Boolean(settlementPaymentType && customerSignSubjectId),
    },
    {
      name: 'invoiceType',
      label: '开票类型',
      type: 'selector',
      appearance: 'button',
      required: true,
      options: [
        { label: '普票', value: 'ORDINARY_INVOICE' },
        { label: '专票', value: 'SPECIAL_INVOICE' },
        { label: '不需要发票', value: 'NO_INVOICING' },
      ],
    },
    {
      name: 'invoiceNode',
      label: '开票节点',
      type: 'selector',
      appearance: 'button',
      columns: 2,
      required: true,
      visible: ({ invoiceType }) => invoiceType !== 'NO_INVOICING',
      options: [
        { label: '先付款后开票', value: 'FIRST_PAY_LAST_INVOICE' },
        { label: '先开票后付款', value: 'FIRST_INVOICE_LAST_PAY' },
      ],
    },
    {
      name: 'taxRate',
      label: '税率',
      type: 'selector',
      appearance: 'button',
      columns: 2,
      required: true,
      visible: ({ devices, storeSignSubjectId, invoiceType }) =>
        Boolean(devices?.length && storeSignSubjectId && invoiceType !== 'NO_INVOICING'),
    },
    {
      name: 'modifyPrice',
      type: 'pickerModifyPrice',
      leftText: '设备改装价格',
      rightDefaultText: refitSummary,
      businessId,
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
      visible: ({ constructionContentTypes }) => Boolean(constructionContentTypes?.includes('OTHER')),
    },
    { name: 'note', label: '内部备注', multiline: true, countable: true, maxLength: 500 },
    { type: 'group', name: 'more' },
  ]
}
