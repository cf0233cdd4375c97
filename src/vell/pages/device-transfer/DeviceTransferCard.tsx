import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { LabelValue } from '@/kit/LabelValue'
import { NameLine } from '@/kit/NameLine'
import type { DeviceTransfer } from '@/services/apis/types'

type End = { mark: string; color: string; name?: string | null }

const EndLine = ({ mark, color, name }: End) => (
  <View style="row items-center gap-8">
    <Badge color={color} size="sm" style="rounded-4">
      {mark}
    </Badge>
    <NameLine style="flex-1 text-500">{name}</NameLine>
  </View>
)

type Props = { data: DeviceTransfer; onPress: () => void }

/** One transfer in the history. */
export function DeviceTransferCard({ data, onPress }: Props) {
  const { code, transferTime, transferOutAddress, transferInAddress, logistics, logisticsPlate } = data
  return (
    <Card style="gap-12" onPress={onPress}>
      <View style="row justify-between gap-12">
        <Text numberOfLines={1} style="flex-1 text-12 text-2">{`运输单号:${code ?? ''}`}</Text>
        <Text style="flex-none text-12 text-2">{transferTime}</Text>
      </View>
      <Separator />
      <View>
        <EndLine mark="出" color="blue" name={transferOutAddress?.name} />
        <View style="height-12 width-1 ml-10 mv-2 border-left-1 border-dashed border-border" />
        <EndLine mark="入" color="orange" name={transferInAddress?.name} />
      </View>
      <Separator />
      {logistics ? (
        <LabelValue alignment="justify" label="物流车牌" value={logisticsPlate} />
      ) : (
        <Text style="text-2">无物流信息</Text>
      )}
    </Card>
  )
}
