import { Badge } from '@/kit/Badge'
import { View } from '@/kit/View'
import { listOf } from '@/services/listOf'

type Props = { order: { orderTagDescList?: readonly (string | null)[] | null } }

/** What the server has noted about an order. */
export function OrderTags({ order }: Props) {
  const tags = listOf(order.orderTagDescList)
  if (!tags.length) return null
  return (
    <View style="row wrap gap-4">
      {tags.map((tag, index) => (
        <Badge key={index} size="sm" color="red" type="hollow">
          {tag}
        </Badge>
      ))}
    </View>
  )
}
