import { openAlert } from '@/kit/overlays/dialogs'
import type { BusinessSaveReply, DemandLine, ServerDialog } from '@/services/apis/types'
import { spu } from '@/services/baseUtils'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { recordIn } from '@/services/recordIn'
import { demandTags } from '../machine/demandTags'

export const advisories = { LEVEL: 1, SPU: 2, PRICE: 3 }

type Form = {
  lines: DemandLine[] | null | undefined
  /** Gets the lines that the user has to look at again. */
  setLines: (lines: DemandLine[]) => void
  /** `checkHandler` of `useCheckHandler`. */
  checkHandler: (dialog: ServerDialog, isSaved: boolean) => Promise<void>
  /** Several lines may want the same type of machine: only its first one has refused prices. */
  marksFirst?: boolean
}

/** Also takes away the tag that tells an excavator's rent. */
function withoutPrices(line: DemandLine): DemandLine {
  const tags = demandTags(line)
  const deviceTags = tags.filter((tag) => !/元\/月\(含税\)$/.test(String(tag)))
  const extInfo = JSON.stringify({ ...recordIn(line.extInfo), deviceTags })
  return { ...line, taxMonthPrice: null, taxDayPrice: null, ...(tags.length > 0 && { extInfo }) }
}

/**
 * Tells the user what a save's reply has to say, before the flow goes on. Models that are no longer offered and
 * prices that are refused send him back to the lines: that rejects without a message, which shows nothing.
 */
export async function answerAdvisory(reply: BusinessSaveReply | null | undefined, form: Form) {
  const dialog = reply?.toastBizVO
  if (dialog) return form.checkHandler(dialog, true)
  if (!reply?.toastFlag) return
  const lines = listOf(form.lines)
  await openAlert({ title: reply.toastContent })
  if (reply.toastType === advisories.SPU) {
    // Nothing comes back when the offered models could not be loaded: then the lines stay as they are.
    const copies = lines.map((line) => ({ ...line, spuMapping: line.spuMapping && { ...line.spuMapping } }))
    const offered = await spu.filterEnabled(copies)
    if (offered) form.setLines(offered)
    throw new Error()
  }
  if (reply.toastType === advisories.PRICE) {
    const refused = listOf(reply.nonCompliancePriceSpuIds)
    const isRefused = ({ spuId }: DemandLine, index: number) =>
      refused.some((id) => isSameId(id, spuId)) &&
      (!form.marksFirst || lines.findIndex((line) => isSameId(line.spuId, spuId)) === index)
    form.setLines(lines.map((line, index) => (isRefused(line, index) ? withoutPrices(line) : line)))
    throw new Error()
  }
}
