/*
 * Renders the shared goods screen with the machine list that is scoped to excavator rentals.
 */
import type { ScreenProps } from '@/services/routes'
import { GoodsDetail } from './GoodsDetail'
import { InstanceListExcavator } from './InstanceList'

export default function DeviceDetailExcavator(props: ScreenProps<'/device/detail'>) {
  return <GoodsDetail {...props} Machines={InstanceListExcavator} />
}
