import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { View } from '@/kit/View'
import { openActionSheet, openAlert, openConfirm } from './dialogs'
import type { ActionSheetOptions, ConfirmOptions } from './dialogs'
import { ModalElement } from './ModalElement'
import type { ModalProps } from './ModalElement'
import { SlideIn } from './SlideIn'

export { ModalBottom } from './ModalBottom'
export { Popup } from './Popup'

type PackageModalProps = ModalProps & {
  /** Of the box around the children. */
  childrenStyle?: StylePart
  /** Leaves the screen behind undimmed. */
  transparent?: boolean
  animationType?: 'slideTop' | 'slideBottom'
}

function PackageModal({
  childrenStyle,
  transparent,
  animationType,
  style,
  children,
  ...props
}: PackageModalProps) {
  const box = <View style={childrenStyle}>{children}</View>
  return (
    <ModalElement
      slides={Boolean(animationType)}
      {...props}
      style={css(transparent && 'bg-transparent', style)}
    >
      {animationType ? <SlideIn from={animationType === 'slideTop' ? 'top' : 'bottom'}>{box}</SlideIn> : box}
    </ModalElement>
  )
}

type PackageSheetOptions = Omit<ActionSheetOptions, 'header'> & { title?: ActionSheetOptions['header'] }

/** Resolves once the user has confirmed; any other way out rejects without a message, which stops silently. */
function confirm(options: ConfirmOptions = {}): Promise<void> {
  const answer = openConfirm(options).then((isConfirmed) => {
    if (!isConfirmed) throw new Error()
  })
  answer.catch(() => undefined) // callers that only pass callbacks don't wait for it
  return answer
}

/** The dialogs for code that goes on after the answer: unlike that of the kit's `Modal`, `confirm` rejects. */
export const Modal = Object.assign(PackageModal, {
  alert: openAlert,
  confirm,
  /** Any way out but an action counts as cancelled. */
  async actionSheet({ title, onCancel, ...options }: PackageSheetOptions): Promise<void> {
    const isAnswered = await openActionSheet({ ...options, header: title, onCancel })
    if (!isAnswered) onCancel?.()
  },
})
