import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { css, type StylePart } from '@/kit/css'
import { View } from '@/kit/View'

type Props = { label: string; style?: StylePart; children: ReactNode }

/** The dimmed ground and the white card of a dialog that is a route. */
export const RouteDialog = ({ label, style, children }: Props) => (
  <View style={css('flex-1 items-center justify-center', { backgroundColor: 'rgba(0,0,0,0.5)' })}>
    <Card role="dialog" aria-modal aria-label={label} style={css('width-86% ma-0 pa-24 rounded-12', style)}>
      {children}
    </Card>
  </View>
)
