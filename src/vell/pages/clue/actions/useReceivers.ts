import { useRef } from 'react'
import { useGuarded } from '@/kit/hooks/useGuarded'
import { useRequest } from '@/kit/hooks/useRequest'
import { openAlert } from '@/kit/overlays/dialogs'
import type { AlertOptions } from '@/kit/overlays/dialogs'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { listOf } from '@/services/listOf'
import { Loading } from '@/services/overlays'

type Load<Row, Query> = ((query: Query) => Promise<Row[] | null>) & { url?: string }

/** Who can get a lead, and the sheet to choose among them; `none` is told when there is nobody. */
export function useReceivers<Row, Query>(load: Load<Row, Query>, query: Query, none: AlertOptions) {
  const sheet = useRef<ModalHandle>(null)
  const guarded = useGuarded()
  const { data, phase, refresh } = useRequest(load, { query })

  /** Keeps the user on the lead whose receivers he waits for. */
  const askAgain = () => {
    const release = Loading.hold({ delay: 0 })
    return refresh().finally(release)
  }

  const open = () => guarded(show)

  async function show() {
    // That there is nobody is only known once the server has said so.
    const rows = phase === 'idle' ? data : await askAgain()
    if (rows === undefined) return
    if (listOf(rows).length) sheet.current?.show()
    else await openAlert({ ...none, confirmText: '我知道了' })
  }
  return { sheet, options: listOf(data), open, close: () => sheet.current?.hide() }
}
