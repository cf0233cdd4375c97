/*
 * Draws one repair order as a pressable row: the machine's first photo if there is one, its
 * factory number beside the status, then type, code, badges and submission time. Everything is
 * read from the single `data` record with fallbacks, so a missing record still gives a card, with
 * "-" for number and time. Pressing it opens the detail screen by the order's id.
 */
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Image } from '@/kit/Image'
import { NameLine } from '@/kit/NameLine'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ExcavatorRepairOrder } from '@/services/apis/types'
import { REPAIR_STATUS } from '@/services/constants'
import { navigate } from '@/services/context'
import { Joined } from './PartTexts'
import { RepairBadges } from './RepairBadges'

/** `index` comes with the rows of a list. */
type Props = { data?: ExcavatorRepairOrder | null; index?: number }

/** An excavator's repair in a list. */
export function RepairCard({ data }: Props) {
  // Both levels fall back to an empty object, since the order and its machine can each be null.
  const { id, createTime, status, statusDesc, deviceInstanceInfo } = data ?? {}
  const { images, factoryNo, machineType, qrcodeNo } = deviceInstanceInfo ?? {}
  // `Number` lets a status that came as text match the numeric code; a missing one becomes NaN,
  // which equals nothing, and keeps the primary color.
  const isRejected = Number(status) === REPAIR_STATUS.REJECT.code
  return (
    <Card style="row items-start" onPress={() => navigate('/repair/detail', { id })}>
      {images?.[0] ? (
        <Image
          source={images[0]}
          resizeMode="cover"
          containerStyle="mr-12 rounded-4 overflow-hidden"
          style="width-80 height-80"
        />
      ) : null}
      <View style="flex-1 gap-4">
        <View style="row items-center">
          <NameLine style="flex-1 text-16 text-500">{factoryNo || '-'}</NameLine>
          <Text style={css('ml-8', isRejected ? 'text-danger' : 'text-primary')}>{statusDesc}</Text>
        </View>
        <Joined texts={[machineType, qrcodeNo]} />
        <RepairBadges order={data} />
        <Text style="text-12 text-2">{`提交时间：${createTime || '-'}`}</Text>
      </View>
    </Card>
  )
}
