import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { listOf } from '@/services/listOf'
import type { DispatchWorkOrder } from './vehicles'

type Props = {
  vehicle: DispatchWorkOrder
  /** In the list, from 0. */
  index: number
  hasCustomer: boolean
  onCancel: () => void
  onEdit: () => void
  onAssign: () => void
}

/** One vehicle: who drives it, and what it takes. */
export function VehicleCard({ vehicle, index, hasCustomer, onCancel, onEdit, onAssign }: Props) {
  const { transportWorkOrderCode, storeName, vehicleType, licensePlate, driverName, driverPhone } = vehicle
  const jobs = listOf(vehicle.dispatchJobs)
  return (
    <Card style="gap-8" role="group" aria-label={`车辆${index + 1}`}>
      <Text style="text-12 text-2">{`运输工单编号：${transportWorkOrderCode || '-'}`}</Text>
      {hasCustomer ? <Text style="text-12 text-2">{`客户：${storeName || '-'}`}</Text> : null}
      <Separator />
      <View style="row items-center gap-8">
        <Text style="flex-1 text-16 text-500">{`车辆${index + 1}`}</Text>
        <Button size="sm" type="tertiary" onPress={onCancel}>
          取消车辆
        </Button>
        <Button size="sm" type="tertiary" onPress={onEdit}>
          编辑
        </Button>
        <Button size="sm" type={jobs.length ? 'tertiary' : 'primary'} onPress={onAssign}>
          {jobs.length ? '重新分配' : '分配任务'}
        </Button>
      </View>
      <Text style="text-14">{`车辆：${vehicleType || '-'} ${licensePlate || '-'}`}</Text>
      <Text style="text-14">{`司机：${driverName ?? ''} ${driverPhone ?? ''}`}</Text>
      {jobs.length ? (
        <View style="row wrap gap-8">
          {jobs.map(({ deviceName, dispatchNum }, jobIndex) => (
            <Badge key={jobIndex} color="purple" type="pure">
              {`${deviceName ?? ''} x${dispatchNum ?? 0}`}
            </Badge>
          ))}
        </View>
      ) : null}
    </Card>
  )
}
