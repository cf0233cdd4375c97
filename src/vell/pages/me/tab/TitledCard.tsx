import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconChevronRight } from '@/kit/icons/IconChevronRight'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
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
export function TitledCard({ title, note, more, onMore, children }: Props) {
  const titleRow = css('row items-center gap-4 min-height-24', Boolean(children) && 'mb-12')
  const words = (
    <View style="row items-center flex-1">
      <Text role="heading" style="text-16 text-500">
        {title}
      </Text>
      {note ? <Text style="text-14 text-3">{note}</Text> : null}
    </View>
  )
  return (
    <Card style="ph-16 pv-14">
      {onMore ? (
        <Touchable throttleTime={300} hitSlop={10} onPress={onMore} style={titleRow}>
          {words}
          {more ? <Text style="text-14 text-2">{more}</Text> : null}
          <IconChevronRight width={16} height={16} style="text-3" />
        </Touchable>
      ) : (
        <View style={titleRow}>{words}</View>
      )}
      {children}
    </Card>
  )
}
