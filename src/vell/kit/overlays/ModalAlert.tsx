import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { DialogCard } from './DialogCard'

export type ModalAlertProps = {
  title?: ReactNode
  text?: ReactNode
  highlightedTexts?: string[]
  highlightedStyle?: StylePart
  confirmText?: string
  onConfirm: () => void
  style?: StylePart
}

export function ModalAlert({ confirmText = '确定', onConfirm, ...card }: ModalAlertProps) {
  return (
    <DialogCard {...card} textStyle="text-center">
      <Button size="xl" style={css('self-stretch')} onPress={onConfirm}>
        {confirmText}
      </Button>
    </DialogCard>
  )
}
