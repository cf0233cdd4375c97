import { createContext, use } from 'react'
import { useWindowDimensions } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { columnWidth, css } from './css'
import { useInsets } from './hooks/useInsets'
import { widestPhone } from './style/units'
import { View, type ViewProps } from './View'

/**
 * What the outermost column leaves free at both sides. Within it the insets are 0, but a sheet opened there covers the whole
 * window: the sheet's own column takes its sides from here.
 */
const Sides = createContext<{ left: number; right: number } | undefined>(undefined)

/** The part of the window that the app uses: no wider than a phone, and inside the safe area at both sides. */
export function Column({ style, ...props }: ViewProps) {
  const insets = useInsets()
  const sides = use(Sides) ?? insets
  // A foldable phone that was open at the start may be wider than `columnWidth()` once it is closed.
  const isPhone = useWindowDimensions().width <= widestPhone
  return (
    <Sides value={sides}>
      <SafeAreaInsetsContext value={{ ...insets, left: 0, right: 0 }}>
        <View
          pointerEvents="box-none"
          style={css('flex-1', { paddingLeft: sides.left, paddingRight: sides.right })}
        >
          <View
            {...props}
            pointerEvents="box-none"
            style={css('flex-1 full-width self-center', !isPhone && { maxWidth: columnWidth() }, style)}
          />
        </View>
      </SafeAreaInsetsContext>
    </Sides>
  )
}
