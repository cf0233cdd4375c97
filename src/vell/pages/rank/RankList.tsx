import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { Page } from '@/kit/Page'
import { Tabs } from '@/kit/Tabs'
import { omega } from '@/services/omega'
import { RankListTabView } from './RankListTabView'
import type { RankListType } from './RankListTabView'

const tabs: { title: string; type: RankListType }[] = [
  { title: '跑动', type: 'VISIT' },
  { title: '客户', type: 'CUSTOMER' },
  { title: '工程', type: 'PROJECT' },
  { title: '线索', type: 'CLUE' },
  { title: '商机', type: 'BUSINESS' },
]

/** What each of the sales staff has added, the busiest first. */
export default function RankList() {
  useFocus(() => omega.onEvent('rizad_crm_rank_list_sw'))
  return (
    <Page backgroundColor="white">
      <Header />
      <Tabs data={tabs} renderPanel={({ item }) => <RankListTabView rankListType={item.type} />} />
    </Page>
  )
}
