import { NoteCard } from '@/components/business/repair/NoteCard'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconInfoCircle } from '@/kit/icons/IconInfoCircle'
import { IconRepairerFilled } from '@/kit/icons/IconRepairerFilled'
import { Modal } from '@/kit/overlays/Modal'
import { RecordButton } from '@/kit/RecordButton'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { RepairMerchant, RepairWorkOrder } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { isRepairTypeInnerOnly, shownCards } from './orderState'
import { hasSentRepairer, providerText } from './provider'
import { RepairedMachine } from './RepairedMachine'
import { useDeviceChange } from './useDeviceChange'

type Props = { detailData: RepairWorkOrder }

const callProvider = (merchant: RepairMerchant) =>
  Modal.actionSheet({
    actions: [
      { text: '联系主管', onPress: () => devices.tel(merchant.merchantPhone) },
      hasSentRepairer(merchant) && {
        text: '联系维修师傅',
        onPress: () => devices.tel(merchant.delivererPhone),
      },
    ],
  })

/** Who repairs; the repairer himself need not be told. */
function Handler({ order }: { order: RepairWorkOrder }) {
  const { repairMerchantInfo: merchant, owner, delivererName, delivererPhone } = order
  const isOutside = Boolean(merchant?.id)
  if (!isOutside && owner === true) return null
  const role = isRepairTypeInnerOnly(order) ? '维修交付' : '维修师傅'
  const call = () => (merchant && isOutside ? callProvider(merchant) : devices.tel(delivererPhone))
  return (
    <>
      <View style="row items-center gap-8 min-height-24">
        {isOutside ? (
          <Badge size="sm" color="orange">
            维修商
          </Badge>
        ) : (
          <IconRepairerFilled width={20} height={20} style={css('text-primary')} />
        )}
        <Text numberOfLines={1} style="flex-1">
          {merchant && isOutside ? providerText(merchant) || '-' : `${role}：${delivererName || '-'}`}
        </Text>
        <Button type="flat" hitSlop={12} onPress={call}>
          我要联系
        </Button>
      </View>
      <Separator />
    </>
  )
}

function Handling({ detailData }: Props) {
  const { newestNode, owner, solution } = detailData
  const { changeDevice, dialog } = useDeviceChange(detailData)
  return (
    <>
      <Card style="gap-12">
        <Handler order={detailData} />
        <RepairedMachine order={detailData} />
        {owner === true && newestNode?.type === 'CLOCK' ? (
          <Tile style="row items-center gap-4 pv-8">
            <IconInfoCircle width={16} height={16} style={css('text-3')} />
            <Text style="flex-1 text-12 text-2">不是这台设备？</Text>
            <RecordButton type="flat" hitSlop={12} textStyle="text-12" onPress={changeDevice}>
              更换设备
            </RecordButton>
          </Tile>
        ) : null}
      </Card>
      {solution?.sceneType ? (
        <NoteCard
          title="处理结果"
          subject={solution.sceneTypeDesc}
          text={solution.resultRemark}
          time={solution.nodeTime}
        />
      ) : null}
      {dialog}
    </>
  )
}

/** Who repairs which machine, and what came of it. */
export const CardBaseInfoHandling = (props: Props) =>
  shownCards(props.detailData).handling ? <Handling {...props} /> : null
