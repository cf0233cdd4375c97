import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import { omega } from '@/services/omega'
import { WarehouseCard } from './WarehouseCard'

/** The user's warehouses. */
export default function WarehouseList() {
  useFocus(() => omega.onEvent('rizad_warehouse_sw'))
  return (
    <Page>
      <Header />
      <List
        query={{}}
        onRequest={pagesOf(Apis.warehouse.list)}
        keyExtractor={({ warehouseId }, index) => String(warehouseId ?? index)}
        renderItem={({ item }) => <WarehouseCard detail={item} />}
      />
    </Page>
  )
}
