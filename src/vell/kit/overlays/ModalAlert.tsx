import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { DialogCard } from './DialogCard'

export type ModalAlertProps = {
  title?: ReactNode
  text?: ReactNode
  confirmText?: string
  onConfirm: () => void
  style?: StylePart
}

export function ModalAlert({ title, text, confirmText = '确定', onConfirm, style }: ModalAlertProps) {
  return (
    <DialogCard title={title} text={text} textStyle="text-center" style={style}>
      <Button size="xl" style={css('self-stretch')} onPress={onConfirm}>
        {confirmText}
      </Button>
    </DialogCard>
  )
}
