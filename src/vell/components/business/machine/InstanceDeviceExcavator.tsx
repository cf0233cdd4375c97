import dayjs from 'dayjs'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ExcavatorDevice, Id } from '@/services/apis/types'
import { Authenticator } from '../session/Authenticator'
import { LabelValue } from '@/kit/LabelValue'
import { ChangeDeliveryDate } from './ChangeDeliveryDate'
import { DeviceCardFrame } from './DeviceCardFrame'
import type { DeviceCardFrameProps } from './DeviceCardFrame'
import { DeviceTag, InspectionBadge } from './InspectionBadge'
import type { Inspection } from './InspectionBadge'

type Props = DeviceCardFrameProps &
  Inspection & {
    data?: ExcavatorDevice | null
    /** The entry notice, for the change of the delivery date. */
    noticeId?: Id | null
    canChangeTime?: boolean | null
    showCheckResult?: boolean | null
    showCheckTime?: boolean | null
  }

const labelWidth = 64

/** A machine in an excavator merchant's notice. It can be pressed once it is inspected. */
export function InstanceDeviceExcavator(props: Props) {
  const { data, noticeId, canChangeTime, isChecked, checkResultErrNum, onPress, ...rest } = props
  const { showCheckResult = true, showCheckTime = true, ...frame } = rest
  const { factoryNo, coordination, checkTime } = data ?? {}
  const day = dayjs(checkTime ?? null)

  return (
    <DeviceCardFrame {...frame} onPress={isChecked ? onPress : undefined}>
      <View style="row items-center gap-8">
        <View style="flex-1 gap-8">
          <LabelValue
            label="设备编号"
            labelWidth={labelWidth}
            value={
              <View style="row items-center gap-8">
                <Text style={{ flexShrink: 1 }}>{factoryNo || '-'}</Text>
                {coordination ? <DeviceTag>外协</DeviceTag> : null}
              </View>
            }
          />
          {showCheckTime && checkTime ? (
            <LabelValue
              label="交付日期"
              labelWidth={labelWidth}
              value={
                <View style="row items-center gap-12">
                  <Text>{day.isValid() ? day.format('YYYY-MM-DD') : '-'}</Text>
                  {canChangeTime ? (
                    <Authenticator code="ORDER_NOTICE_CHANGE_DELIVERY_TIME">
                      <ChangeDeliveryDate device={data ?? {}} noticeId={noticeId} />
                    </Authenticator>
                  ) : null}
                </View>
              }
            />
          ) : null}
        </View>
        {showCheckResult ? (
          <InspectionBadge isChecked={isChecked} checkResultErrNum={checkResultErrNum} />
        ) : null}
      </View>
    </DeviceCardFrame>
  )
}
