import { DeviceTags } from '@/components/business/machine/DeviceTags'
import { FirstRows } from '@/components/business/notice/FirstRows'
import { noticeKinds } from '@/components/business/notice/noticeKinds'
import type { NoticeKind } from '@/components/business/notice/noticeKinds'
import { Badge } from '@/kit/Badge'
import { ButtonGroup } from '@/kit/ButtonGroup'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { NameLine } from '@/kit/NameLine'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { NoticeDeviceRequirement, NoticeListItem } from '@/services/apis/types'
import { LOGISTICS_METHODS } from '@/services/constants'
import { devices } from '@/services/devices'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import { openNotice } from './noticeActions'
import { noticeText, refitsOf, timeOf } from './noticeText'
import { useNoticeActions } from './useNoticeActions'

type MachinesProps = { lines: NoticeDeviceRequirement[]; showsRefits: boolean }

const Machines = ({ lines, showsRefits }: MachinesProps) => (
  <View style="row">
    <Text style="text-14 text-2">设备明细：</Text>
    <View style="flex-1 gap-4">
      <FirstRows
        rows={lines}
        buttonStyle="self-start"
        renderRow={(line, index) => (
          <View key={index} style="gap-4">
            <Text style="text-14">{`${line.customerSellItemName ?? ''}x${line.count ?? ''}`}</Text>
            <DeviceTags size="sm" data={showsRefits ? refitsOf(line) : []} />
          </View>
        )}
      />
      {lines.length ? null : <Text style="text-14">-</Text>}
    </View>
  </View>
)

const Line = ({ label, children }: { label: string; children?: string | null }) => (
  <Text numberOfLines={2} style="text-14 text-2">
    {`${label}：`}
    <Text style="text-14 text-1">{children || '-'}</Text>
  </Text>
)

type Props = {
  data: NoticeListItem
  /** Its index in the list. */
  index?: number
}

function NoticeCard({ kind, data, index }: Props & { kind: NoticeKind }) {
  const isEntry = kind === 'ENTER_NOTICE'
  const { requirementNote, logisticsMethods } = data
  const actions = useNoticeActions(kind, data)
  const copy = () => void devices.DeviceClipBoard.set(noticeText(kind, data))
  const tags = [
    data.driverDelivery === true && '代交付',
    !isEntry && data.refitMark === true && '需要改装',
    logisticsMethods === LOGISTICS_METHODS.SELF_PICKUP.value && '客户自提',
    logisticsMethods === LOGISTICS_METHODS.MERCHANT.value && '商家配送',
  ].filter((tag) => tag !== false)
  return (
    <Card style={css('gap-8', index === 0 && 'mt-16')} onPress={() => openNotice[kind](data)}>
      <View style="row items-center gap-8">
        <View style="flex-1 row items-center gap-4">
          <NameLine style="text-16 text-500">{data.projectName || '-'}</NameLine>
          <Chevron />
        </View>
        <Text style="flex-none text-14 text-primary">{data.noticeStatusDesc}</Text>
      </View>
      <Line label="项目地址">{data.projectAddress?.fullAddress}</Line>
      <Line label={`${noticeKinds[kind].word}时间`}>{timeOf(kind, data)}</Line>
      <Machines lines={listOf(data.deviceRequirements)} showsRefits={isEntry} />
      {requirementNote ? (
        <Touchable onPress={() => Toast.show(requirementNote)}>
          <Line label="备注信息">{requirementNote}</Line>
        </Touchable>
      ) : null}
      {tags.length ? (
        <View style="row gap-4">
          {tags.map((tag) => (
            <Badge key={tag} size="sm" color="orange">
              {tag}
            </Badge>
          ))}
        </View>
      ) : null}
      <Separator />
      <ButtonGroup collapseThreshold="3" data={[{ children: '复制', onPress: copy }, ...actions]} />
    </Card>
  )
}

/** Machines that are to come onto a site, with the next steps. */
export const EnterNoticeCard = (props: Props) => <NoticeCard {...props} kind="ENTER_NOTICE" />

/** Machines that are to leave a site, with the next steps. */
export const ExitNoticeCard = (props: Props) => <NoticeCard {...props} kind="EXIT_NOTICE" />
