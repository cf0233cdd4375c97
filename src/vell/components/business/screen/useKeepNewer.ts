import { useRef } from 'react'
import { openConfirm } from '@/kit/overlays/dialogs'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import { Loading } from '@/services/overlays'

export type Members = Record<string, unknown>

export const isSame = (one: unknown, other: unknown) => contentOf(one ?? null) === contentOf(other ?? null)

/** Goes on when the user wants to, else it stops without a word. */
export async function askToOverwrite() {
  Loading.hide()
  const goesOn = await openConfirm({
    title: '同事刚修改过相同内容',
    text: '继续保存，将以您填写的内容为准。',
    confirmText: '继续保存',
    cancelText: '取消',
  })
  if (!goesOn) throw new Error()
  Loading.show()
}

/**
 * What a form sends when a colleague has changed its record since it was opened: his changes stay wherever the user has
 * made none. Where both have changed the same, the user decides. What an earlier try has left, whose answer got lost, is
 * the user's own.
 */
export function useKeepNewer() {
  const tried = useRef<Members>(undefined)
  return async <Sent extends object>(sent: Sent, opened: object, newest: object | null) => {
    const [before, now] = [opened as Members, (newest ?? opened) as Members]
    const merged = { ...sent } as Members
    const own = [before, merged, ...listOf([tried.current])]
    const changed = Object.keys(merged).filter((name) => !own.some((known) => isSame(known[name], now[name])))
    const clashes = changed.filter((name) => !isSame(merged[name], before[name]))
    if (clashes.length) await askToOverwrite()
    for (const name of changed) if (!clashes.includes(name)) merged[name] = now[name]
    tried.current = { ...sent } as Members
    return merged as Sent
  }
}
