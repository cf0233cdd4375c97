import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ExcavatorRepairOrder } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { isSameId } from '@/services/isSameId'
import { useStore } from '@/services/store'
import { MachineRow } from './MachineRow'
import { NoteCard } from './NoteCard'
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

const Machine = ({ order }: PartProps) => {
  const { id, images, factoryNo, machineType, qrcodeNo } = order.deviceInstanceInfo ?? {}
  return (
    <MachineRow id={id} image={images?.[0]} title={factoryNo}>
      <Joined texts={machineType || qrcodeNo ? [machineType, qrcodeNo] : ['-']} bar=" | " />
      <RepairBadges order={order} />
    </MachineRow>
  )
}

const Result = ({ order: { solution } }: PartProps) => (
  <NoteCard
    title="处理结果"
    subject={solution?.sceneTypeDesc}
    text={solution?.resultRemark}
    time={solution?.updateTime}
  />
)
