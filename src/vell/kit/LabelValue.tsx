import { isValidElement, useContext } from 'react'
import type { ReactNode } from 'react'
import { Chevron } from './Chevron'
import { css } from './css'
import type { StylePart } from './css'
import { Node } from './Node'
import { TextGrowth } from './TextSize'
import { Touchable } from './Touchable'
import { View } from './View'
import type { ViewProps } from './View'

export type LabelValueProps = Omit<ViewProps, 'children' | 'onPress'> & {
  /** "justify": the value at the far end. "vertical": under its label. */
  alignment?: 'left' | 'justify' | 'vertical'
  label?: ReactNode
  /** A function draws it. */
  value?: ReactNode | (() => ReactNode)
  /** In units of a screen 375 wide. */
  labelWidth?: number
  labelStyle?: StylePart
  valueStyle?: StylePart
  /** Makes the whole row a button. */
  onPress?: (() => unknown) | null
  showRightArrow?: boolean
}

/** One line of a detail card. A value that is empty, 0 or false shows as "-". */
export function LabelValue({
  alignment = 'left',
  label,
  value,
  labelWidth,
  labelStyle,
  valueStyle,
  onPress,
  showRightArrow = false,
  style,
  ...props
}: LabelValueProps) {
  const growth = useContext(TextGrowth)
  const isVertical = alignment === 'vertical'
  const isJustified = alignment === 'justify'
  const shown = typeof value === 'function' ? value() : value
  const colon = alignment === 'left' && !labelWidth ? ': ' : ''
  const content = (
    <>
      <Node
        style={css(
          'text-2 flex-none',
          isJustified && 'mr-16',
          labelWidth ? `width-${labelWidth * growth} mr-16` : !isVertical && 'max-width-60%',
          labelStyle,
        )}
      >
        {typeof label === 'string' ? label + colon : label}
      </Node>
      <View style={css('row', !isVertical && 'flex-1', isJustified && 'justify-end')}>
        {isValidElement(shown) ? (
          // Phones let a long value run out of the card, and give a "flex-1" text no width in a box that has none itself.
          <View style={isJustified ? 'shrink-1' : 'flex-1'}>{shown}</View>
        ) : (
          <Node
            style={css(
              'text-1',
              !isVertical && 'flex-1 min-width-0',
              isJustified && 'text-right',
              valueStyle,
            )}
          >
            {shown || '-'}
          </Node>
        )}
        {showRightArrow ? <Chevron style="text-3 ml-8 mt-5" /> : null}
      </View>
    </>
  )
  const box = css(isVertical ? 'gap-4' : 'row', style)
  if (!onPress) {
    return (
      <View {...props} style={box}>
        {content}
      </View>
    )
  }
  return (
    <Touchable hitSlop={{ top: 8, bottom: 8 }} {...props} throttleTime={300} onPress={onPress} style={box}>
      {content}
    </Touchable>
  )
}
