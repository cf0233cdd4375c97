import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated } from 'react-native'
import { TabView } from 'react-native-tab-view'
import { columnWidth, css } from '@/kit/css'
import { dragsSideways } from '@/kit/touch/touchStyles'
import { View } from '@/kit/View'
import { FilePage } from './FilePage'
import type { ViewedFile } from './files'

type Props = {
  files: readonly ViewedFile[]
  /** The file shown first. */
  start: number
  /** Which file fills most of the screen. */
  onChange: (index: number) => void
}

/** The files side by side. One is opened when it or its neighbour comes into sight. */
export function FileSwiper({ files, start, onChange }: Props) {
  const [index, setIndex] = useState(start)
  const told = useRef(start)
  const isHeld = useRef(false)

  const tell = (position: number) => {
    const next = Math.max(0, Math.min(files.length - 1, Math.round(position)))
    if (next === told.current) return
    told.current = next
    onChange(next)
  }
  const glide = (position: number) => {
    // Drawing the files anew while the finger drags them would end the drag.
    if (!isHeld.current) tell(position)
  }
  const rest = (next: number) => {
    setIndex(next)
    tell(next)
  }

  return (
    <TabView
      navigationState={{ index, routes: files.map((_, at) => ({ key: String(at) })) }}
      initialLayout={{ width: columnWidth() }}
      renderTabBar={({ position }) => <Follower position={position} onMove={glide} />}
      renderScene={({ route }) => (
        <View style={css('flex-1', dragsSideways)}>
          <FilePage file={files[Number(route.key)]} index={Number(route.key)} />
        </View>
      )}
      onSwipeStart={() => void (isHeld.current = true)}
      onSwipeEnd={() => void (isHeld.current = false)}
      onIndexChange={rest}
      lazy
      lazyPreloadDistance={1}
    />
  )
}

type FollowerProps = {
  position: Animated.AnimatedInterpolation<number>
  onMove: (position: number) => void
}

/** Hears of the new file while the page still moves: the pager itself tells it only once that has come to rest. */
function Follower({ position, onMove }: FollowerProps) {
  const follow = useEffectEvent(onMove)
  useEffect(() => {
    const listener = position.addListener(({ value }) => follow(Number(value)))
    return () => position.removeListener(listener)
  }, [position])
  // `position` tells its listeners of changes only while some view uses it.
  return <Animated.View style={{ transform: [{ translateX: position }] }} />
}
