import type { ClosureCheck } from '@/services/apis/types'

export const conditions: { flag: keyof ClosureCheck; text: string }[] = [
  { flag: 'noHandlingWithdrawalRecordFlag', text: '账户不存在未完成的提现流水' },
  { flag: 'accountIsZeroFlag', text: '账户余额为0' },
  { flag: 'noRefundPendingOrderFlag', text: '没有处理中的退款订单' },
]

export const isReady = (check: ClosureCheck) => conditions.every(({ flag }) => check[flag] === true)
