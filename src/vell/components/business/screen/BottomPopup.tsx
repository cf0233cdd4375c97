import { isValidElement } from 'react'
import type { ReactNode } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconClose } from '@/kit/icons/IconClose'
import { Node } from '@/kit/Node'
import { ModalElement } from '@/kit/overlays/ModalElement'
import type { ModalProps } from '@/kit/overlays/ModalElement'
import { SheetCard } from '@/kit/overlays/SheetCard'
import { useOwnPress } from '@/kit/touch/useOwnPress'
import { View } from '@/kit/View'

type BottomPopupProps = Omit<ModalProps, 'style' | 'title' | 'persistent'> & {
  /** Belongs to the host: the popup only asks by `onClose` and `onConfirm`. */
  visible: boolean
  title?: ReactNode
  subTitle?: ReactNode
  mode?: 'default' | 'confirm'
  showCloseButton?: boolean
  /** Shown in "confirm" mode. A text becomes a button that calls `onClose`; an element handles its own presses. */
  leftButton?: ReactNode
  rightButton?: ReactNode
  maskClosable?: boolean
  showMask?: boolean
  onClose?: () => void
  onConfirm?: () => void
  style?: StylePart
}

/** A sheet from below whose host decides when it shows. */
export function BottomPopup({
  title,
  subTitle,
  mode = 'default',
  showCloseButton = true,
  leftButton = '取消',
  rightButton = '确定',
  maskClosable = true,
  showMask = true,
  onClose,
  onConfirm,
  style,
  children,
  ...props
}: BottomPopupProps) {
  const isQuestion = mode === 'confirm'
  const tap = useOwnPress(() => onClose?.())
  return (
    <ModalElement
      life="screen"
      slides
      label={typeof title === 'string' ? title : undefined}
      {...props}
      persistent
      onEscape={onClose}
      style={css('justify-end', showMask ? { backgroundColor: 'rgba(0,0,0,0.6)' } : 'bg-transparent')}
    >
      {showMask && maskClosable ? (
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPressIn={tap.begin}
          onPress={tap.end}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <SheetCard style={style}>
        <View style="pv-12 ph-16 items-center">
          <Node style="text-17 text-500 line-height-26 text-center ph-48">{title}</Node>
          <Node style={css('text-12 text-center', { color: 'rgba(39, 39, 34, 0.6)' })}>{subTitle}</Node>
        </View>
        {isQuestion ? (
          <>
            <Corner side="left-16" content={leftButton} textStyle="text-2" onPress={onClose} />
            <Corner side="right-16" content={rightButton} textStyle="text-tip" onPress={onConfirm} />
          </>
        ) : showCloseButton ? (
          <Corner
            side="right-16"
            label="关闭"
            content={<IconClose width={24} height={24} style={css('text-3')} />}
            onPress={onClose}
          />
        ) : null}
        {children}
      </SheetCard>
    </ModalElement>
  )
}

type CornerProps = {
  side: string
  content: ReactNode
  /** With it `content` becomes a button even when it is an element. */
  label?: string
  textStyle?: StylePart
  onPress?: () => void
}

const Corner = ({ side, content, label, textStyle, onPress }: CornerProps) => (
  <View style={css('absolute top-12 z-1', side)}>
    {isValidElement(content) && !label ? (
      content
    ) : (
      <Button
        type="flat"
        hitSlop={10}
        aria-label={label}
        textStyle={css('text-16 line-height-26', textStyle)}
        onPress={onPress}
      >
        {content}
      </Button>
    )}
  </View>
)
