import type { Ref } from 'react'
import { Animated } from 'react-native'
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, ScrollViewProps } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { useDebounce } from '../hooks/useDebounce'

type Props = ScrollViewProps & { ref?: Ref<ScrollView> }

function FollowedScroll({ offset, onScroll, ...props }: Props & { offset: Animated.Value }) {
  const debounce = useDebounce(100)
  // A phone moves what follows the list by itself. React hears of it when a finger or an animation ends, and until then looks
  // for presses where it was. A list also moves without a finger: to its top, or back after it was pulled.
  const settle = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    onScroll?.(event)
    if (isBrowser) return
    const toValue = event.nativeEvent.contentOffset.y
    debounce(() => Animated.timing(offset, { toValue, duration: 0, useNativeDriver: true }).start())
  }
  const tell = Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
    useNativeDriver: !isBrowser,
    listener: settle,
  })
  return <Animated.ScrollView {...props} onScroll={tell} />
}

/** A scroll view that moves `offset` by itself: told by the script, what follows it would trail behind. */
export const followedScroll = (offset: Animated.Value) =>
  function Scroll(props: Props) {
    return <FollowedScroll {...props} offset={offset} />
  }
