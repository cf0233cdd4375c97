import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { PanelFooter } from '@/kit/PanelFooter'
import { RecordButton } from '@/kit/RecordButton'
import { ScrollArea } from '@/kit/ScrollArea'
import { View } from '@/kit/View'
import { eventEmitter } from '@/services/events'

type Props = {
  /** Stays above what scrolls. */
  head?: ReactNode
  children: ReactNode
  buttonText?: string
  /** The button sends something about the record behind, which has to be the newest. */
  waits?: boolean
  disabled?: boolean
  /** Tells what is missing when the disabled button is pressed. */
  onPressDisabled?: () => void
  /** Closes the sheet when left out; what sends closes it once that is done. */
  onPress?: () => void
}

/** What fills a bottom sheet that ends with one button. */
export function SheetContent({
  head,
  children,
  buttonText = '确认',
  waits = false,
  disabled,
  onPressDisabled,
  onPress = () => eventEmitter.emit('hide:modal'),
}: Props) {
  const ActionButton = waits ? RecordButton : Button
  return (
    <View style={css({ flexGrow: 1, flexShrink: 1 })}>
      {head}
      <ScrollArea style="max-height-400" contentContainerStyle="pa-16">
        {children}
      </ScrollArea>
      <PanelFooter>
        <ActionButton size="xxl" disabled={disabled} onPressDisabled={onPressDisabled} onPress={onPress}>
          {buttonText}
        </ActionButton>
      </PanelFooter>
    </View>
  )
}
