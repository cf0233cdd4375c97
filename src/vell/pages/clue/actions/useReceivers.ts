import { useRef } from 'react'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useRequest } from '@/kit/hooks/useRequest'
import { openAlert } from '@/kit/overlays/dialogs'
import type { AlertOptions } from '@/kit/overlays/dialogs'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { listOf } from '@/services/listOf'
import { underLoading } from '@/services/underLoading'

type Load<Row, Query> = ((query: Query) => Promise<Row[] | null>) & { url?: string }

/**
 * Who can get a lead, and the sheet to choose among them; `none` is told when there is nobody. Asked with the first
 * press: a list of leads scrolls by without a call.
 */
export function useReceivers<Row, Query>(load: Load<Row, Query>, query: Query, none: AlertOptions) {
  const sheet = useRef<ModalHandle>(null)
  const isStillFocused = useIsStillFocused()
  const guarded = useSingleFlight()
  const { data, runAsync } = useRequest(load, { query, manual: true })

  async function show() {
    const rows = data ?? (await underLoading(runAsync))
    if (!isStillFocused()) return // the user has gone on elsewhere
    if (listOf(rows).length) sheet.current?.show()
    else await openAlert({ ...none, confirmText: '我知道了' })
  }
  return { sheet, options: listOf(data), open: () => guarded(show), close: () => sheet.current?.hide() }
}
