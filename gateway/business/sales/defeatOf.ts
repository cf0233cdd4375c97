import type { Call } from '../../endpoints'
import { Refusal } from '../../refusal'
import { defeatReason } from '../../records/defeatReasons'

/** Why something was lost, as the screen of reasons sends it. */
export function defeatOf(call: Call<'defeatId' | 'defeatSubId' | 'defeatCauseDesc'>) {
  const reason = defeatReason(call.need('defeatSubId'))
  if (reason?.pid !== call.need('defeatId')) throw new Refusal(400, '请选择战败原因')
  const remark = call.text('defeatCauseDesc')
  if (reason.forceCauseDesc && !remark) throw new Refusal(400, '请填写备注')
  return { reasonId: reason.id, remark }
}
