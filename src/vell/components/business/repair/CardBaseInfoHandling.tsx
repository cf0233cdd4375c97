import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Image } from '@/kit/Image'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Title } from '@/kit/Title'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { ExcavatorRepairOrder } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { devices } from '@/services/devices'
import { isSameId } from '@/services/isSameId'
import { omega } from '@/services/omega'
import { useStore } from '@/services/store'
import { Joined } from './PartTexts'
import { RepairBadges } from './RepairBadges'

type Props = { detailData?: ExcavatorRepairOrder | null }
type PartProps = { order: ExcavatorRepairOrder }

/** Whose machine it is, which one, and what came of the repair. */
export function CardBaseInfoHandling({ detailData }: Props) {
  const { userInfo } = useStore().state
  const order = detailData ?? {}
  const isOwn = isSameId(order.delivererId, userInfo?.id)
  return (
    <>
      <Card>
        {isOwn ? null : <Guarantor order={order} />}
        <Machine order={order} />
      </Card>
      {order.solution?.sceneType ? <Result order={order} /> : null}
    </>
  )
}

const Guarantor = ({ order: { delivererName, delivererPhone } }: PartProps) => (
  <>
    <View style="row items-center min-height-24 mb-12">
      <Text style="flex-1">{`设备保障员：${delivererName || '-'}`}</Text>
      {delivererPhone ? (
        <Button type="flat" hitSlop={12} onPress={() => devices.tel(delivererPhone)}>
          我要联系
        </Button>
      ) : null}
    </View>
    <Separator style="mb-12" />
  </>
)

function Machine({ order }: PartProps) {
  const { id, images, factoryNo, machineType, qrcodeNo } = order.deviceInstanceInfo ?? {}
  const open = () => {
    omega.onEvent('rizad_otcrepair_detail_device_ck')
    void navigate('/device/instance-detail', { deviceInstanceId: id })
  }
  return (
    <Touchable style="row items-start" onPress={open}>
      <Image
        source={images?.[0]}
        resizeMode="cover"
        containerStyle="mr-12 rounded-4 overflow-hidden"
        style="width-48 height-48"
      />
      <View style="flex-1 gap-4">
        <View style="row items-center">
          <Text numberOfLines={1} style={css('text-16 text-500', { flexShrink: 1 })}>
            {factoryNo || '-'}
          </Text>
          <Chevron style={css('text-3 ml-6')} />
        </View>
        <Joined texts={machineType || qrcodeNo ? [machineType, qrcodeNo] : ['-']} bar=" | " />
        <RepairBadges order={order} />
      </View>
    </Touchable>
  )
}

const Result = ({ order: { solution } }: PartProps) => (
  <Card style="gap-12">
    <Title>处理结果</Title>
    <Tile style="gap-4">
      <Text style="text-500">{solution?.sceneTypeDesc}</Text>
      <Text style="text-2">{solution?.resultRemark || '-'}</Text>
    </Tile>
    <Text style="text-12 text-2">{`提交时间：${solution?.updateTime || '-'}`}</Text>
  </Card>
)
