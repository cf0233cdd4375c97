import { Badge } from '@/kit/Badge'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { View } from '@/kit/View'
import { listOf } from '@/services/listOf'

const striking = ['外协', '意向设备']

type Props = { data?: readonly (string | null)[] | null; style?: StylePart }

/** What is special about a machine. */
export function DeviceTags({ data, style }: Props) {
  const tags = listOf(data).filter((tag) => typeof tag === 'string')
  if (!tags.length) return null
  return (
    <View style={css('row wrap gap-4', style)}>
      {tags.map((tag, index) => (
        <Badge key={index} size="xs" color={striking.includes(tag) ? 'purple' : 'grey'}>
          {tag}
        </Badge>
      ))}
    </View>
  )
}
