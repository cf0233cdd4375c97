/*
 * Renders the shared goods screen with the unscoped machine list passed in as `Machines`.
 */
import type { ScreenProps } from '@/services/routes'
import { GoodsDetail } from './GoodsDetail'
import { InstanceList } from './InstanceList'

export default function DeviceDetail(props: ScreenProps<'/device/detail'>) {
  return <GoodsDetail {...props} Machines={InstanceList} />
}
