import { Children } from 'react'
import { css, unit } from './css'
import { InsidePage } from './shared/pageEnd'
import { useNoteChange } from './touch/strayPress'
import { useInsets } from './hooks/useInsets'
import { View } from './View'
import type { ViewProps } from './View'

/** The bar at the bottom of a page; with "row" its buttons stand side by side. */
export function Footer({ style, children, ...props }: Omit<ViewProps, 'ref'>) {
  const { bottom } = useInsets()
  // The bar may appear once the record has loaded, under a thumb that has just tapped there: that tap was not meant for it.
  const bar = useNoteChange()
  const isEmpty = !Children.toArray(children).length
  return (
    <View
      ref={bar}
      {...props}
      style={css(
        'bg-white border-top-0.5 border-line-1 gap-12',
        !isEmpty && 'ph-12 pt-8',
        // Keeps the bar at the bottom under a short page too.
        { marginTop: 'auto', paddingBottom: isEmpty ? bottom : Math.max(bottom, unit(8)) },
        style,
      )}
    >
      <InsidePage value={false}>{children}</InsidePage>
    </View>
  )
}
