import { useState } from 'react'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { ButtonGroup } from '@/kit/ButtonGroup'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconCaretDown } from '@/kit/icons/IconCaretDown'
import { IconCaretUp } from '@/kit/icons/IconCaretUp'
import { Image } from '@/kit/Image'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ExcavatorNoticeModel, ExcavatorNoticeRow } from '@/services/apis/types'
import { LOGISTICS_METHODS } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { useEnterExitButtons } from './useEnterExitButtons'

/** So many models show before the rest is asked for. */
const SHOWN = 3

function Models({ models }: { models: ExcavatorNoticeModel[] }) {
  const [isOpen, setIsOpen] = useState(false)
  if (!models.length) return null
  return (
    <>
      <Separator />
      {(isOpen ? models : models.slice(0, SHOWN)).map(({ imageUrl, skuName, count }, place) => (
        <View key={place} style="row items-center gap-12">
          <Image source={imageUrl} style="width-40 height-40 rounded-4" />
          <Text numberOfLines={1} style="flex-1 text-16 text-500">
            {skuName}
          </Text>
          <Text style="flex-none text-16 text-500 text-warning">{`x${count ?? ''}台`}</Text>
        </View>
      ))}
      {models.length > SHOWN ? (
        <Button
          type="flat"
          hitSlop={10}
          throttleTime={0}
          aria-expanded={isOpen}
          style="self-center"
          textStyle="text-12 text-2"
          IconRight={isOpen ? IconCaretUp : IconCaretDown}
          onPress={() => setIsOpen(!isOpen)}
        >
          {isOpen ? '收起' : '查看更多'}
        </Button>
      ) : null}
    </>
  )
}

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
  const tags = [
    data.refitMark === true && '需要改装',
    data.logisticsMethod === LOGISTICS_METHODS.SELF_PICKUP.value && '客户自提',
  ].filter((tag) => tag !== false)
  return (
    <Card style="gap-8" onPress={onPress}>
      <View style="row items-center gap-8">
        <View style="flex-1 row items-center gap-4">
          <Text numberOfLines={1} style={css('text-16 text-500', { flexShrink: 1 })}>
            {projectName || '-'}
          </Text>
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
      <Models models={listOf(models)} />
      {buttons.length ? (
        <ButtonGroup data={buttons.map(({ title, type, onPress }) => ({ children: title, type, onPress }))} />
      ) : null}
    </Card>
  )
}
