import { useNavigation } from '@react-navigation/native'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { openAlert, openConfirm } from '@/kit/overlays/dialogs'
import type { ServerDialog } from '@/services/apis/types'
import type { AppNavigation } from '@/services/context'
import { listOf } from '@/services/listOf'
import { openTarget } from '@/services/openTarget'

type Ways = Pick<AppNavigation, 'navigate' | 'push' | 'replace'>

/**
 * Shows the dialog that a reply describes. Resolves when the user may go on; rejects with an empty error, which shows
 * nothing, when he has to stop. If he presses no button, as after Back or on another screen, he may go on only when
 * something was saved already (`isSaved`) and neither button would stop him.
 */
export async function showServerDialog(
  dialog: ServerDialog | null | undefined,
  navigation: Ways,
  { isFocused = true, isSaved = false } = {},
) {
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
  let goesOn = isSaved && !first?.intercepted && !second?.intercepted
  const confirm = () => {
    goesOn = !first?.intercepted
    if (first?.intercepted && first.pageName) {
      void openTarget(first, { way: first.replace ? 'replace' : 'push', navigation })
    }
  }
  const cancel = () => {
    goesOn = !second?.intercepted
  }
  const show = () =>
    second
      ? openConfirm({ ...view, cancelText: second.text ?? undefined, onConfirm: confirm, onCancel: cancel })
      : openAlert({ ...view, onConfirm: confirm })
  if (isFocused) await show()
  if (!goesOn) throw new Error()
}

/** `checkHandler(reply.toastBizVO)` lets a flow go on or stops it, as the server's dialog was answered. */
export function useCheckHandler() {
  const navigation = useNavigation<Ways>()
  const isStillFocused = useIsStillFocused()
  return {
    checkHandler: (dialog: ServerDialog | null | undefined, isSaved = false) =>
      showServerDialog(dialog, navigation, { isFocused: isStillFocused(), isSaved }),
  }
}
