import type { ReactNode } from 'react'
import { css } from '@/kit/css'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Timeline } from '@/kit/Timeline'
import { View } from '@/kit/View'
import { listOf } from '@/services/listOf'

const marks = {
  装: 'border-primary text-primary',
  卸: 'border-warning text-warning',
}

const Mark = ({ text }: { text: keyof typeof marks }) => (
  <View
    style={css(
      'width-20 height-20 items-center justify-center border-1 rounded-4',
      marks[text].split(' ')[0],
    )}
  >
    <Text allowFontScaling={false} style={css('text-12 text-600 line-height-16', marks[text].split(' ')[1])}>
      {text}
    </Text>
  </View>
)

type StopProps = { time: ReactNode; person: ReactNode; place: string }

/** Where machines are loaded or unloaded: until when, with whom, and at which place. */
export const RouteStop = ({ time, person, place }: StopProps) => (
  <View style="gap-4">
    {typeof time === 'string' ? <Text style="text-16 text-500 text-din">{time}</Text> : time}
    {typeof person === 'string' ? <Text style="text-14">{person}</Text> : person}
    <Text style="text-14 text-2">{place || '-'}</Text>
  </View>
)

type Props = {
  from: ReactNode
  to: ReactNode
  /** Stands between the two places. */
  distance?: string | null
}

/** A vehicle's way from the loading place to the unloading place. */
export function RouteTimeline({ from, to, distance }: Props) {
  const steps = listOf([
    { icon: <Mark text="装" />, content: from },
    distance
      ? {
          icon: <Text style="text-12 text-2">{distance}</Text>,
          content: <Separator style="mt-8" />,
        }
      : undefined,
    { icon: <Mark text="卸" />, content: to },
  ])
  return (
    <Timeline
      data={steps}
      gap={distance ? 10 : 16}
      momentStyle="min-width-32"
      lineStyle="border-dashed border-line-2"
      renderIcon={({ item }) => item.icon}
      renderContent={({ item }) => item.content}
    />
  )
}
