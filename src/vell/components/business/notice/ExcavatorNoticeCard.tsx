import { Badge } from '@/kit/Badge'
import { ButtonGroup } from '@/kit/ButtonGroup'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { NameLine } from '@/kit/NameLine'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ExcavatorNoticeModel, ExcavatorNoticeRow } from '@/services/apis/types'
import { LOGISTICS_METHODS } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { MachinePicture } from '../machine/MachinePicture'
import { FirstRows } from './FirstRows'
import { useEnterExitButtons } from './useEnterExitButtons'

const Model = ({ imageUrl, skuName, count }: ExcavatorNoticeModel) => (
  <View style="row items-center gap-12">
    <MachinePicture address={imageUrl} />
    <Text numberOfLines={1} style="flex-1 text-16 text-500">
      {skuName}
    </Text>
    <Text style="flex-none text-16 text-500 text-warning">{`x${count ?? ''}台`}</Text>
  </View>
)

type Props = {
  data: ExcavatorNoticeRow
  noticeType: string
  /** When its machines come or go. */
  time: string
  models?: (ExcavatorNoticeModel | null)[] | null
  onPress: () => unknown
}

/** An excavator merchant's entry or exit in a list, with what can be done about it. */
export function ExcavatorNoticeCard({ data, noticeType, time, models, onPress }: Props) {
  const { projectName, processDesc, lesseeSignSubjectName, lesseeSignerName } = data
  const { buttons } = useEnterExitButtons({ data, noticeType })
  const lines = listOf(models)
  const tags = [
    data.refitMark === true && '需要改装',
    data.logisticsMethod === LOGISTICS_METHODS.SELF_PICKUP.value && '客户自提',
  ].filter((tag) => tag !== false)
  return (
    <Card style="gap-8" onPress={onPress}>
      <View style="row items-center gap-8">
        <View style="flex-1 row items-center gap-4">
          <NameLine style="text-16 text-500">{projectName || '-'}</NameLine>
          <Chevron />
        </View>
        <Text numberOfLines={1} style="flex-none text-14 text-primary">
          {processDesc}
        </Text>
      </View>
      <Text numberOfLines={1} style="text-12 text-2">
        {time}
      </Text>
      {lesseeSignSubjectName || lesseeSignerName ? (
        <Text numberOfLines={1} style="text-12 text-2">
          {`承租：${lesseeSignSubjectName ?? ''}-${lesseeSignerName ?? ''}`}
        </Text>
      ) : null}
      {tags.length ? (
        <View style="row gap-4">
          {tags.map((tag) => (
            <Badge key={tag} size="xs" type="hollow" color="red">
              {tag}
            </Badge>
          ))}
        </View>
      ) : null}
      {lines.length ? (
        <>
          <Separator />
          <FirstRows
            rows={lines}
            renderRow={(line, index) => <Model key={index} {...line} />}
            buttonStyle="self-center"
          />
        </>
      ) : null}
      {buttons.length ? (
        <ButtonGroup data={buttons.map(({ title, type, onPress }) => ({ children: title, type, onPress }))} />
      ) : null}
    </Card>
  )
}
