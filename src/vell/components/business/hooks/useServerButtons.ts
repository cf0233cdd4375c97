import { listOf } from '@/services/listOf'
import { useAuth } from '../session/useAuth'

/** What a button code of the server stands for here. */
export type ButtonRow<Action extends string> = {
  /** The authority that the user must hold, if any. */
  authCode?: string
  title: string
  type: 'secondary' | 'tertiary'
  action: Action
  /** It acts on the record, which has to be the newest. */
  waits?: boolean
}
export type ButtonTable<Action extends string> = { readonly [code: string]: ButtonRow<Action> | undefined }

type ServerButton = Omit<ButtonRow<string>, 'action'> & { onPress: () => void }

/**
 * The server says which actions a record allows, the table what they are called and who may use them. The
 * server's order stays; codes that the table lacks and actions that the user may not use are left out.
 */
export function useServerButtons<Action extends string>(
  table: ButtonTable<Action>,
  codes: readonly (string | null)[] | null | undefined,
  run: (action: Action) => unknown,
): ServerButton[] {
  const { checkAuthority } = useAuth()
  return listOf(codes).flatMap((code) => {
    const row = Object.hasOwn(table, code) ? table[code] : undefined
    if (!row || (row.authCode && !checkAuthority(row.authCode))) return []
    const { action, ...button } = row
    return [{ ...button, onPress: () => void run(action) }]
  })
}
