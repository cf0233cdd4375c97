import { css } from './css'
import { View } from './View'
import type { ViewProps } from './View'

/** The root of a screen. */
export function Page({ style, ...props }: ViewProps) {
  return <View {...props} style={css('flex-1 bg-fill-1 overflow-hidden', style)} />
}
