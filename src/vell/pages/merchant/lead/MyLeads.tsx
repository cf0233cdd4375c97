import { useEffect, useState } from 'react'
import { SCENE } from '@/components/business/shop/scenes'
import { hackRoute } from '@/components/business/session/actionRouter'
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { Empty } from '@/kit/Empty'
import { List } from '@/kit/List'
import { Text } from '@/kit/Text'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { LeadRecordItem, LeadRecordQuestion, Sparse } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { Farm } from '@/services/farm'
import { numberOf } from '@/services/numberOf'
import { useStore } from '@/services/store'
import { LeadRecordCard } from './LeadRecordCard'
import { SortButton } from './parts/SortButton'

const orders = [
  { label: '综合排序', value: 4 },
  { label: '通话时间由近到远', value: 1 },
  { label: '发布时间由近到远', value: 2 },
]

const modes = {
  taken: {
    point: 'sw',
    note: '以下来电号码均为隐私号码',
    scene: SCENE.RECORD_LIST,
    load: Apis.merchant.lead.record,
    query: { selectType: 4, methodVersion: 2 },
  },
  unanswered: {
    point: '7days_sw',
    note: '*以下均为虚拟号码，回拨后响应状态更新有3~5分钟延迟。',
    scene: SCENE.RECORD_7DAYS_LIST,
    load: Apis.merchant.lead.notAnswerRecord,
    query: { selectType: 3, methodVersion: 2, dayCounts: 7 },
  },
}

const plant = (point: string, method: string, params?: object) =>
  Farm.plant({ key: `vell_app_lead_record_${point}`, method, params })

type Request = PageRequest<LeadRecordItem, Sparse<LeadRecordQuestion>>
type Props = {
  /** All taken leads, or those of the last week whose customers have called in vain. */
  mode?: keyof typeof modes
  /** The storefront's tabs, one of which is the lead hall. */
  navigation?: Partial<Parameters<typeof hackRoute>[0]>
  onCount?: (count: number) => void
}

/** The leads that the merchant has taken. */
export function MyLeads({ mode = 'taken', navigation, onCount }: Props) {
  const { point, note, scene, load, query } = modes[mode]
  const [selectType, setSelectType] = useState(query.selectType)
  const { leadsCenterNum } = useStore().state.merchant ?? {}

  useEffect(() => plant(point, 'view'), [point])

  const request = async ({ page, query, setData, setHasMore }: Request) => {
    const reply = await load({ page, size: 10, ...query })
    setData(reply?.records)
    setHasMore(reply?.last === false)
    onCount?.(numberOf(reply?.totalElements))
  }
  const sort = (value: number) => {
    plant('sort_ck', 'click', { selectType: value })
    setSelectType(value)
  }
  const openHall = () => {
    plant('to_lead_list_ck', 'click')
    const hall = { pageName: '/merchant/lead/list' }
    if (navigation?.jumpTo) hackRoute({ jumpTo: navigation.jumpTo }, hall)
    else void navigate('/merchant/lead/list')
  }

  return (
    <>
      <View style="row items-center justify-between gap-8 ph-12 min-height-40">
        <Text style="flex-1 text-12 text-2">{note}</Text>
        {mode === 'taken' ? (
          <SortButton value={selectType} options={orders} onChange={({ value }) => sort(value)} />
        ) : null}
      </View>
      <List
        style="flex-1"
        query={{ ...query, selectType }}
        onRequest={request}
        reloadOn={['update:lead-record']}
        staysFresh
        keyExtractor={({ leadId }, index) => String(leadId ?? index)}
        renderItem={({ item }) => <LeadRecordCard data={item} scene={scene} />}
        ListEmptyComponent={
          <Empty>
            <Text style="text-2">暂时还没有线索~</Text>
            {numberOf(leadsCenterNum) ? (
              <Button type="flat" style="mt-8" hitSlop={12} onPress={openHall}>
                <Text>
                  去 <Text style="text-primary">线索大厅</Text> 看看新的线索
                </Text>
                <Chevron />
              </Button>
            ) : null}
          </Empty>
        }
      />
    </>
  )
}
