import { useState } from 'react'
import { useAuth } from '@/components/business/session/useAuth'
import { Chevron } from '@/kit/Chevron'
import { useRequest } from '@/kit/hooks/useRequest'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Selector } from '@/kit/Selector'
import { Table } from '@/kit/Table'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { PresetSalesPerson, RankRow } from '@/services/apis/types'
import { push } from '@/services/context'
import { omega } from '@/services/omega'
import { useStore } from '@/services/store'

const periods = [
  { label: '昨天', value: 'YESTERDAY' },
  { label: '本周', value: 'THIS_WEEK' },
  { label: '本月', value: 'THIS_MONTH' },
]

type Preset = { initBds: PresetSalesPerson[] }

/** Where the records of a kind are listed. */
const lists = {
  VISIT: (preset: Preset, isManager: boolean) =>
    push('/lead/list', { role: isManager ? 'manager' : 'bd', ...preset }),
  CUSTOMER: (preset: Preset) => push('/customer', preset),
  PROJECT: (preset: Preset) => push('/project/list', preset),
  CLUE: (preset: Preset) => push('/clue', preset),
  BUSINESS: (preset: Preset) => push('/business', preset),
}

export type RankListType = keyof typeof lists

export function RankListTabView({ rankListType }: { rankListType: RankListType }) {
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { checkPermission } = useAuth()
  const [timeRange, setTimeRange] = useState('YESTERDAY')
  const { data, phase, refresh } = useRequest(Apis.rank.list, {
    query: { storeId, merchantId, timeRange, rankListType },
    refreshOnWindowFocus: true,
  })

  const openRecords = ({ salesBdId: id, salesBdName: name }: RankRow) => {
    omega.onEvent('rizad_crm_rank_list_row_ck', { rankListType })
    void lists[rankListType](
      { initBds: [{ id, name, label: name }] },
      checkPermission('CRM_MARKETING_LEAD_MANAGER'),
    )
  }

  return (
    <View style="flex-1">
      <View style="pa-12">
        <Selector
          appearance="button"
          aria-label="时间"
          options={periods}
          value={timeRange}
          onChange={({ value }) => setTimeRange(value)}
        />
      </View>
      {data === undefined ? (
        <EmptyStatus phase={phase} retry={refresh} />
      ) : (
        <ScrollArea style="flex-1">
          <Table
            headerTips={
              rankListType === 'CLUE'
                ? '注：线索统计以创建时间为依据，存在线索已转化为商机的情况。'
                : undefined
            }
            columns={[
              { title: '职位', render: 'roleName' },
              { title: '姓名', render: 'salesBdName' },
              { title: '新增数', render: 'count', align: 'center' },
              { render: () => <Chevron />, width: 40, align: 'right' },
            ]}
            data={data}
            onRowPress={openRecords}
          />
        </ScrollArea>
      )}
    </View>
  )
}
