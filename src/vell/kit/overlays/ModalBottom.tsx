import { useImperativeHandle, useRef } from 'react'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { View } from '@/kit/View'
import { hasHeader, ModalBottomView } from './ModalBottomView'
import { ModalElement } from './ModalElement'
import type { ModalHandle, ModalProps } from './ModalElement'
import type { SheetHeaderProps } from './SheetHeader'

export type ModalBottomProps = ModalProps &
  SheetHeaderProps & {
    /** The card's style. */
    viewStyle?: StylePart
    /** The content's style; its heights and width are those of the whole sheet. */
    childrenStyle?: StylePart
    /** Dragging the header down doesn't close it. */
    gestureDisabled?: boolean
    /** Takes the place of `onConfirm` where that sends something: the sheet stays until it is done. */
    onSubmit?: () => Promise<boolean>
  }

/** A bottom sheet. Cancel and confirm close it first, so that the callback may open the next one. */
export function ModalBottom(props: ModalBottomProps) {
  const { ref, title, type, cancelText, confirmText, confirmDisabled, onCancel, onConfirm, ...rest } = props
  const { onSubmit, viewStyle, childrenStyle, gestureDisabled, style, children, ...layer } = rest
  const { minHeight, maxHeight, height, width, ...body } = css(childrenStyle)
  const sizes = Object.entries({ minHeight, maxHeight, height, width }).filter(
    ([, size]) => size !== undefined,
  )
  const modal = useRef<ModalHandle>(null)
  const hide = () => modal.current?.hide()
  useImperativeHandle(ref, () => ({ show: (options) => modal.current?.show(options), hide }))

  const cancel = () => {
    hide()
    onCancel?.()
  }
  const header = {
    title,
    type,
    cancelText,
    confirmText,
    confirmDisabled,
    onCancel: cancel,
    onConfirm: async () => {
      if (onSubmit && !(await onSubmit())) return
      hide()
      onConfirm?.()
    },
  }
  return (
    <ModalElement
      ref={modal}
      label={typeof title === 'string' ? title : undefined}
      onEscape={hasHeader(title, type) ? cancel : undefined}
      slides
      {...layer}
      style={css('justify-end', style)}
    >
      <ModalBottomView
        {...header}
        style={css(Object.fromEntries(sizes), viewStyle)}
        onSwipe={gestureDisabled || layer.persistent ? undefined : hide}
      >
        <View style={css({ flexGrow: 1, flexShrink: 1 }, body)}>{children}</View>
      </ModalBottomView>
    </ModalElement>
  )
}
