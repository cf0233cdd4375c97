import { useNavigation } from '@react-navigation/native'
import { useIsWatched } from '@/kit/hooks/useIsOpen'
import { openAlert, openConfirm } from '@/kit/overlays/dialogs'
import type { ServerDialog } from '@/services/apis/types'
import type { AppNavigation } from '@/services/context'
import { listOf } from '@/services/listOf'
import { openTarget } from '@/services/openTarget'
import { uncovered } from '@/services/underLoading'

type Ways = Pick<AppNavigation, 'navigate' | 'push' | 'replace'>

/**
 * Shows a dialog that a reply describes. Resolves when the user goes on; rejects without a message, which shows
 * nothing, when he has to stop. A message with one button has that one answer, however it is closed; who leaves a
 * question goes on only if both of its answers do.
 */
export async function showServerDialog(dialog: ServerDialog | null | undefined, navigation: Ways) {
  if (!dialog) return
  const [first, second] = listOf(dialog.buttons)
  const content = dialog.content ?? ''
  const view = {
    title: dialog.title,
    text: content.replace(/[{}]/g, ''),
    highlightedTexts: Array.from(content.matchAll(/\{([^}]+)\}/g), ([, part]) => part ?? ''),
    confirmText: first?.text ?? undefined,
    life: 'screen',
  } as const
  let goesOn = !first?.intercepted && !second?.intercepted
  const confirm = () => {
    goesOn = !first?.intercepted
    if (first?.intercepted && first.pageName) {
      void openTarget(first, { way: first.replace ? 'replace' : 'push', navigation })
    }
  }
  const cancel = () => {
    goesOn = !second?.intercepted
  }
  await uncovered<unknown>(() =>
    second
      ? openConfirm({ ...view, cancelText: second.text ?? undefined, onConfirm: confirm, onCancel: cancel })
      : openAlert(view).then(confirm),
  )
  if (!goesOn) throw new Error()
}

/**
 * `checkHandler(reply.toastBizVO)` lets a flow go on or stops it, as the server's dialog was answered. Over another
 * screen nobody would know what it is about: there the flow stops without a word.
 */
export function useCheckHandler() {
  const navigation = useNavigation<Ways>()
  const isWatched = useIsWatched()
  return {
    async checkHandler(dialog: ServerDialog | null | undefined) {
      if (dialog && !isWatched()) throw new Error()
      return showServerDialog(dialog, navigation)
    },
  }
}
