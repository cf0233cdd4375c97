import { openActionSheet, openAlert, openConfirm } from './dialogs'
import type { ActionSheetOptions, AlertOptions, ConfirmOptions } from './dialogs'
import { ModalBottom } from './ModalBottom'
import { ModalElement } from './ModalElement'
import type { ModalProps } from './ModalElement'
import { ModalTop } from './ModalTop'
import { OverlayHost } from './OverlayHost'
import { pickDateTime } from './pickDateTime'
import { pickMap } from './pickMap'

type Unsettled<Options> = Omit<Options, 'persistent'>

/**
 * Dialogs and sheets for screens: as an element with `show` and `hide`, or by command. The promises of `alert`,
 * `confirm` and `actionSheet` resolve on any close and never reject; what was pressed comes by the callbacks.
 */
export const Modal = Object.assign((props: ModalProps) => <ModalElement {...props} />, {
  Provider: OverlayHost,
  Bottom: ModalBottom,
  Top: ModalTop,
  alert: (options: Unsettled<AlertOptions> = {}) => openAlert({ ...options, persistent: true }),
  confirm: async (options: Unsettled<ConfirmOptions> = {}): Promise<void> => {
    await openConfirm({ ...options, persistent: true })
  },
  actionSheet: async (options: ActionSheetOptions = {}): Promise<void> => {
    await openActionSheet(options)
  },
  pickDateTime,
  pickMap,
})
