import { KeyboardAvoidingView } from 'react-native'
import { css } from './css'
import { staysPut } from './parts/touch'
import type { ViewProps } from './View'

/** The root of a screen. It makes room for the keyboard, so that the footer's buttons stay in reach. */
export function Page({ style, backgroundColor, ...props }: Omit<ViewProps, 'onPress' | 'ref'>) {
  return (
    <KeyboardAvoidingView
      behavior="padding"
      {...props}
      style={css(
        'flex-1 bg-fill-1 overflow-hidden',
        staysPut,
        backgroundColor ? { backgroundColor } : null,
        style,
      )}
    />
  )
}
