import { useEffect, useState } from 'react'
import { Dimensions } from 'react-native'
import { css } from '@/kit/css'
import { Draggable } from '@/kit/Draggable'
import { View } from '@/kit/View'
import { storage } from '@/services/storage'
import { Panel } from './Panel'
import { startCapture } from './records'

const HEIGHT = 48
const PLACE = 'debugTabTop'

/** As narrow as the page's margin, so that it covers nothing that anybody works with. */
const Tab = () => (
  <View
    style={css(
      'width-12 items-center justify-center gap-4 rounded-top-left-6 rounded-bottom-left-6 bg-1 opacity-0.6',
      { height: HEIGHT },
    )}
  >
    {[1, 2, 3].map((dot) => (
      <View key={dot} style="width-4 height-4 rounded-2 bg-white" />
    ))}
  </View>
)

/** The tab at the edge of test builds, and the console behind it. */
export function DevTool() {
  const [isOpen, setIsOpen] = useState(false)
  const [top, setTop] = useState<number>()
  useEffect(startCapture, [])
  useEffect(() => {
    const usual = Dimensions.get('window').height * 0.6
    storage.getItem<number>(PLACE).then(
      (stored) => setTop(stored ?? usual),
      () => setTop(usual),
    )
  }, [])

  if (isOpen) return <Panel onClose={() => setIsOpen(false)} />
  if (top === undefined) return null
  return (
    <Draggable
      atEdge
      y={top}
      renderSize={HEIGHT}
      aria-label="打开调试"
      touchableOpacityProp={{ hitSlop: { left: 12, top: 8, bottom: 8 } }}
      onShortPressRelease={() => setIsOpen(true)}
      onRest={({ y }) => {
        setTop(y)
        storage.setItem(PLACE, y)
      }}
    >
      <Tab />
    </Draggable>
  )
}
