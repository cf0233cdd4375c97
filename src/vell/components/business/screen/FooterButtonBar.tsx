import { useRef, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { Button } from '@/kit/Button'
import type { ButtonType } from '@/kit/buttonTypes'
import { css, unit } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { useFreshness } from '@/kit/hooks/useFreshness'
import { ModalElement } from '@/kit/overlays/ModalElement'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { useInsets } from '@/kit/hooks/useInsets'
import { RecordButton } from '@/kit/RecordButton'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'

export type FooterButton = {
  title: string
  onPress?: () => unknown
  type?: ButtonType
  /** Sends something about the record, or hands it on to a form: it is a `RecordButton`. */
  waits?: boolean
}

type Props = {
  buttonList?: readonly FooterButton[] | null
  /** How many, counted from the end, stand in the row. */
  defaultShowCount?: number
  style?: StylePart
}

/** The actions of a detail screen: the last ones as buttons, the others behind "更多". */
export function FooterButtonBar({ buttonList, defaultShowCount = 3, style }: Props) {
  const { freshness, reload } = useFreshness()
  const given = buttonList ?? []
  const free = given.filter(({ waits }) => !waits)
  // One button loads the record for all that wait for it. It comes last, since the first ones hide in the menu.
  const isStale = freshness === 'stale' && free.length < given.length
  const buttons: readonly FooterButton[] = isStale
    ? [...free, { title: '重新加载', type: 'tertiary', onPress: reload }]
    : given
  return (
    // Other buttons have other widths: what fits is found out anew.
    <Bar
      key={buttons.map(({ title }) => title).join()}
      buttons={buttons}
      isRenewing={freshness === 'renewing'}
      firstShown={Math.max(0, buttons.length - defaultShowCount)}
      style={style}
    />
  )
}

type BarProps = {
  buttons: readonly FooterButton[]
  isRenewing: boolean
  firstShown: number
  style?: StylePart
}

function Bar({ buttons, isRenewing, firstShown, style }: BarProps) {
  /** The last button of the row that its left edge cuts off. */
  const [lastHidden, setLastHidden] = useState(-1)
  const [isOpen, setIsOpen] = useState(false)
  const menu = useRef<ModalHandle>(null)
  const folded = buttons.slice(0, Math.max(firstShown, lastHidden + 1))

  const measure = (index: number, { nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.x < 0) setLastHidden((last) => Math.max(last, index))
  }
  const open = () => {
    setIsOpen(true)
    menu.current?.show()
  }

  return (
    <Footer style={css('row items-center gap-8', style)}>
      {folded.length ? (
        <Button type="flat" hitSlop={20} aria-haspopup="menu" textStyle="text-1" onPress={open}>
          {isOpen ? '收起' : '更多'}
        </Button>
      ) : null}
      <View style="flex-1 row justify-end gap-8 hidden">
        {buttons.map(({ title, type, waits, onPress }, index) => {
          if (index < firstShown) return null
          const ActionButton = waits ? RecordButton : Button
          const isHidden = index <= lastHidden
          return (
            <View
              key={index}
              collapsable={false} // as in a `RecordRow`
              aria-hidden={isHidden}
              style={css('flex-none', isHidden && 'opacity-0')}
              onLayout={(event) => measure(index, event)}
            >
              <ActionButton size="md" type={type} disabled={isHidden} onPress={onPress}>
                {title}
              </ActionButton>
            </View>
          )
        })}
      </View>
      <ModalElement
        ref={menu}
        label="更多"
        style="justify-end items-start bg-transparent"
        onHide={() => setIsOpen(false)}
      >
        <Menu buttons={folded} isRenewing={isRenewing} onClose={() => menu.current?.hide()} />
      </ModalElement>
    </Footer>
  )
}

type MenuProps = { buttons: readonly FooterButton[]; isRenewing: boolean; onClose: () => void }

function Menu({ buttons, isRenewing, onClose }: MenuProps) {
  const { bottom } = useInsets()
  const choose = ({ onPress }: FooterButton) => {
    onClose()
    onPress?.()
  }
  return (
    <View role="menu" style={css('width-120 ml-12', { marginBottom: unit(50) + (bottom || unit(12)) })}>
      <View style={css('bg-white rounded-8', styles.shadow)}>
        {buttons.map((button, index) => (
          <Touchable
            key={index}
            role="menuitem"
            disabled={button.waits && isRenewing}
            style={css('ph-4 pv-12 items-center', index > 0 && 'border-top-0.5 border-line-1')}
            onPress={() => choose(button)}
          >
            <Text style={css('text-14 text-center', button.waits && isRenewing && 'text-3')}>
              {button.title}
            </Text>
          </Touchable>
        ))}
      </View>
      <View style={styles.pointer} />
    </View>
  )
}

const styles = css.create({
  shadow: { boxShadow: '0 2px 12px rgba(27,30,43,0.16)' },
  pointer: css('width-10 height-10 bg-white ml-14 mt--6', { transform: [{ rotate: '45deg' }] }),
})
