import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconClose } from '@/kit/icons/IconClose'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { DialogCard } from './DialogCard'

export type ModalConfirmProps = {
  title?: ReactNode
  text?: ReactNode
  highlightedTexts?: string[]
  highlightedStyle?: StylePart
  cancelText?: string
  confirmText?: string
  onCancel: () => void
  onConfirm: () => void
  /** Left out, there is no way out but the two buttons. */
  onClose?: () => void
  style?: StylePart
}

export function ModalConfirm(props: ModalConfirmProps) {
  const { cancelText = '取消', confirmText = '确定', onCancel, onConfirm, onClose, style, ...card } = props
  return (
    // Without a title the text begins below the close icon.
    <DialogCard {...card} style={css(!card.title && onClose && 'pt-40', style)}>
      <View style="row">
        <Button size="xl" type="tertiary" style="flex-1 ph-8" onPress={onCancel}>
          {cancelText}
        </Button>
        <Button size="xl" style="flex-1 ph-8 ml-12" onPress={onConfirm}>
          {confirmText}
        </Button>
      </View>
      {onClose && (
        <Touchable aria-label="关闭" style="absolute top-0 right-0 pa-12" onPress={onClose}>
          <IconClose width={20} height={20} style={css('text-3')} />
        </Touchable>
      )}
    </DialogCard>
  )
}
