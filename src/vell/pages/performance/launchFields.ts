import { LOGISTICS_METHODS, LOGISTICS_METHODS_EXCAVATOR } from '@/services/constants'
import { freightRules } from './amounts'

/** How a store's machines travel. */
export const methodsField = {
  name: 'logisticsMethods',
  label: '物流方式',
  type: 'selector',
  appearance: 'button',
  columns: 3,
  required: true,
  options: Object.values(LOGISTICS_METHODS),
} as const

/** How an excavator merchant's machines travel, followed by other fields that entries and exits share. */
export const methodField = {
  name: 'logisticsMethod',
  label: '物流方式',
  type: 'selector',
  appearance: 'button',
  columns: 2,
  required: true,
  options: Object.values(LOGISTICS_METHODS_EXCAVATOR),
} as const

export const freightField = {
  name: 'logisticsAmount',
  label: '进退场物流费',
  multiline: false,
  keyboardType: 'decimal-pad',
  append: '元',
  required: true,
  rules: freightRules,
} as const

export const remarkField = {
  name: 'remark',
  label: '备注',
  multiline: true,
  countable: true,
  maxLength: 200,
} as const
