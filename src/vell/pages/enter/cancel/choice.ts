import type { CancelReason } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

export const MOST = 3

/** The reason that the user puts into words of his own. */
export const OTHER = 'OTHER'

/** The server's reasons, and at their end the user's own. */
export function reasonsOf(reply: (CancelReason | null)[] | null | undefined) {
  const reasons = listOf(reply).flatMap(({ code, desc }) => (code ? [{ code, desc }] : []))
  return reasons.length ? [...reasons, { code: OTHER, desc: '其他' }] : []
}

/** The chosen codes after a press on one of them; nothing when there is no room for it. */
export function choose(codes: readonly string[], code: string): string[] | undefined {
  if (codes.includes(code)) return codes.filter((chosen) => chosen !== code)
  return codes.length < MOST ? [...codes, code] : undefined
}

/** What is sent: the server's codes in its own order, the user's words only while they count. */
export function answerOf(reasons: readonly { code: string }[], codes: readonly string[], words: string) {
  return {
    cancelReason: reasons.map(({ code }) => code).filter((code) => code !== OTHER && codes.includes(code)),
    ...(codes.includes(OTHER) && { cancelOtherReason: words }),
  }
}
