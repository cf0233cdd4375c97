import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { PanelFooter } from '@/kit/PanelFooter'
import { ScrollArea } from '@/kit/ScrollArea'
import { View } from '@/kit/View'
import { eventEmitter } from '@/services/events'

type Props = {
  /** Stays above what scrolls. */
  head?: ReactNode
  children: ReactNode
  buttonText?: string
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
  disabled,
  onPressDisabled,
  onPress = () => eventEmitter.emit('hide:modal'),
}: Props) {
  return (
    <View style={css({ flexGrow: 1, flexShrink: 1 })}>
      {head}
      <ScrollArea style="max-height-400" contentContainerStyle="pa-16">
        {children}
      </ScrollArea>
      <PanelFooter>
        <Button size="xxl" disabled={disabled} onPressDisabled={onPressDisabled} onPress={onPress}>
          {buttonText}
        </Button>
      </PanelFooter>
    </View>
  )
}
