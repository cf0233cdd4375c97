import { AddButton } from '@/components/business/fields/AddButton'
import { useAuth } from '@/components/business/session/useAuth'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { Tabs } from '@/kit/Tabs'
import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { quietly } from '@/services/quietly'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { BusinessListTab } from './BusinessListTab'
import { lists } from './lists'

type Owner = { storeId?: Id | null; merchantId?: Id | null }

/** Asked quietly: without an answer only the button for new opportunities is missing. */
const loadConfig = (query: Owner) => quietly(Apis.business.config(query))

/** All opportunities of the store, by their state. */
export default function BusinessList({ navigation, route, kind = 'standard' }: ScreenProps<'/business'>) {
  const { title, add, tabs, scope } = lists[kind]
  const isStandard = kind === 'standard'
  const { checkAuthority } = useAuth()
  const { storeId, merchantId } = useStore().state.userExtra ?? {}

  const counts = useRequest(Apis.business.statusCount, {
    query: { storeId, merchantId, ...scope },
    reloadOn: ['refresh:count', 'refresh:list', 'H5_REFRESH_APPROVAL_LIST'],
  })
  // Old counts beside new lists would be wrong.
  const known = counts.isOutdated ? [] : listOf(counts.data)
  const config = useRequest(loadConfig, {
    query: { storeId, merchantId },
    manual: !isStandard,
    refreshOnWindowFocus: true,
  })
  useFocus(() => {
    if (isStandard) omega.onEvent('rizad_crm_chance_list_sw')
  })
  const canAdd = isStandard ? config.data?.addBusinessFlag : checkAuthority('BUSINESS_ADD')

  return (
    <Page>
      <Header
        title={title}
        Right={canAdd ? <AddButton label={add} onPress={() => navigation.push('/business/form')} /> : null}
      />
      <Tabs
        data={tabs.map(([status, label]) => ({
          name: status,
          title: label,
          append: known.find((row) => row.status === status)?.count,
        }))}
        renderPanel={({ item }) => (
          <BusinessListTab kind={kind} status={item.name} initBds={route.params?.initBds} />
        )}
      />
    </Page>
  )
}
