import { useState } from 'react'
import type { ReactNode } from 'react'
import { valuesIn } from '@/components/business/filter/chosen'
import { FilterBar } from '@/components/business/filter/FilterBar'
import type { StaffFilters } from '@/components/business/filter/staffFilter'
import { useFilterValues } from '@/components/business/filter/useFilterValues'
import { List } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ReceivableRecord } from '@/services/apis/types'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { useStaffFilter } from '../parts/useStaffFilter'
import { ChosenProjects } from './ChosenProjects'
import { ProjectCard } from './ProjectCard'
import { ProjectCardCheckbox } from './ProjectCardCheckbox'
import { ProjectCardCustomer } from './ProjectCardCustomer'
import { keyOf } from './chosen'
import { firstSort, receivableQuery } from './receivableQuery'
import { SortBar } from './SortBar'

const { projectPage, projectPageExc } = Apis.projectBilling

/** The store's projects, and for excavators what is owed by customer and by project. */
const views = {
  store: { load: projectPage, placeholder: '输入工程/承租方名称查询', isPerCustomer: false, scope: {} },
  customers: {
    load: projectPageExc,
    placeholder: '搜索承租方名称',
    isPerCustomer: true,
    scope: { statisticsType: 2, sortCharging: null, sortOverdueAmount: null },
  },
  projects: {
    load: projectPageExc,
    placeholder: '搜索工程、承租方名称',
    isPerCustomer: false,
    scope: { statisticsType: 1 },
  },
}

type Props = ScreenProps<'/project-billing/project-list'> & {
  view: keyof typeof views
  /** Switches from the list of customers to that of projects. */
  showProjects?: () => void
}

/** A list of receivables, where also projects are chosen for a fund that came in. */
export function ReceivableView({ navigation, route, view, showProjects }: Props) {
  const { load, placeholder, isPerCustomer, scope } = views[view]
  const { type, unlinkedData, initKeyword, lessorSubjectId } = route.params ?? {}
  const isLinking = type === 'LINK_AMOUNT'
  const { userExtra, isExcavatorAccount } = useStore().state
  const [chosen, setChosen] = useState<ReceivableRecord[]>([])

  const configs = useStaffFilter()
  const [start] = useState<StaffFilters>({ keyword: { value: initKeyword ?? '' } })
  const [filters, follow] = useFilterValues(start)
  // The chosen sort, and the filters (`over`) at that time: filters that changed later are the last thing touched.
  const [sorted, setSorted] = useState({ sort: firstSort(isExcavatorAccount, isLinking), over: {} })
  const last = sorted.over === filters ? 'sort' : filters === start ? 'nothing' : 'filter'

  const link = () => {
    if (!chosen.length || !unlinkedData) return Toast.show('请选择工程关联本笔资金')
    navigation.navigate('/project-billing/link-amount', { checkedList: chosen, unlinkedData })
  }

  const card = (data: ReceivableRecord): ReactNode => {
    if (isPerCustomer) {
      // A fund goes to single projects.
      const onOpen = isLinking ? showProjects : undefined
      return <ProjectCardCustomer data={data} navigation={navigation} onOpen={onOpen} />
    }
    return isLinking ? (
      <ProjectCardCheckbox data={data} checkedList={chosen} setCheckedList={setChosen} />
    ) : (
      <ProjectCard data={data} navigation={navigation} />
    )
  }

  return (
    <View style="flex-1">
      <FilterBar
        searchable
        placeholder={placeholder}
        configs={configs}
        defaultValue={start}
        onChange={follow}
      />
      {isPerCustomer ? null : (
        <SortBar
          sort={sorted.sort}
          isExcavator={isExcavatorAccount}
          onChange={(sort) => setSorted({ sort, over: filters })}
        />
      )}
      {isLinking ? <Text style="text-12 text-2 text-center mt-12">请选择工程关联本笔资金</Text> : null}
      <View style="flex-1">
        <List
          query={{
            merchantSignSubjectId: lessorSubjectId ?? (view === 'store' ? undefined : null),
            bizGroup: userExtra?.bizGroupCode,
            bizType: userExtra?.bizTypeCode,
            ...receivableQuery({
              keyword: filters.keyword?.value,
              salesBdIds: valuesIn(filters.salesBdIds, 'id'),
              sort: sorted.sort,
              last,
            }),
            ...scope,
          }}
          onRequest={pagesOf(load)}
          // Money comes in, and fees change, on the platform's pages.
          reloadOn={['refresh:project-billing-list']}
          // The merchant may bill one project under several companies, each with a row of its own.
          keyExtractor={(record) => `${keyOf(record)}&${record.merchantSignSubjectId}`}
          renderItem={({ item }) => card(item)}
        />
      </View>
      {isLinking ? <ChosenProjects chosen={chosen} onChange={setChosen} onLink={link} /> : null}
    </View>
  )
}
