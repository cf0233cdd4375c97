import { css } from './css'
import { View } from './View'
import type { ViewProps } from './View'

/** A thin line; "height-8" as its style makes it a band. */
export function Separator({ style, backgroundColor, ...props }: ViewProps) {
  return (
    <View
      {...props}
      style={css('height-0.5 bg-line-1', backgroundColor ? { backgroundColor } : null, style)}
    />
  )
}
