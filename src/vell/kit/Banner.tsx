import type { ReactNode } from 'react'
import type { IconComponent } from '@/services/overlays'
import { css } from './css'
import type { StylePart } from './css'
import { IconCheckCircleFilled } from './icons/IconCheckCircleFilled'
import { IconInfoCircleFilled } from './icons/IconInfoCircleFilled'
import { oneOf } from './shared/oneOf'
import { Text } from './Text'
import { View } from './View'
import type { ViewProps } from './View'

const kinds = {
  default: { Icon: IconInfoCircleFilled, box: 'bg-tip-6', tint: 'text-tip' },
  warning: { Icon: IconInfoCircleFilled, box: 'bg-warning-6', tint: 'text-warning' },
  danger: { Icon: IconInfoCircleFilled, box: 'bg-danger-6', tint: 'text-danger' },
  success: { Icon: IconCheckCircleFilled, box: 'bg-success-6', tint: 'text-success' },
}

export type BannerProps = Omit<ViewProps, 'children'> & {
  type?: keyof typeof kinds
  children?: ReactNode
  noIcon?: boolean
  Icon?: IconComponent
  textStyle?: StylePart
}

/** A strip across the page with a notice. */
export function Banner({
  type = 'default',
  children,
  noIcon,
  Icon,
  style,
  textStyle,
  ...props
}: BannerProps) {
  const kind = oneOf(kinds, type, 'default')
  const Mark = Icon ?? kind.Icon
  return (
    <View {...props} style={css('row ph-12 pv-8', kind.box, style)}>
      {noIcon ? null : <Mark width={16} height={16} style={css('mr-8 mt-2', kind.tint)} />}
      <Text style={css('flex-1 text-13', kind.tint, textStyle)}>{children}</Text>
    </View>
  )
}
