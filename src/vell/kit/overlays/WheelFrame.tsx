import type { ReactNode } from 'react'
import { css, unit } from '@/kit/css'
import { View } from '@/kit/View'

/** Wheels side by side, with a band behind the row that counts. */
export function WheelFrame({ children }: { children: ReactNode }) {
  const band = { top: unit(12) + 2 * unit(40), height: unit(40) }
  return (
    <View style="row full-width ph-12 pv-12">
      <View pointerEvents="none" style={css('absolute left-12 right-12 bg-fill-1 rounded-8', band)} />
      {children}
    </View>
  )
}
