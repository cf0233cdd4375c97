import type { CollectionTask } from '@/services/apis/types'
import { timeText } from '@/services/dates'

const kinds = {
  1: {
    title: '预付金额不足提醒',
    confirmText: '计算预付金额',
    textOf: (deadline: string) => `该订单的预付金额已不足，需在 ${deadline} 足额预付，设备才能继续租用。`,
  },
  2: {
    title: '尾款收取提醒',
    confirmText: '生成收款码',
    textOf: (deadline: string, balance: string) =>
      `该预付订单已结束，为避免影响后续合作，需在 ${deadline} 支付尾款${balance}元`,
  },
}

/** What the user has to hear of the money that an order still owes; nothing when there is nothing to say. */
export function prepayReminder({ debtCollectionType: type, expectDate, balancePayment }: CollectionTask) {
  if (type !== 1 && type !== 2) return undefined
  const { textOf, ...words } = kinds[type]
  const deadline = timeText(expectDate, 'YYYY年MM月DD日前')
  const balance = String(balancePayment || '0.00')
  return {
    ...words,
    type,
    cancelText: '取消',
    text: textOf(deadline, balance),
    highlightedTexts: type === 2 ? [deadline, balance] : [deadline],
  }
}
