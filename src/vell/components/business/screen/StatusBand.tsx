import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { css, styleVariables } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconCheckCircle } from '@/kit/icons/IconCheckCircle'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { IconComponent } from '@/services/overlays'

const { colorPrimary, colorFill2 } = styleVariables

/** The coloured ground behind a record's first cards. It fades below the light text only. */
export const BandGround = ({ style }: { style?: StylePart }) => (
  <LinearGradient
    colors={[colorPrimary, colorPrimary, colorFill2]}
    locations={[0, 0.5, 1]}
    style={css('absolute top-0 left-0 right-0 height-250', style)}
  />
)

type Props = {
  /** Undefined while the status is unknown: then no sign shows. */
  isDone?: boolean
  /** Another sign than the tick and the clock. */
  Icon?: IconComponent
  status?: string | null
  /** Stands small beside the status. */
  aside?: string | null
  /** Lines of light text. */
  children?: ReactNode
  /** The look of the coloured ground. */
  groundStyle?: StylePart
}

/** How far a record is. */
export function StatusBand({ isDone, Icon, status, aside, children, groundStyle }: Props) {
  const Sign = Icon ?? (isDone === undefined ? undefined : isDone ? IconCheckCircle : IconClockCircle)
  return (
    <>
      <BandGround style={groundStyle} />
      <View style="gap-4 ph-16 pt-16 pb-4">
        <View style="row wrap items-center gap-8">
          {Sign ? (
            <View style="rounded-12 bg-white">
              <Sign width={24} height={24} style={css('text-primary')} />
            </View>
          ) : null}
          <Text role="heading" style="text-20 text-500 text-white">
            {status || '-'}
          </Text>
          {aside ? <Text style="text-14 text-white">{aside}</Text> : null}
        </View>
        {children}
      </View>
    </>
  )
}
