import dayjs from 'dayjs'
import { LabelValue } from '@/kit/LabelValue'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ExitNoticeDeviceExcavator, HeldId } from '@/services/apis/types'
import { Authenticator } from '../session/Authenticator'
import { ChangeLeaseEnd } from './ChangeLeaseEnd'
import { DeviceCardFrame } from './DeviceCardFrame'
import type { DeviceCardFrameProps } from './DeviceCardFrame'
import { InspectionBadge } from './InspectionBadge'

type Props = DeviceCardFrameProps & {
  data?: ExitNoticeDeviceExcavator | null
  noticeId: HeldId
  /** Only then it can be pressed. */
  isChecked?: boolean | null
  showCheckResult?: boolean | null
  showCheckTime?: boolean | null
  canChangeTime?: boolean | null
}

const labelWidth = 64

const dayText = (time: string) => {
  const day = dayjs(time)
  return day.isValid() ? day.format('YYYY-MM-DD') : '-'
}

/** A machine that leaves an excavator merchant's customer, with the days of its lease. */
export function InstanceDeviceExit(props: Props) {
  const { data, noticeId, isChecked, canChangeTime, onPress, ...rest } = props
  const { showCheckResult = true, showCheckTime = true, ...frame } = rest
  const { deviceInstance, enterDeliveryDate, leaseEndDate, checkResultErrNum } = data ?? {}
  return (
    <DeviceCardFrame {...frame} onPress={isChecked ? onPress : undefined}>
      <View style="row items-center gap-8">
        <View style="flex-1 gap-8">
          <LabelValue label="设备编号" labelWidth={labelWidth} value={deviceInstance?.factoryNo} />
          {enterDeliveryDate ? (
            <LabelValue label="交付日期" labelWidth={labelWidth} value={dayText(enterDeliveryDate)} />
          ) : null}
          {showCheckTime && leaseEndDate ? (
            <>
              <LabelValue
                label="退租日期"
                labelWidth={labelWidth}
                value={
                  <View style="row items-center gap-12">
                    <Text>{dayText(leaseEndDate)}</Text>
                    {canChangeTime ? (
                      <Authenticator code="ORDER_NOTICE_CHANGE_DELIVERY_TIME">
                        <ChangeLeaseEnd device={data ?? {}} noticeId={noticeId} />
                      </Authenticator>
                    ) : null}
                  </View>
                }
              />
              <Text style="text-12 text-3">设备按此日期退租，结束计费</Text>
            </>
          ) : null}
        </View>
        {showCheckResult ? (
          <InspectionBadge isChecked={isChecked} checkResultErrNum={checkResultErrNum} />
        ) : null}
      </View>
    </DeviceCardFrame>
  )
}
