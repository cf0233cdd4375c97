import { useEffect, useRef, useState } from 'react'
import type { ReactNode, Ref } from 'react'
import { Animator } from '@/kit/Animator'
import type { AnimatorHandle } from '@/kit/Animator'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconCaretDown } from '@/kit/icons/IconCaretDown'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { ViewHandle } from '@/kit/View'

type Props = {
  ref?: Ref<ViewHandle>
  renderTitle: () => ReactNode
  children?: ReactNode
  /** Where the arrow stands. */
  animatorStyle?: StylePart
}

/** A bill's line, which opens a box with what it is made of. */
export function BillingCollapseItem({ ref, renderTitle, children, animatorStyle }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  const turner = useRef<AnimatorHandle>(null)
  useEffect(() => turner.current?.startAnimation(isOpen ? 1 : 0), [isOpen])

  return (
    <View ref={ref}>
      <Touchable
        aria-expanded={isOpen}
        activeOpacity={0.8}
        style="row gap-4 pv-10"
        onPress={() => setIsOpen(!isOpen)}
      >
        <View style="flex-1">{renderTitle()}</View>
        <Animator
          ref={turner}
          // Level with the title's first line, where the sum stands.
          style={css('self-start mt-2', animatorStyle)}
          animationStyle={(progress) => ({
            transform: [
              { rotate: progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '-180deg'] }) },
            ],
          })}
        >
          <IconCaretDown width={20} height={20} style={css('text-3')} />
        </Animator>
      </Touchable>
      {isOpen ? (
        <Animator autoStart style="pb-12" animationStyle={(progress) => ({ opacity: progress })}>
          <View style={styles.pointer} />
          <View style="rounded-8 bg-fill-2 pa-12 gap-8">{children}</View>
        </Animator>
      ) : null}
    </View>
  )
}

const styles = css.create({
  pointer: css('width-10 height-10 ml-24 mb--5 bg-fill-2', { transform: [{ rotate: '45deg' }] }),
})
