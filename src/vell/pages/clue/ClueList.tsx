import { AddButton } from '@/components/business/fields/AddButton'
import { Authenticator } from '@/components/business/session/Authenticator'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { Tabs } from '@/kit/Tabs'
import { Apis } from '@/services/apis'
import type { ClueStatus } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { ClueListTab } from './ClueListTab'

const tabs: { title: string; status: ClueStatus }[] = [
  { title: '待转化', status: 'WAIT_CONVERT' },
  { title: '已过期', status: 'EXPIRED' },
  { title: '已战败', status: 'DEFEAT' },
]

/** The store's leads, by how they stand. */
export default function ClueList({ navigation, route }: ScreenProps<'/clue'>) {
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const counts = useRequest(Apis.clue.statusCount, {
    query: { storeId, merchantId },
    reloadOn: ['refresh:list', 'refresh:count'],
    isBeside: true,
  })
  useFocus(() => omega.onEvent('rizad_crm_trace_list_sw'))
  // Old counts beside new lists would be wrong.
  const known = counts.isOutdated ? [] : listOf(counts.data)
  const countOf = (code: ClueStatus) => known.find(({ status }) => status === code)?.count

  return (
    <Page>
      <Header
        Right={
          route.params?.readOnly ? undefined : (
            <Authenticator code="CLUE_ADD">
              <AddButton label="新增线索" onPress={() => navigation.push('/clue/form')} />
            </Authenticator>
          )
        }
      />
      <Tabs
        data={tabs.map(({ title, status }) => ({
          title,
          append: countOf(status),
          component: ClueListTab,
          params: { status, ...route.params },
        }))}
      />
    </Page>
  )
}
