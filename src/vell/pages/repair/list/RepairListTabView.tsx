import { SearchedList } from '@/components/business/filter/SearchedList'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import { omega } from '@/services/omega'
import { RepairCard } from './RepairCard'

const loadPage = pagesOf((query: { status: string; searchKey?: string }) => {
  if (query.searchKey) omega.onEvent('osr_search_CK', { keyword: query.searchKey })
  return Apis.repair.page(query)
})

/** The repairs of one tab. */
export const RepairListTabView = ({ status }: { status: string }) => (
  <SearchedList
    placeholder="可输入自编号、出厂编号、设备名称、二维码ID"
    query={{ status }}
    onRequest={loadPage}
    event="refresh:list:repair"
    idOf={({ id }) => id}
    renderRow={(repair) => <RepairCard data={repair} />}
  />
)
