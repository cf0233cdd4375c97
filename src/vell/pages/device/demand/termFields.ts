import { yesOrNo } from '@/components/business/fields/yesOrNo'
import type { Checked, FormField } from '@/kit/form/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { checkWhole } from './lineRules'
import { byMonth, byShift, rents } from './terms'
import type { Terms } from './terms'

type Field = FormField<Terms>
type Given = { values: Terms }

const matches =
  (pattern: RegExp, message = '请正确输入') =>
  ({ value }: Checked) =>
    pattern.test(String(value ?? '')) || message

const digits = matches(/^\d+$/)
const fromOne = matches(/^[1-9]\d*$/)
const percentage = ({ value }: Checked) =>
  value === null ||
  value === undefined ||
  value === '' ||
  /^([1-9]\d?|100)$/.test(String(value)) ||
  '请正确输入'

const price = () => ({
  keyboardType: 'decimal-pad' as const,
  valueType: 'number' as const,
  required: true,
  rules: [
    ({ value }: Checked) => Number(value) >= 0 || '请输入非负数',
    matches(/^\d+(\.\d{1,2})?$/, '请正确填写'),
  ],
})

const buttons = { type: 'selector', appearance: 'button', columns: 2 } as const
const optionsOf = (labels: Readonly<Record<number, string>>) =>
  Object.entries(labels).map(([value, label]) => ({ value: Number(value), label }))

const isBy =
  (way: number) =>
  ({ values }: Given) =>
    values.valuationWay === way
const hasWay = ({ values }: Given) => Boolean(values.valuationWay)

const hours = (way: number, append: string): Field => ({
  name: 'deviceWorkingHours',
  label: '约定小时数',
  keyboardType: 'number-pad',
  valueType: 'number',
  append,
  required: true,
  rules: [fromOne],
  visible: isBy(way),
})

const duration = (name: 'leasingDays' | 'leasingMonths', unit: number, append: string): Field => ({
  name,
  append,
  placeholder: `请输入${append}数`,
  keyboardType: 'number-pad',
  required: true,
  rules: [digits],
  visible: ({ values }: Given) => values.leasingUnit === unit,
})

const fields: (Field & { name?: string; code?: string })[] = [
  { type: 'group' },
  {
    name: 'entryDate',
    label: '预计进场日期',
    type: 'date',
    mode: 'day',
    format: 'YYYY-MM-DD',
    afterDate: '2020-01-01',
    beforeDate: '2077-12-31 23:59:59',
    required: true,
  },
  {
    ...buttons,
    name: 'leasingUnit',
    label: '预计租赁时长',
    layout: 'horizontal',
    options: [
      { label: '月', value: 2 },
      { label: '天', value: 1 },
    ],
    required: true,
  },
  duration('leasingDays', 1, '天'),
  duration('leasingMonths', 2, '月'),
  { type: 'group' },
  { ...buttons, options: yesOrNo(), name: 'breakingHammer', label: '是否携带破碎锤', required: true },
  {
    name: 'breakingHammerNum',
    label: '破碎锤数量',
    type: 'number',
    layout: 'horizontal',
    min: 1,
    required: true,
    rules: [fromOne],
    visible: ({ values }: Given) => values.breakingHammer,
  },
  { name: 'otherAccessories', label: '其他特殊属具备注', multiline: true, maxLength: 100 },
  {
    name: 'operatorNum',
    label: '机手数量',
    type: 'number',
    layout: 'horizontal',
    min: 0,
    rules: [checkWhole],
    visible: ({ values }: Given) => values.leasingModel === 'WET_LEASE',
  },
  { ...buttons, name: 'valuationWay', label: '工时计算方式', required: true },
  hours(byMonth, '小时/月'),
  hours(byShift, '小时/台班'),
  ...rents.map(({ name: code, way, tax, unit }): Field & { code: string } => ({
    ...price(),
    code,
    name: 'rent',
    label: '租金单价',
    append: unit,
    visible: ({ values }: Given) => values.valuationWay === way && values.quoteTax === tax,
  })),
  { ...buttons, options: yesOrNo(1, 2), name: 'quoteTax', label: '单价是否含税', required: true },
  {
    name: 'rentFloor',
    label: '保底租金',
    keyboardType: 'number-pad',
    prepend: '按月租金',
    append: '%计算',
    rules: [percentage],
    visible: isBy(byMonth),
  },
  {
    ...buttons,
    name: 'rentFloor',
    label: '保底台班',
    options: [
      { label: '每日半台班保底', value: 0.5 },
      { label: '每日一台班保底', value: 1 },
      { label: '无台班保底', value: 0 },
    ],
    visible: isBy(byShift),
  },
  {
    ...buttons,
    name: 'valuationRuleType',
    label: '台班递进规则',
    options: [
      { label: '半台班步进', value: 1 },
      { label: '等比例计算', value: 2 },
    ],
    visible: isBy(byShift),
  },
  { ...price(), name: 'deviceOvertimeFee', label: '设备超时费', append: '元/小时', visible: hasWay },
  { type: 'group', title: '其他信息' },
  { ...buttons, options: yesOrNo(1, 2), name: 'outsource', label: '是否指定外协设备' },
  {
    name: 'preDeviceInstanceSN',
    label: '确定设备编号',
    type: 'picker',
    labelKey: 'factoryNo',
    valueKey: 'factoryNo',
    visible: false,
  },
  {
    name: 'deviceShift',
    label: '设备班次',
    type: 'selector',
    options: optionsOf(constants.business.deviceShifts),
  },
  { ...buttons, options: yesOrNo(), name: 'oldDeviceAcceptable', label: '是否接受旧机' },
]

/** The fields of an excavator's line. The server may lock some of them and demand others, by the names in the line. */
export function termFields({ leasingModel, unEditableFields, requiredFields }: Terms): Field[] {
  const { 1: month, ...ways } = constants.business.valuationWays
  const offered = leasingModel === 'DRY_LEASE' ? { 1: month } : { 1: month, ...ways }
  return fields.map(({ code, ...field }) => {
    const name = code ?? field.name ?? ''
    return {
      ...field,
      ...(name === 'valuationWay' && { options: optionsOf(offered) }),
      ...(listOf(unEditableFields).includes(name) && { disabled: true }),
      ...(listOf(requiredFields).includes(name) && { required: true }),
    } as Field
  })
}
