import { useEffect, useRef, useState } from 'react'
import type { ReactElement, ReactNode } from 'react'
import { Animator } from './Animator'
import type { AnimatorHandle } from './Animator'
import { Chevron } from './Chevron'
import { CollapsePanel } from './CollapsePanel'
import { css } from './css'
import type { StylePart } from './css'
import { Node } from './Node'
import { Touchable } from './Touchable'
import { View } from './View'
import type { ViewProps } from './View'

export type CollapseItemProps = ViewProps & {
  title?: ReactNode
  /** Open when it first shows. */
  defaultValue?: boolean
  contentPosition?: 'top' | 'bottom'
  /** Turned as the item opens. */
  chevron?: ReactElement
  headerStyle?: StylePart
  panelStyle?: StylePart
}

/** A titled row that opens and closes a panel. */
export function CollapseItem({
  title,
  children,
  defaultValue = false,
  contentPosition = 'bottom',
  chevron,
  headerStyle,
  panelStyle,
  ...props
}: CollapseItemProps) {
  const [isOpen, setIsOpen] = useState(defaultValue)
  const turner = useRef<AnimatorHandle>(null)
  useEffect(() => turner.current?.startAnimation(isOpen ? 1 : 0), [isOpen])

  const panel = isOpen ? <CollapsePanel style={panelStyle}>{children}</CollapsePanel> : null
  const turn = contentPosition === 'top' ? '90deg' : '-90deg'
  return (
    <View {...props}>
      {contentPosition === 'top' ? panel : null}
      <Touchable
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={css('row items-center justify-between gap-8 bg-white ph-12 pv-10', headerStyle)}
      >
        <View style="flex-1">
          <Node style="text-16">{title}</Node>
        </View>
        <Animator
          ref={turner}
          animationStyle={(progress) => ({
            transform: [
              { rotate: progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', turn] }) },
            ],
          })}
        >
          {chevron ?? <Chevron />}
        </Animator>
      </Touchable>
      {contentPosition === 'bottom' ? panel : null}
    </View>
  )
}
