import type { ReactNode } from 'react'
import type { IconComponent } from '@/services/overlays'
import { css } from './css'
import { IconEmptyColorful } from './icons/IconEmptyColorful'
import { Node } from './Node'
import { ErrorPicture, NetworkPicture } from './failurePictures'
import { View } from './View'
import type { ViewProps } from './View'

const pictures = { empty: IconEmptyColorful, error: ErrorPicture, network: NetworkPicture }

export type EmptyProps = ViewProps & {
  type?: keyof typeof pictures
  IconComponent?: IconComponent
  children?: ReactNode
}

/** What a list or page shows when it has nothing. */
export function Empty({ type = 'empty', IconComponent, children = '暂无数据', style, ...props }: EmptyProps) {
  const Picture = IconComponent ?? pictures[type] ?? IconEmptyColorful
  return (
    <View {...props} style={css('pv-50 items-center', style)}>
      <Picture style={css('mb-16')} />
      <Node style="text-2 text-14 text-center">{children}</Node>
    </View>
  )
}
