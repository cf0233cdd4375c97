import { useRef, useState } from 'react'
import { valuesIn } from '@/components/business/filter/chosen'
import { FilterBar } from '@/components/business/filter/FilterBar'
import { staffFilter } from '@/components/business/filter/staffFilter'
import { useFilterValues } from '@/components/business/filter/useFilterValues'
import { useAuth } from '@/components/business/session/useAuth'
import { Figure } from '@/kit/Figure'
import { useRequest } from '@/kit/hooks/useRequest'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { EmptyStatus } from '@/kit/ListStatus'
import { Selector } from '@/kit/Selector'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { useStore } from '@/services/store'
import { askForPeriod } from './askForPeriod'
import { IndexCards } from './IndexCards'
import { awaitedIndexes, salesIndexes, selectedIndex, shownIndexes } from './salesIndexes'
import type { SalesRow, SalesType } from './salesIndexes'
import { CUSTOM, customPeriod, periodBefore, periodsFor } from './salesQuery'
import type { SalesQuery } from './salesQuery'

const start: SalesQuery = { timeRange: 'THIS_DAY' }
const firstPage = { page: 1, size: 10 }

const loadRecords = pagesOf<SalesRow, SalesQuery & { type: SalesType }>(({ type, ...query }) =>
  salesIndexes[type].load(query),
)

/** What the sales staff have added in a period, and the records behind each figure. */
export function SalesStatisticPanel() {
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { checkPermission } = useAuth()
  const list = useRef<ListHandle>(null)
  const [chosen, setChosen] = useState(start)
  const [query, follow] = useFilterValues(start)
  const [wanted, setWanted] = useState<SalesType>()
  const seesOthers = checkPermission('FILTER_BD')
  const staff = useRequest(Apis.customer.getSalesBdList, {
    query: { storeId, merchantId, canViewPlatformBd: true },
    manual: !seesOthers,
  })
  const { data, phase, refresh } = useRequest(Apis.dashboard.sales.stat, {
    query: { ...firstPage, ...query },
  })

  const change = (next: SalesQuery) => {
    setChosen(next)
    follow(next)
  }
  const choosePeriod = (timeRange: string) => {
    const { salesBdIds } = chosen
    if (timeRange === CUSTOM) {
      return askForPeriod((first, last) => change({ ...customPeriod(first, last), salesBdIds }))
    }
    if (timeRange !== chosen.timeRange) return change({ timeRange, salesBdIds })
    void refresh()
    list.current?.refresh()
  }

  const indexes = shownIndexes(data)
  const type = selectedIndex(indexes, wanted)
  const board = (
    <>
      {phase === 'loading' || data?.currentTime ? (
        <Text style="text-12 text-2 text-center mt-12">
          {'数据更新于: '}
          <Figure value={data?.currentTime} phase={phase} style="text-12 text-2" />
        </Text>
      ) : null}
      <IndexCards
        indexes={phase === 'loading' ? awaitedIndexes : indexes}
        phase={phase}
        selected={type ?? wanted}
        before={periodBefore(query)}
        onSelect={(chosenType) => {
          setWanted(chosenType)
          void refresh()
        }}
      />
      {type ? <Title style="mh-12 mt-12">{salesIndexes[type].title}</Title> : null}
    </>
  )

  return (
    <View style="flex-1">
      <View style="bg-white min-height-48">
        {seesOthers ? (
          <FilterBar
            configs={staffFilter('维护BD', staff)}
            alignLeft
            onChange={({ salesBdIds }) => change({ ...chosen, salesBdIds: valuesIn(salesBdIds, 'id') ?? [] })}
          />
        ) : null}
        <Selector
          appearance="badge"
          size="md"
          color="purple"
          aria-label="时间"
          options={periodsFor(chosen)}
          value={chosen.timeRange}
          style="absolute right-12 top-0 bottom-0 items-center mb-0 no-wrap"
          itemStyle="mb-0"
          onChange={({ value }) => choosePeriod(value)}
        />
      </View>
      {type ? (
        <List
          ref={list}
          query={{ ...query, type }}
          onRequest={loadRecords}
          onRefresh={refresh}
          ListHeaderComponent={board}
          keyExtractor={({ id }, index) => String(id ?? index)}
          renderItem={({ item, index }) => item.draw(index)}
        />
      ) : (
        <>
          {board}
          <EmptyStatus shape="cards" phase={phase} retry={refresh} />
        </>
      )}
    </View>
  )
}
