import type { ClueRecord, ClueStatus, ClueTransferStatus } from './apis/types'

type Rule = {
  /** Without it any status will do. */
  status?: readonly ClueStatus[]
  transfer: readonly ClueTransferStatus[]
}

const open = ['EXPIRED', 'WAIT_CONVERT'] as const
/** The store's own, or taken over and handed to one of its staff. */
const own = ['UN_TRANSFER', 'RECEIVER_TRANSFERRED'] as const

/** What may be done with a lead, by its own status and that of its transfer to another store. */
const rules = {
  transfer: { status: ['WAIT_CONVERT'], transfer: ['UN_TRANSFER'] },
  dispatch: { transfer: ['RECEIVER_TRANSFER_RECEIVING'] },
  defeat: { status: open, transfer: [...own, 'BD_TRANSFER_UNDERWAY'] },
  edit: { status: open, transfer: own },
  convert: { status: ['WAIT_CONVERT'], transfer: own },
  copy: { status: ['DEFEAT'], transfer: own },
} satisfies Record<string, Rule>

export type ClueAction = keyof typeof rules

const holds = (codes: readonly string[], code: string | null | undefined) =>
  typeof code === 'string' && codes.includes(code)

export function allowsClueAction(
  { status, transferDisplayStatus }: Pick<ClueRecord, 'status' | 'transferDisplayStatus'>,
  action: ClueAction,
) {
  const rule: Rule = rules[action]
  return (!rule.status || holds(rule.status, status)) && holds(rule.transfer, transferDisplayStatus)
}
