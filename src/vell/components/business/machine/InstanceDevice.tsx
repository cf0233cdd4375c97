import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { NoticeDeviceInstance } from '@/services/apis/types'
import { useStore } from '@/services/store'
import { DeviceCardFrame } from './DeviceCardFrame'
import type { DeviceCardFrameProps } from './DeviceCardFrame'
import { DeviceTag, InspectionBadge } from './InspectionBadge'
import type { Inspection } from './InspectionBadge'
import { MachineFact } from './MachineFact'

type Props<Device> = DeviceCardFrameProps &
  Inspection & {
    data?: Device | null
    /** The machine's index in its list. */
    index: number
    showCheckResult?: boolean | null
    /** Offers to report a repair. */
    onPressRepair?: ((device: Device) => unknown) | null
    itemStyle?: StylePart
  }

/** Carriers see the end of a factory number only. */
const masked = (number: string) => `*********${String(number).slice(-4)}`

/** A machine in the lists of notices, warehouse tickets and deliveries. */
export function InstanceDevice<Device extends NoticeDeviceInstance>(props: Props<Device>) {
  const { data, index, isChecked, checkResultErrNum, onPressRepair, ...frame } = props
  const { showCheckResult = true, contentStyle, ...frameProps } = frame
  const { selfNo, qrcodeNo, factoryNo, lendType, hasDeviceReplace } = data ?? {}
  const isCarrier = useStore().state.userInfo?.identity === 'LOGISTICS_PROVIDER'
  const hasOwnCode = (selfNo || '') !== (qrcodeNo || '')

  return (
    <DeviceCardFrame {...frameProps} contentStyle={css(hasDeviceReplace && 'pt-24', contentStyle)}>
      {hasDeviceReplace ? (
        <View style="row absolute top--24 left--8">
          <DeviceTag>设备替代</DeviceTag>
        </View>
      ) : null}
      <MachineFact
        label={`设备${index + 1}`}
        value={
          <View style="row items-center gap-8">
            <Text style={css('text-14 text-600', { flexShrink: 1 })}>{selfNo || '-'}</Text>
            {Number(lendType) === 1 ? (
              <DeviceTag>借入</DeviceTag>
            ) : showCheckResult ? (
              <InspectionBadge isChecked={isChecked} checkResultErrNum={checkResultErrNum} />
            ) : null}
          </View>
        }
      />
      {hasOwnCode ? <MachineFact label="二维码" value={qrcodeNo} /> : null}
      <View style="row items-end">
        <MachineFact
          style="flex-1"
          label="出厂编号"
          value={factoryNo && isCarrier ? masked(factoryNo) : factoryNo}
        />
        {onPressRepair ? (
          <Button size="sm" type="secondary" onPress={() => onPressRepair(data ?? ({} as Device))}>
            报修
          </Button>
        ) : null}
      </View>
    </DeviceCardFrame>
  )
}
