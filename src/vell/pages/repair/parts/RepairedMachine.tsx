import { MachineRow } from '@/components/business/repair/MachineRow'
import { Text } from '@/kit/Text'
import type { RepairWorkOrder } from '@/services/apis/types'

const joined = (...texts: (string | null | undefined)[]) => texts.filter(Boolean).join(' ')

export function RepairedMachine({ order }: { order: RepairWorkOrder }) {
  const { id, images, categoryName, selfNo, brandName, machineType } = order.deviceInstanceInfo ?? {}
  return (
    <MachineRow id={id} image={images?.[0]} title={joined(categoryName, selfNo)}>
      <Text style="text-12 text-2">{joined(brandName, machineType) || '-'}</Text>
    </MachineRow>
  )
}
