import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { PressBox } from '@/kit/PressBox'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

type Props = {
  title: string
  /** A quieter word after the title. */
  note?: string
  /** At the title's right, before the chevron. */
  more?: string
  onMore?: () => unknown
  children?: ReactNode
}

/** A card with a title that may lead on to more. */
export const TitledCard = ({ title, note, more, onMore, children }: Props) => (
  <Card>
    <PressBox
      hitSlop={10}
      onPress={onMore}
      style={css('row items-center gap-8 min-height-24', Boolean(children) && 'mb-12')}
    >
      <View style="row items-center flex-1">
        <Text role="heading" style="text-16 text-500">
          {title}
        </Text>
        {note ? <Text style="text-14 text-3">{note}</Text> : null}
      </View>
      {more ? <Text style="text-14 text-2">{more}</Text> : null}
      {onMore ? <Chevron /> : null}
    </PressBox>
    {children}
  </Card>
)
