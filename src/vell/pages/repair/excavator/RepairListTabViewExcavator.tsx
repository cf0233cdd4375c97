import { FilteredList } from '@/components/business/filter/FilteredList'
import { RepairCard } from '@/components/business/repair/RepairCard'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import { ofExcavators } from './excavatorActions'

/** The repairs of one tab. */
export const RepairListTabViewExcavator = ({ statusList }: { statusList: Id[] }) => (
  <FilteredList
    placeholder="搜索出厂编号、二维码ID"
    query={({ keyword }) => ({
      ...ofExcavators,
      statusList,
      searchKey: keyword?.value.trim() || undefined,
    })}
    onRequest={pagesOf(Apis.excavator.repair.page)}
    reloadOn={['refresh:list:repair']}
    idOf={({ id }) => id}
    renderRow={(repair) => <RepairCard data={repair} />}
  />
)
