import { FilteredList } from '@/components/business/filter/FilteredList'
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
  <FilteredList
    placeholder="可输入自编号、出厂编号、设备名称、二维码ID"
    minimum={3}
    query={({ keyword }) => ({ status, searchKey: keyword?.value.trim() || undefined })}
    onRequest={loadPage}
    reloadOn={['refresh:list:repair']}
    idOf={({ id }) => id}
    renderRow={(repair) => <RepairCard data={repair} />}
  />
)
