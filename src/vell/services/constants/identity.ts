import { codeTable } from './codeTable'

export const IDENTITY = codeTable({
  CUSTOMER: '客户',
  MERCHANT: '商户',
  LOGISTICS_PROVIDER: '物流商',
  OPERATOR: '机手',
})
