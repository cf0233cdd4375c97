import { useRef } from 'react'
import { useRequest } from '@/kit/hooks/useRequest'
import { openAlert } from '@/kit/overlays/dialogs'
import type { AlertOptions } from '@/kit/overlays/dialogs'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { listOf } from '@/services/listOf'

type Load<Row, Query> = ((query: Query) => Promise<Row[] | null>) & { url?: string }

/** Who can get a lead, and the sheet to choose among them; `none` is told when there is nobody. */
export function useReceivers<Row, Query>(load: Load<Row, Query>, query: Query, none: AlertOptions) {
  const sheet = useRef<ModalHandle>(null)
  const { data, phase, refresh } = useRequest(load, { query })

  async function open() {
    // That there is nobody is only known once the server has said so.
    const rows = phase === 'idle' ? data : await refresh()
    if (rows === undefined) return
    if (listOf(rows).length) sheet.current?.show()
    else await openAlert({ ...none, confirmText: '我知道了' })
  }
  return { sheet, options: listOf(data), open, close: () => sheet.current?.hide() }
}
