import type { Id, Sparse } from './shared'

/** Why a deal was lost: reasons under their groups. */
export type DefeatReasonGroup = Sparse<{ id: Id; name: string; children: DefeatReason[] }>

export type DefeatReason = Sparse<{ id: Id; pid: Id; name: string; forceCauseDesc: boolean }>

/** What one of the staff has added in a period. */
export type RankRow = Sparse<{ roleName: string; salesBdName: string; salesBdId: Id; count: number }>
