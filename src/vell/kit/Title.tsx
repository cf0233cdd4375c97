import { css } from './css'
import { Node } from './Node'
import { View } from './View'
import type { ViewProps } from './View'

/** A section's title behind a coloured mark. */
export function Title({ children, style, ...props }: ViewProps) {
  return (
    <View {...props} style={css('row items-center', style)}>
      <View style="width-4 height-16 rounded-2 bg-primary mr-8" />
      <Node style="text-16 text-500">{children}</Node>
    </View>
  )
}
