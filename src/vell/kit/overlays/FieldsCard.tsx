import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { ScrollArea } from '@/kit/ScrollArea'
import { DialogTitle } from './DialogCard'

type Props = {
  title?: string
  style?: StylePart
  contentStyle?: StylePart
  children: ReactNode
}

/**
 * The white card of a dialog with fields. It scrolls whole: the keyboard may leave it less room than it needs. The padding
 * scrolls along, as the rings around focused fields lie in it.
 */
export const FieldsCard = ({ title, style, contentStyle, children }: Props) => (
  <Card style={css('pa-0 ma-16 rounded-12 max-height-85%', style)}>
    <ScrollArea
      alwaysBounceVertical={false}
      style="flex-none shrink-1"
      contentContainerStyle={css('pa-24', contentStyle)}
    >
      {title ? <DialogTitle>{title}</DialogTitle> : null}
      {children}
    </ScrollArea>
  </Card>
)
