import type { ReactNode } from 'react'
import { css } from '@/kit/css'
import { outOfReach } from '@/kit/touch/touchStyles'
import { View } from '@/kit/View'

type Props = { panels: readonly { key: string; panel: ReactNode }[]; active: string }

const hidden = css('opacity-0', outOfReach)

/** The panels of a `TabStrip`. Those out of sight keep their size: a list without a height loads all its pages. */
export const TabPanels = ({ panels, active }: Props) => (
  <View style="flex-1">
    {panels.map(({ key, panel }) => {
      const isHidden = key !== active
      return (
        <View
          key={key}
          collapsable={false} // as in a `RecordRow`
          aria-hidden={isHidden}
          pointerEvents={isHidden ? 'none' : 'auto'}
          style={css('absolute top-0 bottom-0 left-0 right-0', isHidden && hidden)}
        >
          {panel}
        </View>
      )
    })}
  </View>
)
