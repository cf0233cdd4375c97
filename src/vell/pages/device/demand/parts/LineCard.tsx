import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { DemandLine, SpuNode } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { demandBadges } from '@/components/business/machine/demandBadges'
import { LineCount } from './LineCount'

type Props = {
  line: DemandLine
  type: SpuNode
  /** A lead's lines have none. */
  hasPrices?: boolean
  onChange: (line: DemandLine) => void
  onRemove: () => void
  onOpen: () => void
}

/** A line of the cart: its number, its offer, and which models will do. */
export function LineCard({ line, type, hasPrices, onChange, onRemove, onOpen }: Props) {
  const models = listOf(line.spuMapping?.mappings)
  const isAny = Number(line.spuMapping?.selectSpuType) === 1
  const choice = isAny ? '不限型号' : `已指定以下型号(${listOf(type.subNode).length}选${models.length})`
  const badges = hasPrices ? demandBadges(line) : []
  return (
    <Card>
      <LineCount line={line} name={type.name || '-'} onChange={onChange} onRemove={onRemove} />
      {badges.length ? (
        <View style="row wrap gap-8 mt-12">
          {badges.map((badge) => (
            <Badge key={badge}>{badge}</Badge>
          ))}
        </View>
      ) : null}
      <Separator style="mt-12" />
      <Touchable
        role="button"
        aria-label={`${type.name ?? ''} ${choice}`}
        style="row items-center justify-between min-height-44"
        onPress={onOpen}
      >
        <Text style="text-14">{choice}</Text>
        <Chevron />
      </Touchable>
      {models.map(({ spuMappingId, spuMappingName }, index) => (
        <Text key={spuMappingId ?? index} style="text-12 text-2 line-height-20">
          {spuMappingName}
        </Text>
      ))}
    </Card>
  )
}
