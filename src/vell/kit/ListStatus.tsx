import { useEffect, useState } from 'react'
import type { Animated } from 'react-native'
import { Animator } from './Animator'
import { Button } from './Button'
import { Empty } from './Empty'
import { useIsFocused } from './hooks/useFocus'
import { followsStandIns, SkeletonCards, SkeletonRows } from './Skeleton'
import { Spinner } from './Spinner'
import { Text } from './Text'
import { View } from './View'
import { askingAgain } from './hooks/askAgain'
import { useLandmark } from './shared/landmarks'
import type { SlotContent } from './Slot'
import { Slot } from './Slot'

export type Phase = 'loading' | 'idle' | 'failed'

/** The `useRequest` that brings what somebody may choose from. */
export type Source = { phase: Phase; refresh: () => unknown }

const fade = (progress: Animated.Value) => ({ opacity: progress })

/** What is to come: rows with lines between them, or cards. */
type Shape = 'rows' | 'cards'

/** As high as the shapes that come there, so that nothing moves below them. */
const spaces = { rows: 'min-height-548', cards: 'min-height-416' }

/** Draws its shapes after 200 ms only: they would hold up a quick answer, and flash. */
function StandIn({ shape }: { shape: Shape }) {
  const [isAtOnce] = useState(followsStandIns)
  const [isDue, setIsDue] = useState(isAtOnce)
  useEffect(() => {
    const wait = setTimeout(() => setIsDue(true), 200)
    return () => clearTimeout(wait)
  }, [])
  const shapes = shape === 'cards' ? <SkeletonCards /> : <SkeletonRows />
  const late = isDue ? (
    <Animator autoStart animationStyle={fade}>
      {shapes}
    </Animator>
  ) : null
  return (
    <View role="progressbar" aria-label="加载中" style={spaces[shape]}>
      {isAtOnce ? shapes : late}
    </View>
  )
}

type EmptyStatusProps = {
  phase: Phase
  empty?: SlotContent
  retry: () => void
  shape?: Shape
}

/** What stands in the place of rows or a record: grey shapes until they come, then why there are none. */
export function EmptyStatus({ phase, empty, retry, shape = 'rows' }: EmptyStatusProps) {
  if (phase === 'loading') return <StandIn shape={shape} />
  if (phase === 'idle') return empty === undefined ? <Empty /> : <Slot content={empty} />
  return <Failed retry={retry} />
}

function Failed({ retry }: { retry: () => void }) {
  useLandmark('retry', useIsFocused())
  return (
    <Empty type="error">
      <Text style="text-2 mb-16">加载失败</Text>
      <Button size="md" type="secondary" onPress={askingAgain(retry)}>
        重新加载
      </Button>
    </Empty>
  )
}

/** The end of a paged list that has rows. */
export function PageStatus({ phase, page, hasMore, retry, loadMore }: PageStatusProps) {
  if (phase === 'loading') {
    return (
      <View style="row items-center justify-center height-48 gap-8">
        <Spinner width={16} />
        <Text style="text-3 text-12">加载中</Text>
      </View>
    )
  }
  const again =
    phase === 'failed'
      ? { text: '加载失败，点击重试', run: retry }
      : hasMore && loadMore
        ? { text: '加载更多', run: loadMore }
        : undefined
  if (again) {
    return (
      <Button type="flat" style="height-48" textStyle="text-12" onPress={again.run}>
        {again.text}
      </Button>
    )
  }
  return page > 1 && !hasMore ? <Text style="text-3 text-12 text-center pv-16">没有更多了</Text> : null
}

type PageStatusProps = {
  phase: Phase
  page: number
  hasMore: boolean
  retry: () => void
  /** For lists that cannot tell when their end is reached. */
  loadMore?: () => void
}
