import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconLayer } from '@/kit/icons/IconLayer'
import { NameLine } from '@/kit/NameLine'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { WarehouseRecord } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { omega } from '@/services/omega'
import { StockText } from './StockText'
import { WarehouseAddress } from './WarehouseAddress'

const Count = ({ mark, color, count }: { mark: string; color: string; count?: number | null }) => (
  <View style="row items-center gap-4">
    <Badge size="sm" color={color}>
      {mark}
    </Badge>
    <Text style="text-14 text-600">{count ?? 0}</Text>
  </View>
)

type Props = { detail?: WarehouseRecord; style?: StylePart }

/** A warehouse with its stock. */
export function WarehouseCard({ detail = {}, style }: Props) {
  const { warehouseId, warehouseName, deviceTotalCount, deviceIdleCount } = detail
  const open = () => {
    omega.onEvent('rizad_warehouse_detail_ck')
    return navigate('/warehouse/detail', { warehouseId })
  }
  return (
    <Card style={css('gap-8', style)} onPress={open}>
      <View style="row items-center gap-8">
        <NameLine style="flex-1 text-16 text-600">{warehouseName || '-'}</NameLine>
        <Count mark="总" color="green" count={deviceTotalCount} />
        <Text style="text-14 text-3">/</Text>
        <Count mark="闲" color="orange" count={deviceIdleCount} />
      </View>
      <View style="row items-center gap-4">
        <IconLayer width={16} height={16} style={css('text-3')} />
        <StockText warehouse={detail} />
      </View>
      <WarehouseAddress warehouse={detail} />
    </Card>
  )
}
