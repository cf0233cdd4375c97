import { View as BaseView } from 'react-native'
import { isAndroid } from '@/phone/platform'
import { Button } from './Button'
import type { ButtonSize } from './Button'
import { css } from './css'
import { useFreshness } from './hooks/useFreshness'
import { useLasting } from './hooks/useLasting'
import { View } from './View'
import type { ViewProps } from './View'

/** The card behind would take the press for its own and open the old record. The second one is for browsers. */
const keepPress = {
  onStartShouldSetResponder: () => true,
  onClick: (event: { stopPropagation: () => void }) => event.stopPropagation(),
}

type Props = Pick<ViewProps, 'style' | 'children'> & {
  /** Of the button that stands in their place when the record has to be loaded again. */
  size?: ButtonSize
}

/** What acts on a record and is no single button: it waits and loads that as a `RecordButton` does. */
export function RecordRow({ size = 'md', style, children }: Props) {
  const { freshness, reload } = useFreshness()
  const isRenewing = freshness === 'renewing'
  const isStale = freshness === 'stale'
  const isSlow = useLasting(isRenewing, 400)
  const row = css('row justify-end gap-8', style)
  return (
    <>
      {isStale ? (
        <View style={row}>
          <Button size={size} type="secondary" onPress={reload}>
            重新加载
          </Button>
        </View>
      ) : null}
      <BaseView
        // Else `pointerEvents` turns it into a native view and back, and Android may go blank (react-native 58265).
        collapsable={false}
        aria-busy={isAndroid ? undefined : isRenewing} // as in `Button`
        // As a part of the style it would do nothing in a browser.
        pointerEvents={isRenewing ? 'box-only' : undefined}
        {...(isRenewing && keepPress)}
        // A sheet that one of them has opened stays.
        style={css(row, isSlow && 'opacity-0.5', isStale && { display: 'none' })}
      >
        {children}
      </BaseView>
    </>
  )
}
