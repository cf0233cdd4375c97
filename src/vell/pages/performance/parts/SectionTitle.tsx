import type { ReactNode } from 'react'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'

type Props = {
  children: string
  /** What the user has to do here. */
  hint?: ReactNode
}

/** The title above a group of cards. */
export const SectionTitle = ({ children, hint }: Props) => (
  <View style="row wrap items-center gap-8 ph-12 pt-16">
    <Title>{children}</Title>
    {hint ? <Text style="text-12 text-warning">{hint}</Text> : null}
  </View>
)
