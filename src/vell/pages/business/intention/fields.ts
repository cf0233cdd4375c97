import '@/components/business/fieldTypes/fieldTypes'
import '@/components/business/fieldTypes/formItems'
import type { Checked, FormField } from '@/kit/form/types'
import { constants } from '@/services/constants'
import { CUSTOMER, isByCustomer, OTHER, WET } from './rules'
import type { Values } from './values'

type Field = FormField<Values>
type Given = { values: Values }

const { PLATFORM, SELF } = constants.business.logisticsMethod

const matches =
  (pattern: RegExp, message: string) =>
  ({ value }: Checked) =>
    pattern.test(String(value ?? '')) || message

const amount = matches(/^\d+(\.\d{1,2})?$/, '请正确填写')
const amountOrNone = matches(/^(\d+(\.\d{1,2})?)?$/, '请正确填写')
const notNegative = ({ value }: Checked) => Number(value) >= 0 || '请输入非负数'
const fromOne = matches(/^[1-9]\d*$/, '请填写正整数')

const buttons = { type: 'selector', appearance: 'button', columns: 2 } as const
const chips = { ...buttons, columns: 3, multiple: true } as const
const records = { type: 'picker', labelKey: 'name', valueKey: 'id' } as const
const digits = { keyboardType: 'number-pad' } as const
const decimals = { keyboardType: 'decimal-pad' } as const

const optionsOf = (...labels: [label: string, value: unknown][]) =>
  labels.map(([label, value]) => ({ label, value }))
const sameOptions = (...labels: string[]) => labels.map((label) => ({ label, value: label }))
const bearers = (merchant: string, customer: string) => optionsOf([merchant, 1], [customer, CUSTOMER])

const isWet = ({ values }: Given) => values.leasingModel === WET
const hasModel = ({ values }: Given) => Boolean(values.leasingModel)

