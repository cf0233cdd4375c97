import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { IconComponent } from '@/services/overlays'

const looks = {
  warning: { ground: 'bg-warning-6', sign: 'text-warning' },
  calm: { ground: 'bg-brand-5', sign: 'text-primary' },
}

type Props = {
  Icon: IconComponent
  look: keyof typeof looks
  title: string
  text?: string
  children: ReactNode
}

/** How far the closing has come, under a sign that says it from afar. */
export const StateCard = ({ Icon, look, title, text, children }: Props) => (
  <Card style="ph-16 pt-32 pb-24 gap-8">
    <View
      style={css(
        'self-center width-88 height-88 rounded-44 items-center justify-center mb-8',
        looks[look].ground,
      )}
    >
      <Icon width={48} height={48} style={css(looks[look].sign)} />
    </View>
    <Text role="heading" style="text-18 text-500 text-center">
      {title}
    </Text>
    {text ? <Text style="text-14 text-2 text-center">{text}</Text> : null}
    {children}
  </Card>
)
