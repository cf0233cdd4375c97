/*
 * Configures the shared machine page for the store: managed, with documents from `filesOf` and six
 * ownership rows.
 */
import { dayOf } from '@/services/dates'
import type { ScreenProps } from '@/services/routes'
import { filesOf } from './documents'
import { InstancePage } from './InstancePage'
import type { Variant } from './InstancePage'
import { operatingDays } from './readings'

const store: Variant = {
  isManaged: true,
  documents: filesOf,
  // `warehousingDate` feeds two rows: the day itself, and the operating time that `operatingDays`
  // works out from it. Both change together if that field does.
  ownership: (machine) => [
    { label: '所属商户', value: machine.controlRightMerchant },
    { label: '运营仓库', value: machine.controlRightWarehouse },
    { label: '当前仓库', value: machine.belongWarehouseName },
    { label: '现存地', value: machine.locationName },
    { label: '入库日期', value: dayOf(machine.warehousingDate) },
    { label: '运营时长', value: operatingDays(machine.warehousingDate) },
  ],
}

export default function InstanceDetail(props: ScreenProps<'/device/instance-detail'>) {
  return <InstancePage {...props} variant={store} />
}
