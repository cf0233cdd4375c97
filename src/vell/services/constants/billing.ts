import { codeTable } from './codeTable'

/** The two views of receivables. */
export const BILLING_STATISTICS_TYPE = {
  PROJECT: { label: '工程费用', value: 1 },
  CUSTOMER: { label: '客户费用', value: 2 },
} as const

/** How a project's bills are grouped. */
export const BILLING_SEARCH_TYPE = codeTable({
  MONTHLY: '按自然月',
  DEVICE: '按设备',
})
