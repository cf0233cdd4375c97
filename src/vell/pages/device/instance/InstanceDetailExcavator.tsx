/*
 * Configures the shared machine page for excavators: unmanaged, with documents from `papersOf` and
 * shorter ownership rows.
 */
import { dayOf } from '@/services/dates'
import { numberOf } from '@/services/numberOf'
import type { ScreenProps } from '@/services/routes'
import { papersOf } from './documents'
import { InstancePage } from './InstancePage'
import type { Variant } from './InstancePage'

const excavators: Variant = {
  isManaged: false,
  documents: papersOf,
  ownership: ({ belongWarehouseName, warehousingDate, operatingCondition }) => {
    // Zero or missing hours leave the value undefined instead of reading 0小时; a total of 1250
    // reads 1250小时.
    const hours = numberOf(operatingCondition?.totalWorktime)
    return [
      { label: '所属仓库', value: belongWarehouseName },
      { label: '入库日期', value: dayOf(warehousingDate) },
      { label: '运行工时', value: hours ? `${hours}小时` : undefined },
    ]
  },
}

export default function InstanceDetailExcavator(props: ScreenProps<'/device/instance-detail'>) {
  return <InstancePage {...props} variant={excavators} />
}
