import { useEffect } from 'react'
import { provideAlert } from '@/phone/systemAlert'
import { openAlert, openConfirm } from './dialogs'

/** Closed in any other way than by a button, it counts as 取消. */
async function open(title: string, text: string, buttons: string[]) {
  const dialog = { title, text, life: 'app' } as const
  if (buttons.length === 1) {
    await openAlert({ ...dialog, confirmText: buttons[0] })
    return 0
  }
  const cancel = Math.max(0, buttons.indexOf('取消'))
  const confirm = 1 - cancel
  const texts = { cancelText: buttons[cancel], confirmText: buttons[confirm] }
  return (await openConfirm({ ...dialog, ...texts })) ? confirm : cancel
}

/** An iPhone's own alert may come up in a corner, where nobody can answer it (react-native 45453). */
export const useSystemAlert = () =>
  useEffect(() => {
    provideAlert(open)
    return provideAlert
  }, [])
