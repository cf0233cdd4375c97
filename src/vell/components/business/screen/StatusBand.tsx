import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { css, styleVariables } from '@/kit/css'
import { IconCheckCircle } from '@/kit/icons/IconCheckCircle'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

const band = [styleVariables.colorPrimary, styleVariables.colorBrand3, styleVariables.colorFill2] as const

type Props = {
  /** Unknown while the status is: it has no sign then. */
  isDone?: boolean
  status?: string | null
  /** Stands small beside the status. */
  aside?: string | null
  /** Lines of light text. */
  children?: ReactNode
}

/** How far a record is, on a coloured ground that runs out behind the cards. */
export function StatusBand({ isDone, status, aside, children }: Props) {
  const Icon = isDone ? IconCheckCircle : IconClockCircle
  return (
    <>
      <LinearGradient colors={band} style={css('absolute top-0 left-0 right-0 height-250')} />
      <View style="gap-4 ph-16 pt-16 pb-4">
        <View style="row items-center gap-8">
          {isDone === undefined ? null : (
            <View style="rounded-12 bg-white">
              <Icon width={24} height={24} style={css('text-primary')} />
            </View>
          )}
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
