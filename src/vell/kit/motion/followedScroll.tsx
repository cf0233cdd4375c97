import type { Ref } from 'react'
import { Animated } from 'react-native'
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, ScrollViewProps } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { useDebounce } from '../hooks/useDebounce'

type Props = ScrollViewProps & { ref?: Ref<ScrollView> }

function FollowedScroll({ offset, onScroll, ...props }: Props & { offset: Animated.Value }) {
  const debounce = useDebounce(100)
  // On phones native code moves what follows the list. React learns of it when a drag or an animation ends: until then it looks
  // for presses at the old place. A list also scrolls without a finger, as to its top: then an animation of 0 ms tells React.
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
