import type { ReactNode } from 'react'
import type { IconComponent } from '@/services/overlays'
import { Chevron } from './Chevron'
import { css } from './css'
import { Node } from './Node'
import { PressBox } from './PressBox'
import type { TouchableProps } from './Touchable'
import { View } from './View'

export type RowProps = Omit<TouchableProps, 'children'> & {
  Icon?: IconComponent
  label?: ReactNode
  /** What stands at the row's end: a text, or elements such as a toggle. */
  children?: ReactNode
}

/** A line of a card with type "rows". With `onPress` it leads on, and says so by a chevron. */
export function Row({ Icon, label, children, style, ...props }: RowProps) {
  const hasEnd = children != null && children !== ''
  return (
    <PressBox {...props} style={css('row items-center gap-8 min-height-48 pv-8', style)}>
      {Icon ? <Icon width={20} height={20} /> : null}
      <View style={hasEnd ? 'max-width-60%' : 'flex-1'}>
        <Node style="text-16">{label}</Node>
      </View>
      {hasEnd ? (
        <View style="flex-1 items-end">
          <Node style="text-14 text-2 text-right max-width-100%">{children}</Node>
        </View>
      ) : null}
      {props.onPress ? <Chevron /> : null}
    </PressBox>
  )
}
