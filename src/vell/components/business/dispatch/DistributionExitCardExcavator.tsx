import type { StylePart } from '@/kit/css'
import type { ExitDispatch } from '@/services/apis/types'
import { dayText } from '@/services/dates'
import { DispatchCard, methodRow, personRow } from './DispatchCard'

type Props = ExitDispatch & { style?: StylePart }

/** What an exit notice says of the way from the site. */
export const DistributionExitCardExcavator = ({
  projectName,
  sourceLocation,
  contactName,
  contactPhone,
  estimatedLeaseEndDate,
  estimatedStayDay,
  logisticsMethod,
  latestLeaveDate,
  stayProjectSite,
  style,
}: Props) => (
  <DispatchCard
    title={projectName}
    address={sourceLocation?.fullAddress}
    rows={[
      { label: '预计退场日期', value: dayText(estimatedLeaseEndDate) },
      { label: '是否停放项目地', value: stayProjectSite ? '是' : '否' },
      stayProjectSite
        ? { label: '预计停放时长', value: `${estimatedStayDay ?? 0}天` }
        : { label: '最晚离场时间', value: dayText(latestLeaveDate) },
      methodRow(logisticsMethod),
      personRow('联系人', contactName, contactPhone),
    ]}
    style={style}
  />
)
