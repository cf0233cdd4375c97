import { KeyboardAvoidingView } from 'react-native'
import { css } from './css'
import { InsidePage } from './parts/pageEnd'
import { staysPut } from './parts/touch'
import type { ViewProps } from './View'

/**
 * The root of a screen, and the ground on which its white cards stand out. It makes room for the keyboard, so that
 * the footer's buttons stay in reach.
 */
export function Page({ style, backgroundColor, ...props }: Omit<ViewProps, 'onPress' | 'ref'>) {
  return (
    <InsidePage value={true}>
      <KeyboardAvoidingView
        behavior="padding"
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
