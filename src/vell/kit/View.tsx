/*
 * Draws a React Native view styled by class names, or a Touchable in its place when onPress is
 * given.
 */
import { View as BaseView } from 'react-native'
import type { ViewProps as BaseProps } from 'react-native'
import type { Ref } from 'react'
import { css } from './css'
import type { StylePart } from './css'
import { Touchable } from './Touchable'

export type ViewHandle = BaseView

export type ViewProps = Omit<BaseProps, 'style'> & {
  ref?: Ref<ViewHandle>
  style?: StylePart
  backgroundColor?: string
  onPress?: () => void
}

export function View({ style, backgroundColor, pointerEvents, onPress, ...props }: ViewProps) {
  // The style part comes last, so it wins over backgroundColor and pointerEvents, which are turned
  // into style entries here.
  const box = css(
    backgroundColor ? { backgroundColor } : null,
    pointerEvents ? { pointerEvents } : null,
    style,
  )
  if (onPress) return <Touchable effectless onPress={onPress} style={box} {...props} />
  return <BaseView style={box} {...props} />
}
