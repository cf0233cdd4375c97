import { Children } from 'react'
import { Button } from './Button'
import { css, unit } from './css'
import { useFreshness } from './hooks/useFreshness'
import { useLasting } from './hooks/useLasting'
import { InsidePage } from './parts/pageEnd'
import { useNoteChange } from './parts/strayPress'
import { useInsets } from './parts/useInsets'
import { View } from './View'
import type { ViewProps } from './View'

/**
 * The bar at the bottom of a page; with "row" its buttons stand side by side. They act on the screen's record: they
 * wait while it is renewed after a change, and when that has failed, loading it is all that can be done.
 */
export function Footer({ style, children, ...props }: Omit<ViewProps, 'ref'>) {
  const { bottom } = useInsets()
  // The bar may come with the record, under a thumb that taps twice.
  const bar = useNoteChange()
  const { freshness, reload } = useFreshness()
  const isSlow = useLasting(freshness === 'renewing', 400)
  const isEmpty = !Children.toArray(children).length
  const isStale = freshness === 'stale' && !isEmpty
  const box = css(
    'bg-white border-top-0.5 border-line-1 gap-12',
    !isEmpty && 'ph-12 pt-8',
    // Keeps the bar at the bottom under a short page too.
    { marginTop: 'auto', paddingBottom: isEmpty ? bottom : Math.max(bottom, unit(8)) },
  )
  return (
    <>
      {isStale ? (
        <View style={box}>
          <Button size="xxl" type="secondary" onPress={reload}>
            重新加载
          </Button>
        </View>
      ) : null}
      <View
        ref={bar}
        aria-busy={freshness === 'renewing'}
        {...props}
        pointerEvents={freshness === 'renewing' ? 'none' : props.pointerEvents}
        // What was begun in the bar, as in a sheet that it holds, stays.
        style={css(box, style, isSlow && 'opacity-0.5', isStale && { display: 'none' })}
      >
        <InsidePage value={false}>{children}</InsidePage>
      </View>
    </>
  )
}
