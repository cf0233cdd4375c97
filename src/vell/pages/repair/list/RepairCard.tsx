import { IconLine } from '@/components/business/screen/IconLine'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { Image } from '@/kit/Image'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { RepairWorkOrderRow } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { rowTexts } from './rowTexts'

/** An off-site repair in its list. */
export function RepairCard({ data }: { data: RepairWorkOrderRow }) {
  const { id, imageUrl, categoryName, selfNo, machineType, status, repairTime, elapsedTime } = data
  const { badge, state, handler } = rowTexts(data)
  const open = () => navigate('/repair/detail', { id })
  return (
    <Card style="gap-12 hidden" onPress={open}>
      <View style="row gap-12">
        <Image source={imageUrl} resizeMode="cover" containerStyle="rounded-4" style="width-80 height-80" />
        <View style="flex-1 gap-4">
          <View style="row items-center gap-8">
            <Text numberOfLines={1} style="flex-1 text-16 text-500">
              {categoryName || '-'}
            </Text>
            {state ? <Text style="text-primary">{state}</Text> : null}
          </View>
          <View style="row gap-8">
            <Text style="flex-none text-12 text-2">{selfNo || '-'}</Text>
            <View style="width-1 height-10 mt-4 bg-line-2" />
            <Text style="text-12 text-2 flex-1">{machineType || '-'}</Text>
          </View>
          <IconLine Icon={IconClockCircle} text={`报修时间：${repairTime || '-'}`} />
        </View>
      </View>
      <Separator />
      <View style="row items-center gap-8 min-height-32">
        <Text numberOfLines={1} style="flex-1 text-12 text-2">
          {handler ? `受理人：${handler}` : ''}
        </Text>
        {status === 'FINISHED' ? (
          <Text style="text-12 text-2">{`耗时：${elapsedTime || '-'}`}</Text>
        ) : (
          <Button size="md" onPress={open}>
            前往处理
          </Button>
        )}
      </View>
      {badge ? (
        <Badge size="sm" color="orange" style="absolute top-0 left-0">
          {badge}
        </Badge>
      ) : null}
    </Card>
  )
}
