import type { ReactNode } from 'react'
import { css } from '@/kit/css'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

type Props = {
  title: string
  color?: 'success' | 'primary'
  /** What else there is to say, and where to go from here. */
  children?: ReactNode
}

/** Heads the screen that says that something is done. */
export const SuccessHead = ({ title, color = 'success', children }: Props) => (
  <View style="items-center gap-12 pt-64 ph-24">
    <IconCheckCircleFilled width={68} height={68} style={css(`text-${color}`)} />
    <Text role="heading" style="text-20 text-500">
      {title}
    </Text>
    {children}
  </View>
)
