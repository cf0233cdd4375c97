import { useEffect, useEffectEvent, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { loadAd } from '@/components/business/session/adContent'
import { columnWidth, unit } from '@/kit/css'
import { Draggable } from '@/kit/Draggable'
import { useIsFocused } from '@/kit/hooks/useFocus'
import type { AdContent } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { useStore } from '@/services/store'
import { plant } from '../cards/plant'
import { useBarHeight } from '../tabs/BottomTabs'

const PLACE = 'A6AI01'
const SIDE = 32

/** The platform's assistant, a touch away. The user may push it aside. */
export default function AssistantChatDraggable() {
  const [ad, setAd] = useState<AdContent>()
  const isFocused = useIsFocused()
  // Where his shop is decides what is offered there.
  const { userExtra } = useStore().state
  const { height } = useWindowDimensions()
  const barHeight = useBarHeight()

  const show = useEffectEvent((found: AdContent) => {
    plant('assistant_chat_sw', 'view')
    plant('ad_sw', 'view', { adid: PLACE, ...found })
    setAd(found)
  })
  const isShown = ad !== undefined
  useEffect(() => {
    if (!isFocused || isShown) return
    let isCurrent = true
    loadAd(PLACE).then(
      (found) => isCurrent && found && show(found),
      () => undefined, // the next look tries again
    )
    return () => void (isCurrent = false)
  }, [isFocused, isShown, userExtra])
  if (!ad) return null

  const open = () => {
    plant('assistant_chat_ck', 'click')
    plant('ad_ck', 'click', { adid: PLACE, ...ad })
    void navigate('/single-webview', { uri: ad.direct_uri ?? '' })
  }
  return (
    <Draggable
      aria-label="经营助手"
      imageSource={ad.image ?? undefined}
      renderSize={unit(SIDE)}
      // At the very edge, a small one leaves the buttons that call customers free.
      x={columnWidth() - unit(SIDE)}
      y={height - barHeight - unit(SIDE + 12)}
      bottom={barHeight}
      touchableOpacityProp={{ hitSlop: { top: 8, bottom: 8 } }}
      onShortPressRelease={open}
    />
  )
}
