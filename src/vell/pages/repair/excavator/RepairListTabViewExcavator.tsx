import { SearchedList } from '@/components/business/filter/SearchedList'
import { RepairCard } from '@/components/business/repair/RepairCard'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import { ofExcavators } from './excavatorActions'

/** The repairs of one tab. */
export const RepairListTabViewExcavator = ({ statusList }: { statusList: Id[] }) => (
  <SearchedList
    placeholder="搜索出厂编号、二维码ID"
    minimum={1}
    query={{ ...ofExcavators, statusList }}
    onRequest={pagesOf(Apis.excavator.repair.page)}
    event="refresh:list:repair"
    idOf={({ id }) => id}
    renderRow={(repair) => <RepairCard data={repair} />}
  />
)
