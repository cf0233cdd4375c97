import { css } from '@/kit/css'
import { IconLogoCircle } from '@/kit/icons/IconLogoCircle'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { Warehouse } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { omega } from '@/services/omega'
import { TitledCard } from './TitledCard'

const openList = () => {
  omega.onEvent('rizad_me_warehouses_enter_ck')
  return navigate('/warehouse/list')
}

const openWarehouse = (warehouseId: Warehouse['id']) => {
  omega.onEvent('rizad_me_warehouses_item_ck')
  return navigate('/warehouse/detail', { warehouseId })
}

const WarehouseCard = ({ warehouse, isAlone }: { warehouse: Warehouse; isAlone: boolean }) => (
  <Tile onPress={() => openWarehouse(warehouse.id)} style={css('row gap-12', !isAlone && 'width-260')}>
    <IconLogoCircle width={36} height={36} />
    <View style="flex-1 gap-2">
      <Text numberOfLines={1} style="text-14">
        {warehouse.name}
      </Text>
      <Text numberOfLines={2} style="text-12 text-3">
        {warehouse.address}
      </Text>
    </View>
  </Tile>
)

export function WarehousesCard({ warehouses }: { warehouses: Warehouse[] }) {
  const isAlone = warehouses.length === 1
  const cards = warehouses.map((warehouse, index) => (
    <WarehouseCard key={warehouse.id ?? index} warehouse={warehouse} isAlone={isAlone} />
  ))
  return (
    <TitledCard title="我的仓库" note={`（共${warehouses.length}个）`} onMore={openList}>
      {isAlone ? (
        cards
      ) : (
        <ScrollArea horizontal style="mh--12" contentContainerStyle="gap-8 ph-12">
          {cards}
        </ScrollArea>
      )}
    </TitledCard>
  )
}
