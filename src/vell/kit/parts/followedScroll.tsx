import type { Ref } from 'react'
import { Animated } from 'react-native'
import type { ScrollView, ScrollViewProps } from 'react-native'
import { isBrowser } from '@/phone/platform'

type Props = ScrollViewProps & { ref?: Ref<ScrollView> }

function FollowedScroll({ offset, onScroll, ...props }: Props & { offset: Animated.Value }) {
  const tell = Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
    useNativeDriver: !isBrowser,
    listener: onScroll,
  })
  return <Animated.ScrollView {...props} onScroll={tell} />
}

/** A scroll view that moves `offset` by itself: told by the script, what follows it would trail behind. */
export const followedScroll = (offset: Animated.Value) =>
  function Scroll(props: Props) {
    return <FollowedScroll {...props} offset={offset} />
  }
