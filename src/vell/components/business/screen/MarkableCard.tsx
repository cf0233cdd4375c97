import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { useFreshness } from '@/kit/hooks/useFreshness'
import { SlideItem } from '@/kit/SlideItem'

type Props = {
  isMarked: boolean
  /** What the action is called that marks the record, and the one that takes the mark away. */
  names: readonly [mark: string, unmark: string]
  /** Without it the card does not slide aside. */
  onMark?: () => void
  onPress: () => void
  style?: StylePart
  children: ReactNode
}

/** A record in a list, which slides aside to be made a key record or no longer one. */
export function MarkableCard({ isMarked, names: [mark, unmark], onMark, onPress, style, children }: Props) {
  const { freshness, reload } = useFreshness()
  if (!onMark) {
    return (
      <Card style={css('row gap-12', style)} onPress={onPress}>
        {children}
      </Card>
    )
  }
  const name = isMarked ? unmark : mark
  const action =
    freshness === 'stale'
      ? { name: '重新加载', style: 'bg-primary', onPress: reload }
      : {
          name,
          style: isMarked ? 'bg-danger' : 'bg-primary',
          onPress: () => void (freshness === 'fresh' && onMark()),
        }
  return (
    <SlideItem
      itemStyle={css('mh-12 mt-12 rounded-8', style)}
      style="bg-white pa-12 gap-12"
      activeOpacity={0.8}
      actions={[action]}
      onPress={onPress}
    >
      {children}
    </SlideItem>
  )
}
