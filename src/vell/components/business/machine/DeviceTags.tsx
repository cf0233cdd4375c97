import { Badge } from '@/kit/Badge'
import type { BadgeProps } from '@/kit/Badge'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { View } from '@/kit/View'
import { listOf } from '@/services/listOf'

type Props = {
  data?: readonly (string | null)[] | null
  /** The tags that stand out. */
  striking?: readonly string[]
  size?: BadgeProps['size']
  style?: StylePart
}

/** What is special about a machine. */
export function DeviceTags({ data, striking = ['外协', '意向设备'], size = 'xs', style }: Props) {
  const tags = listOf(data).filter((tag) => typeof tag === 'string')
  if (!tags.length) return null
  return (
    <View style={css('row wrap gap-4', style)}>
      {tags.map((tag, index) => (
        <Badge key={index} size={size} color={striking.includes(tag) ? 'purple' : 'grey'}>
          {tag}
        </Badge>
      ))}
    </View>
  )
}
