import { Badge } from '@/kit/Badge'
import { View } from '@/kit/View'
import type { ExcavatorRepairOrder } from '@/services/apis/types'

/** Where and what kind of repair it is; nothing when neither is known. */
export function RepairBadges({ order }: { order?: ExcavatorRepairOrder | null }) {
  const texts = [order?.sceneDesc, order?.classificationDesc].filter(Boolean)
  if (!texts.length) return null
  return (
    <View style="row wrap gap-4">
      {texts.map((text) => (
        <Badge key={text} size="sm" color="purple">
          {text}
        </Badge>
      ))}
    </View>
  )
}
