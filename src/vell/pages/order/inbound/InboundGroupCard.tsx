import { DeviceTag } from '@/components/business/machine/InspectionBadge'
import { MachineFact } from '@/components/business/machine/MachineFact'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { useFreshness } from '@/kit/hooks/useFreshness'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconCloseCircleFilled } from '@/kit/icons/IconCloseCircleFilled'
import { PressBox } from '@/kit/PressBox'
import { useNoteChange } from '@/kit/touch/strayPress'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { HeldId, InboundDevice } from '@/services/apis/types'
import { ALREADY_ENTER_WAREHOUSE, PRE_ENTER_WAREHOUSE } from '@/services/constants'
import { push } from '@/services/context'
import { isInspected, isVerified } from './inboundRules'
import type { Group } from './inboundRules'

type MachineProps = { device: InboundDevice; index: number; onOpen: () => void; onDelete: () => void }

function Machine({ device, index, onOpen, onDelete }: MachineProps) {
  const { selfNo, qrcodeNo, factoryNo, ticketDeviceStatus, lendType, needReorganize } = device
  const isDone = isInspected(device)
  const { freshness } = useFreshness()
  return (
    <View
      ref={useNoteChange()}
      style={css('row items-center gap-8 rounded-8 pa-12', isDone ? 'bg-fill-1' : 'bg-warning-6')}
    >
      <PressBox style="flex-1 row items-center gap-8" onPress={isDone ? onOpen : undefined}>
        <View style="flex-1 gap-8">
          <MachineFact
            label={`设备${index + 1}`}
            value={
              <View style="row items-center gap-4">
                <Text
                  numberOfLines={1}
                  style={css('text-14', isVerified(device) && 'text-500', { flexShrink: 1 })}
                >
                  {selfNo || '-'}
                </Text>
                {Number(lendType) === 1 ? <DeviceTag>借入</DeviceTag> : null}
                {needReorganize ? <DeviceTag>需整备</DeviceTag> : null}
              </View>
            }
          />
          <MachineFact label="二维码" value={qrcodeNo} />
          <MachineFact label="出厂编号" value={factoryNo} />
        </View>
        {isDone ? <Chevron /> : null}
      </PressBox>
      {ticketDeviceStatus === PRE_ENTER_WAREHOUSE ? (
        <Button
          type="flat"
          aria-label={`移除${selfNo ?? ''}`}
          hitSlop={12}
          disabled={freshness !== 'fresh'}
          onPress={onDelete}
        >
          <IconCloseCircleFilled width={24} height={24} style={css('text-3')} />
        </Button>
      ) : null}
      {/* The marks stand one above the other, to leave the machine's number enough width. */}
      <View style="items-center gap-4">
        {isDone ? <Text style="text-12 text-success">已验机</Text> : null}
        {ticketDeviceStatus === ALREADY_ENTER_WAREHOUSE ? (
          <View aria-label="已签收">
            <IconCheckCircleFilled width={24} height={24} style={css('text-success')} />
          </View>
        ) : null}
      </View>
    </View>
  )
}

type Props = {
  group: Group
  ticketId: HeldId
  onDelete: (device: InboundDevice) => void
}

/** The machines of one type that come back. */
export function InboundGroupCard({ group, ticketId, onDelete }: Props) {
  const { sellItemName, list } = group
  const open = ({ deviceInstanceId, deviceNo, checkRecordId, ticketDeviceStatus }: InboundDevice) =>
    push('/webview', {
      uri: '/warehousing/detail',
      deviceInstanceId,
      ticketId,
      deviceCustomerSellitemName: sellItemName,
      deviceNo,
      checkRecordId,
      ticketDeviceStatus,
    })
  return (
    <Card style="gap-8">
      <Text numberOfLines={1} style="text-16 text-500">
        {sellItemName || '-'}
      </Text>
      {list.map((device, index) =>
        device.deviceInstanceId ? (
          <Machine
            key={device.deviceInstanceId}
            device={device}
            index={index}
            onOpen={() => void open(device)}
            onDelete={() => onDelete(device)}
          />
        ) : null,
      )}
    </Card>
  )
}
