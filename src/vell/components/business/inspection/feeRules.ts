import type { Amount, InspectionFee } from '@/services/apis/types'
import { money } from '@/services/money'

const most = 99999999

/** Why a fee's amount can't be taken; nothing when it can. */
export function amountRefusal(amount: Amount | null | undefined) {
  const text = String(amount ?? '')
  if (!/^(0|[1-9]\d*)(\.\d+)?$/.test(text)) return '金额只能输入数字'
  if (!money.compare(text, 0)) return '费用金额不可为0'
  if (money.compare(text, most) > 0) return `费用金额输入范围为1-${most}`
  return /\.\d{3,}$/.test(text) ? '费用金额小数点后最多保留两位' : undefined
}

/** Why a fee can't be added. */
export function feeRefusal({ additionType, remark, amount }: InspectionFee) {
  if (additionType == null || additionType === '') return '请选择费用项'
  if (!remark?.trim()) return '请输入费用说明'
  return amountRefusal(amount)
}
