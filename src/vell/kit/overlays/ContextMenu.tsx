/*
 * Wraps content in a touchable that opens a menu in a modal layer. A press calls `show` from
 * `useBubble`, whose `trigger` ref sits on the content and whose `anchor` gives the height at
 * which the menu hangs. Choosing a row hides the modal through its ref, then runs that row's
 * action. The modal reports its hiding to `onDismiss`.
 */
import type { ReactNode } from 'react'
import { css, styleVariables, unit } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ViewProps } from '@/kit/View'
import { ContextMenuTouchable } from './ContextMenuTouchable'
import { ModalElement } from './ModalElement'
import { useBubble } from './useBubble'

type MenuOption = { name?: string; onPress?: () => void } | null | undefined

export type ContextMenuProps = Omit<ViewProps, 'ref' | 'onPress'> & {
  children?: ReactNode
  options?: MenuOption[] | null
  /** Called after each press on the anchor. */
  onPress?: () => void
  /** Called once the menu has closed. */
  onDismiss?: () => void
  menuRight?: number
  menuWidth?: number
  /** Free space between anchor and menu. */
  menuTop?: number
  theme?: 'dark' | 'light'
}

const themes = {
  dark: { ground: 'rgba(0,0,0,0.8)', text: '#FFFFFF', line: '#474747' },
  light: { ground: '#FFFFFF', text: '#000000', line: '#000000' },
}

/** Content that opens a short menu under itself, at the right edge of the screen. */
export function ContextMenu(props: ContextMenuProps) {
  // What is left in `box` goes to the view around the children, so a style given here shapes the
  // anchor and not the menu.
  const { children, onPress, onDismiss, theme = 'dark', ...rest } = props
  const { options: given, menuRight = 8, menuWidth = 120, menuTop = 0, ...box } = rest
  // A default in the destructuring would catch only undefined; this turns null into an empty menu
  // too.
  const options = given ?? []
  const { ground, text, line } = themes[theme]
  const { trigger, modal, anchor, show } = useBubble()

  const open = () => {
    show()
    onPress?.()
  }
  // The menu is told to hide before the action runs, so an action that opens something else comes
  // after that call. A null option still has its row, and pressing it only closes the menu.
  const choose = (option: MenuOption) => {
    modal.current?.hide()
    option?.onPress?.()
  }

  return (
    <ContextMenuTouchable aria-haspopup="menu" onPress={open}>
      <View {...box} ref={trigger}>
        {children}
      </View>
      <ModalElement ref={modal} style="justify-start bg-transparent" onHide={onDismiss}>
        <View
          role="menu"
          style={css('absolute', {
            top: anchor.y + anchor.height + unit(menuTop),
            right: unit(menuRight),
            width: unit(menuWidth),
          })}
        >
          <View
            style={css(styles.arrow, {
              borderBottomColor: ground,
              marginLeft: unit(menuWidth - menuRight - 18),
            })}
          />
          <View
            style={css('rounded-4', { backgroundColor: ground, boxShadow: '2px 0 10px rgba(0,0,0,0.12)' })}
          >
            {options.map((option, index) => (
              <ContextMenuTouchable
                key={index}
                role="menuitem"
                style="row ph-12 items-center"
                onPress={() => choose(option)}
              >
                <View
                  style={css('pv-12 flex-1', index < options.length - 1 && 'border-bottom-0.5', {
                    borderBottomColor: line,
                  })}
                >
                  <Text style={css('text-14 text-400 text-center', { color: text })}>{option?.name}</Text>
                </View>
              </ContextMenuTouchable>
            ))}
          </View>
        </View>
      </ModalElement>
    </ContextMenuTouchable>
  )
}

/**
 * A box without size whose borders form a triangle pointing up, 17 wide and 6 high: the side
 * borders are transparent and the bottom one takes the menu's ground colour. With the default
 * width and right margin it starts at 120 - 8 - 18 = 94, near the menu's right end.
 */
const styles = css.create({
  arrow: {
    width: 0,
    height: 0,
    borderLeftWidth: 8.5,
    borderRightWidth: 8.5,
    borderBottomWidth: 6,
    borderLeftColor: styleVariables.colorTransparent,
    borderRightColor: styleVariables.colorTransparent,
  },
})
