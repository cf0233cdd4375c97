import { useEffect, useState } from 'react'
import { Dimensions } from 'react-native'
import Svg, { Circle, Path } from '@/kit/svg'
import { columnWidth, styleVariables } from '@/kit/css'
import { Draggable } from '@/kit/Draggable'
import { Panel } from './Panel'
import { startCapture } from './records'

const SIZE = 44

const Bug = () => (
  <Svg width={SIZE} height={SIZE} viewBox="0 0 44 44">
    <Circle cx={22} cy={22} r={20} fill={styleVariables.color1} fillOpacity={0.75} />
    <Path
      d="M17 17a5 5 0 0 1 10 0M15 19h14v6a7 7 0 0 1-14 0ZM22 19v13M15 24h-4M29 24h4M16 29l-4 3M28 29l4 3M16 19l-3-3M28 19l3-3"
      stroke={styleVariables.colorWhite}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </Svg>
)

/** The floating button of test builds, and the console behind it. */
export function DevTool() {
  const [isOpen, setIsOpen] = useState(false)
  const [place] = useState(() => ({ x: columnWidth() - 64, y: Dimensions.get('window').height - 128 }))
  useEffect(startCapture, [])

  if (isOpen) return <Panel onClose={() => setIsOpen(false)} />
  return (
    <Draggable {...place} renderSize={SIZE} aria-label="打开调试" onShortPressRelease={() => setIsOpen(true)}>
      <Bug />
    </Draggable>
  )
}
