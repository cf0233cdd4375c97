import { stopTime } from '@/components/business/dispatch/stopTexts'
import type { ServiceTicket } from '@/services/apis/types'

const moment = (time: ServiceTicket['leaseBeginTime']) => stopTime(time, 'YYYY-MM-DD HH:mm')

/** Since when a machine is in service, or from when to when it was. */
export const leaseText = ({ status, leaseBeginTime, leaseEndTime }: ServiceTicket) =>
  status === 'IN_SERVICE'
    ? `${moment(leaseBeginTime)}起租`
    : `${moment(leaseBeginTime)}~${moment(leaseEndTime)}`
