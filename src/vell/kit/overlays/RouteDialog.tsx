import { useRef } from 'react'
import type { ReactNode } from 'react'
import { isIOS } from '@/phone/platform'
import { Column } from '@/kit/Column'
import { css, type StylePart } from '@/kit/css'
import { useIsFocused } from '@/kit/hooks/useFocus'
import { RoomForKeyboard } from '@/kit/typing/RoomForKeyboard'
import { View } from '@/kit/View'
import type { ViewHandle } from '@/kit/View'
import { useIsCovered } from './layers'
import { useDialogKeys } from './useDialogKeys'

type Props = {
  label: string
  style?: StylePart
  /** Escape; without it only the dialog's own buttons close it. */
  onEscape?: () => void
  children: ReactNode
}

/** On iPhones such a dialog covers the whole window, not only the app's column: it needs a column of its own. */
const Room = isIOS ? Column : View

/** The dimmed ground and the white card of a dialog that is a route. */
export function RouteDialog({ label, style, onEscape = () => undefined, children }: Props) {
  const card = useRef<ViewHandle>(null)
  const isOpen = useIsFocused()
  const isCovered = useIsCovered()
  useDialogKeys(card, { isOpen, isTop: isOpen && !isCovered, onEscape })
  return (
    <RoomForKeyboard style={css('flex-1', { backgroundColor: 'rgba(0,0,0,0.5)' })}>
      <Room style="flex-1 items-center justify-center">
        <View
          ref={card}
          role="dialog"
          aria-modal
          aria-label={label}
          onAccessibilityEscape={onEscape}
          tabIndex={-1}
          style={css('width-86% max-height-100% bg-white pa-24 rounded-12 no-outline', style)}
        >
          {children}
        </View>
      </Room>
    </RoomForKeyboard>
  )
}
