import '@/components/business/fieldTypes/fieldTypes'
import type { BareValue, FieldDescriptor } from '@/kit/form/types'
import { numberOf } from '@/services/numberOf'
import { asks } from './payments'
import type { Values } from './values'

export type Field = FieldDescriptor<Values & { terms?: never }>

const amountRules = [
  (amount: BareValue) => Number(amount) >= 0 || '请输入非负数',
  (amount: BareValue) => /^\d+(\.\d{1,2})?$/.test(String(amount)) || '请正确填写',
]

/** How the order will be paid and invoiced. */
export const settlementFields: Field[] = [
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
    rules: [(day: BareValue) => (numberOf(day) > 0 && numberOf(day) <= 31) || '请输入1-31号'],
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
    rules: [(ratio: BareValue) => numberOf(ratio) <= 100 || '比例不能大于100'],
  },
  {
    name: 'afterExitPayDays',
    label: '全部退场后',
    append: '日内支付剩余款项',
    keyboardType: 'number-pad',
    required: true,
    visible: (values) => asks(values, 'afterExitPayDays'),
    rules: [(days: BareValue) => /^[1-9]\d*$/.test(String(days)) || '请正确填写'],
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
]
