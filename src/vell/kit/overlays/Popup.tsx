import type { ReactNode } from 'react'
import { View as BaseView } from 'react-native'
import { Button } from '@/kit/Button'
import { columnWidth, css, styleVariables, unit } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { Node } from '@/kit/Node'
import { plainText } from '@/kit/shared/plainText'
import { View } from '@/kit/View'
import { ModalElement } from './ModalElement'
import type { ModalProps } from './ModalElement'
import { useBubble } from './useBubble'

type PopupProps = Omit<ModalProps, 'ref' | 'anchorRef' | 'anchorLayout' | 'relativeRef'> & {
  /** What opens the bubble when pressed, such as a help icon. */
  target?: ReactNode
  children?: ReactNode
  /** Of the trigger. */
  style?: StylePart
  /** Of the bubble, in units of a screen 375 wide. */
  viewWidth?: number
}

/** A trigger that opens a white bubble with an arrow right under itself. */
export function Popup({ target, children, style, viewWidth = 355, ...props }: PopupProps) {
  const { trigger, modal, anchor, show } = useBubble()
  const center = anchor.x + anchor.width / 2
  const shift = center * (1 - unit(viewWidth) / columnWidth())
  return (
    <>
      <Button
        ref={trigger}
        type="flat"
        style={style}
        aria-label={plainText(target) ?? '说明'}
        aria-haspopup="dialog"
        onPress={show}
      >
        <Node>{target}</Node>
      </Button>
      <ModalElement ref={modal} {...props} style="justify-start bg-transparent">
        <BaseView
          style={css('absolute left-0 right-0', { top: anchor.y + anchor.height })}
          pointerEvents="box-none"
        >
          <View
            style={css('width-10 height-10 bg-white', styles.arrow, styles.shadow, {
              marginLeft: center - unit(5),
            })}
          />
          <View
            style={css('rounded-4 bg-white pv-8 ph-12', styles.shadow, {
              width: unit(viewWidth),
              marginLeft: shift,
            })}
          >
            <Node style="text-2 text-14">{children}</Node>
          </View>
        </BaseView>
      </ModalElement>
    </>
  )
}

const styles = css.create({
  arrow: css('mt-3 mb--6', { transform: [{ rotate: '45deg' }] }),
  shadow: { boxShadow: `0 2px 10px ${styleVariables.colorBlack}40` },
})
