/*
 * Shows a machine under an exit notice: its factory number, the day it was delivered and the day
 * its lease ends, with either day left out when it is not known. LeasedMachine supplies the frame
 * and the badge. The line about the end of billing comes and goes together with the end date.
 */
import { Text } from '@/kit/Text'
import type { ExitNoticeDeviceExcavator, HeldId } from '@/services/apis/types'
import { ChangeLeaseEnd } from './ChangeLeaseEnd'
import { LeasedMachine, LeaseDay } from './LeasedMachine'
import type { LeasedMachineProps } from './LeasedMachine'
import { MachineFact } from './MachineFact'

/**
 * `checkResultErrNum` is left out because it is read from `data` and set after the spread of the
 * card's props.
 */
type Props = Omit<LeasedMachineProps, 'checkResultErrNum'> & {
  data?: ExitNoticeDeviceExcavator | null
  noticeId: HeldId
  /**
   * Governs the end of the lease alone; a known delivery date shows either way.
   */
  showCheckTime?: boolean | null
  canChangeTime?: boolean | null
}

/** A machine that leaves an excavator merchant's customer, with the days of its lease. */
export function InstanceDeviceExit(props: Props) {
  const { data, noticeId, canChangeTime, showCheckTime = true, ...card } = props
  const { deviceInstance, enterDeliveryDate, leaseEndDate, checkResultErrNum } = data ?? {}
  return (
    <LeasedMachine {...card} checkResultErrNum={checkResultErrNum}>
      <MachineFact label="设备编号" value={deviceInstance?.factoryNo} />
      {enterDeliveryDate ? <LeaseDay label="交付日期" time={enterDeliveryDate} /> : null}
      {showCheckTime && leaseEndDate ? (
        <>
          <LeaseDay
            label="退租日期"
            time={leaseEndDate}
            change={canChangeTime ? <ChangeLeaseEnd device={data ?? {}} noticeId={noticeId} /> : null}
          />
          <Text style="text-12 text-3">设备按此日期退租，结束计费</Text>
        </>
      ) : null}
    </LeasedMachine>
  )
}
