import { Badge } from '@/kit/Badge'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

/** One of the two parties of an order. */
export const OrderParty = ({ side, name }: { side: '承租' | '出租'; name?: string | null }) => (
  <View style="row items-center gap-8">
    <Badge color={side === '承租' ? 'orange' : 'purple'}>{side}</Badge>
    <Text numberOfLines={1} style="flex-1 text-14">
      {name}
    </Text>
  </View>
)
