import { Card } from '@/kit/Card'
import { Text } from '@/kit/Text'
import type { NoticeVehicle } from '@/services/apis/types'
import type { NoticeKind } from './noticeKinds'
import { noticeKinds } from './noticeKinds'
import { VehicleStrip } from './VehicleStrip'

type Props = {
  kind: NoticeKind
  vehicles: NoticeVehicle[]
  /** The chosen vehicle's code. */
  value?: string | null
  onChange: (vehicle: NoticeVehicle) => void
}

const Count = ({ children }: { children: number }) => (
  <Text style="text-14 text-warning">{` ${children} `}</Text>
)

function Summary({ kind, vehicles }: Pick<Props, 'kind' | 'vehicles'>) {
  const finished = vehicles.filter(({ status }) => status === 'FINISHED').length
  return (
    <Text style="text-14 text-2 ph-12 pt-12">
      {kind === 'ENTER_NOTICE' ? (
        <>
          共{vehicles.length}辆车，已进场
          <Count>{finished}</Count>车
        </>
      ) : (
        <>
          本次退场由
          <Count>{vehicles.length}</Count>
          辆车运输
        </>
      )}
    </Text>
  )
}

/** The vehicles that move a notice's machines: a word about a single one, a strip to choose among several. */
export function NoticeVehicles({ kind, vehicles, value, onChange }: Props) {
  const [first] = vehicles
  if (!first) return null
  if (vehicles.length === 1) {
    return (
      <Card>
        <Text style="text-14">
          本次{noticeKinds[kind].word}设备由
          <Text style="text-14 text-warning">{`车辆（${first.vehicleInfo?.licensePlate || '-'}）`}</Text>
          运输
        </Text>
      </Card>
    )
  }
  return (
    <>
      <Summary kind={kind} vehicles={vehicles} />
      <VehicleStrip vehicles={vehicles} value={value} onChange={onChange} />
    </>
  )
}
