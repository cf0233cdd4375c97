import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { Image } from '@/kit/Image'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import type { LeaseOrder, OrderDevice } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { SPUName } from '../machine/SPUName'
import { deviceBadges } from './deviceBadges'

type Props = {
  /** The order that the line belongs to. */
  detail?: LeaseOrder | null
  data?: OrderDevice | null
  /** False: a row of another card. */
  cardType?: boolean
  showSeparator?: boolean
}

/** One model on an order: how many, how long and at what price. */
export function OrderDeviceCard({ detail, data, cardType = true, showSeparator = false }: Props) {
  const line = data ?? {}
  const models = listOf(line.spuMapping?.mappings)
  const content = (
    <>
      <View style="row gap-12">
        <Image source={line.coverImageUrl} style="width-48 height-48 rounded-8" />
        <View style="flex-1 gap-8">
          <SPUName
            isCRM
            name={line.deviceName || line.spuName}
            number={line.num}
            leasingDays={line.leasingDays}
            childrenNodes={models}
            childrenNameKey={models[0]?.spuName ? 'spuName' : 'spuMappingName'}
            partial={line.spuMapping?.selectSpuType === constants.spu.select.PARTIALLY}
          />
          <View style="row wrap gap-4">
            {deviceBadges(line, detail ?? {}).map((text) => (
              <Badge key={text} size="sm">
                {text}
              </Badge>
            ))}
          </View>
        </View>
      </View>
      {showSeparator ? <Separator /> : null}
    </>
  )
  return cardType ? <Card style="gap-12">{content}</Card> : <View style="gap-12">{content}</View>
}
