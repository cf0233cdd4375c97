import { View as BaseView } from 'react-native'
import { isIOS } from '@/phone/platform'
import { css } from './css'
import { InsidePage } from './shared/pageEnd'
import { RoomForKeyboard } from './typing/RoomForKeyboard'
import { staysPut } from './touch/touchStyles'
import type { ViewProps } from './View'

type Props = Omit<ViewProps, 'onPress' | 'onLayout' | 'ref'> & {
  /** A web page fills it: on iOS such a page makes room for the keyboard by itself. */
  isWeb?: boolean
}

/**
 * The root of a screen, and the ground on which its white cards stand out. It makes room for the keyboard, so that
 * the footer's buttons stay in reach.
 */
export function Page({ style, backgroundColor, isWeb, ...props }: Props) {
  const Box = isWeb && isIOS ? BaseView : RoomForKeyboard
  return (
    <InsidePage value={true}>
      <Box
        {...props}
        style={css(
          'flex-1 bg-fill-2 overflow-hidden',
          staysPut,
          backgroundColor ? { backgroundColor } : null,
          style,
        )}
      />
    </InsidePage>
  )
}
