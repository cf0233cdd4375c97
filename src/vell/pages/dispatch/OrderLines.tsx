import { CarriedDevice } from '@/components/business/dispatch/CarriedDevice'
import { Card } from '@/kit/Card'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { CarriedLine } from '@/services/apis/types'
import { remainingOf } from './vehicles'
import type { DispatchWorkOrder } from './vehicles'

type Props = { lines: CarriedLine[]; vehicles: DispatchWorkOrder[] }

/** The machines that have no vehicle yet. */
export function OrderLines({ lines, vehicles }: Props) {
  if (!lines.length) return null
  return (
    <Card type="rows">
      {lines.map((line, index) => (
        <View key={index} style="pv-10">
          <CarriedDevice line={line}>
            <Remaining count={remainingOf(line, vehicles)} />
          </CarriedDevice>
        </View>
      ))}
    </Card>
  )
}

const Remaining = ({ count }: { count: number }) =>
  count > 0 ? (
    <Text style="text-14 text-2">
      待分配:<Text style="text-16 text-600 text-din text-warning">{count}</Text>
    </Text>
  ) : (
    <Text style="text-14 text-success">分配完毕</Text>
  )
