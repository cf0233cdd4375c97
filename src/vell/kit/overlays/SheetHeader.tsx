import type { ReactNode } from 'react'
import type { ViewProps } from 'react-native'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconClose } from '@/kit/icons/IconClose'
import { Node } from '@/kit/Node'
import { View } from '@/kit/View'

export type SheetHeaderProps = {
  title?: ReactNode
  /** "alert" has a close icon, "confirm" a cancel and a confirm text. */
  type?: 'alert' | 'confirm'
  cancelText?: string
  confirmText?: string
  /** What the sheet holds can't be taken yet. */
  confirmDisabled?: boolean
  onCancel?: () => void
  onConfirm?: () => void
}

export function SheetHeader(props: SheetHeaderProps & { panHandlers?: ViewProps }) {
  const { title, type = 'alert', cancelText = '取消', confirmText = '确定', onCancel, onConfirm } = props
  const isQuestion = type === 'confirm'
  return (
    <View {...props.panHandlers} style="row items-center min-height-48 border-bottom-0.5 border-line-1">
      <View style="flex-1 items-start">
        {isQuestion && (
          <Button type="flat" style="pv-9 ph-16" textStyle="text-2 text-16 text-400" onPress={onCancel}>
            {cancelText}
          </Button>
        )}
      </View>
      <View style={{ flexShrink: 1 }}>
        <Node style="text-1 text-18 text-500 text-center">{title}</Node>
      </View>
      <View style="flex-1 items-end">
        {isQuestion ? (
          <Button
            type="flat"
            style="pv-9 ph-16"
            textStyle="text-16 text-400"
            disabled={props.confirmDisabled}
            onPress={onConfirm}
          >
            {confirmText}
          </Button>
        ) : (
          <Button type="flat" style="pa-12" aria-label="关闭" onPress={onCancel}>
            <IconClose width={20} height={20} style={css('text-3')} />
          </Button>
        )}
      </View>
    </View>
  )
}