/** What is agreed about an intention, as long as the server describes no other form. */
export const intentionFields: Field[] = [
  { type: 'group', title: '基础信息' },
  { ...records, name: 'salesBdId', label: '租赁经理', required: true },
  { type: 'customer', name: 'customerId', label: '客户信息', required: true },
  { type: 'project', name: 'projectId', label: '工程信息', required: true },
  {
    ...chips,
    name: 'projectContents',
    label: '工况',
    options: sameOptions('土方', '破碎', '基坑', '石方', '隧道'),
    required: true,
  },
  {
    ...records,
    name: 'customerSignSubjectId',
    label: '客户签约主体',
    required: true,
    visible: ({ values }: Given) => Boolean(values.customerId),
  },
  { ...records, name: 'storeSignSubjectId', label: '出租方主体', required: true },

  { type: 'group', title: '租赁设备及运费' },
  {
    ...buttons,
    name: 'leasingModel',
    label: '租赁方式',
    options: optionsOf(['干租', 'DRY_LEASE'], ['湿租', WET]),
    required: true,
  },
  { type: 'picker', name: 'taxRate', label: '税率', required: true, visible: hasModel },
  { type: 'device', name: 'devices', label: '所需设备', required: true, visible: hasModel },
  {
    ...buttons,
    name: 'logisticsMethods',
    label: '物流方式',
    options: optionsOf(['我方运输', PLATFORM], ['客户自提', SELF]),
    required: true,
  },
  {
    ...decimals,
    name: 'logisticFee',
    label: '预计物流费用',
    append: '元',
    rules: [amountOrNone],
    clearByNames: ['logisticsMethods'],
    visible: ({ values }: Given) => values.logisticsMethods === PLATFORM,
  },

  { type: 'group', title: '其他约定' },
  {
    ...buttons,
    name: 'deviceFuelCost',
    label: '设备用油',
    options: bearers('我方包油', '客户包油'),
    required: true,
  },
  {
    ...buttons,
    name: 'operatorMealsCost',
    label: '机手用餐',
    options: bearers('我方负责', '客户负责'),
    required: true,
    visible: isWet,
  },
  {
    ...buttons,
    name: 'operatorLivingCost',
    label: '机手住宿',
    options: bearers('我方负责', '客户负责'),
    required: true,
    visible: isWet,
  },
  {
    ...decimals,
    name: 'operatorLivingFee',
    label: '机手餐宿费',
    append: '元/月',
    required: true,
    rules: [notNegative, amount],
    visible: ({ values }: Given) => isWet({ values }) && !isByCustomer(values),
  },
  {
    ...decimals,
    name: 'operatorOvertimeFee',
    label: '机手加班费',
    append: '元/小时',
    required: true,
    rules: [notNegative, amount],
    visible: isWet,
  },
  {
    ...chips,
    name: 'deviceWearingParts',
    label: '易损易耗客方承担',
    options: sameOptions('斗齿', '斗销', '黄油', '锤钎杆', '维修保养', OTHER),
  },
  {
    name: 'deviceWearingPartsOther',
    label: '其他易损易耗客方承担',
    maxLength: 20,
    required: true,
    visible: ({ values }: Given) => Boolean(values.deviceWearingParts?.includes(OTHER)),
  },

  { type: 'group', title: '结算条款' },
  {
    ...buttons,
    name: 'settlementDayType',
    label: '结算方式',
    options: optionsOf(['固定周期', 1], ['自然月', 2]),
    required: true,
  },
  {
    ...digits,
    name: 'settlementPeriod',
    label: '结算日',
    prepend: '进场后每',
    append: '天结算',
    required: true,
    rules: [fromOne],
    clearByNames: ['settlementDayType'],
    visible: ({ values }: Given) => values.settlementDayType === 1,
  },
  {
    ...digits,
    name: 'settlementDay',
    label: '结算日',
    prepend: '进场后每月',
    append: '号结算',
    required: true,
    rules: [fromOne, ({ value }: Checked) => Number(value) <= 31 || '请填写小于32正整数'],
    clearByNames: ['settlementDayType'],
    visible: ({ values }: Given) => values.settlementDayType === 2,
  },
  {
    type: 'picker',
    name: 'invoiceType',
    label: '开票类型',
    options: optionsOf(
      ['专票', 'SPECIAL_INVOICE'],
      ['普票', 'ORDINARY_INVOICE'],
      ['不需要发票', 'NO_INVOICING'],
    ),
    required: true,
  },
  {
    ...digits,
    name: 'invoiceLimitDay',
    label: '开票周期',
    prepend: '结算日后',
    append: '天内开票',
    required: true,
    rules: [fromOne],
    visible: ({ values }: Given) => values.invoiceType !== 'NO_INVOICING',
  },
  {
    type: 'picker',
    name: 'settlementPaymentType',
    label: '结算付款方式',
    options: optionsOf(
      ['分段预付', 'SEGMENT_PREPAY'],
      ['全额预付', 'FULL_PREPAY'],
      ['押一付一', 'BET_ONE_PAY_ONE'],
      ['押二付一', 'BET_TWO_PAY_ONE'],
      ['按期付款', 'REPAY_ON_TIME'],
      ['其他', 'OTHERS'],
    ),
    required: true,
    clearByNames: ['customerSignSubjectId'],
    visible: ({ values }: Given) => Boolean(values.customerSignSubjectId),
  },
  {
    name: 'settlementPaymentTypeOther',
    label: '其他结算付款方式',
    maxLength: 2,
    required: true,
    clearByNames: ['settlementPaymentType'],
    visible: ({ values }: Given) => values.settlementPaymentType === 'OTHERS',
  },
  {
    ...digits,
    name: 'payDays',
    label: '账期',
    append: '天',
    required: true,
    rules: [matches(/^\d+$/, '请填写非负整数')],
    clearByNames: ['settlementPaymentType'],
    visible: ({ values }: Given) => values.settlementPaymentType === 'REPAY_ON_TIME',
  },
  { ...decimals, name: 'beforeEnterPrepay', label: '进场前预付', append: '元', rules: [amountOrNone] },
  {
    type: 'picker',
    name: 'startingPointType',
    label: '起租规则',
    options: optionsOf(['当日', 1], ['次日', 2], ['正式使用时', 3]),
    required: true,
  },
  {
    type: 'picker',
    name: 'logisticsExemptionRule',
    label: '物流减免规则',
    options: optionsOf(['六免三减半', 2], ['四免两减半', 3], ['不减免', 1]),
    required: true,
  },

  { type: 'group', title: '辅助信息' },
  {
    name: 'specialContents',
    label: '其他约定',
    multiline: true,
    countable: true,
    maxLength: 200,
  },
]
