import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { Page } from '@/kit/Page'
import { Tabs } from '@/kit/Tabs'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { LeadListTabView } from './LeadListTabView'

const tabs = [
  { title: '陪访', name: 'AC_VISIT' },
  { title: '跑动', name: 'VISIT' },
] as const

/** The visits that were recorded; a manager also sees those on which somebody went along. */
export default function LeadVisitList({ route }: ScreenProps<'/lead/list'>) {
  const { role, initialRouteName = 'VISIT', ...preset } = route.params ?? {}
  useFocus(() => omega.onEvent('rizad_crm_lead_list_sw', { role }))

  return (
    <Page>
      <Header title={role === 'bd' ? '跑动记录' : '跑动管理'} />
      {role === 'manager' ? (
        <Tabs
          data={tabs}
          initialRouteName={initialRouteName}
          renderPanel={({ item }) => <LeadListTabView visitType={item.name} {...preset} />}
        />
      ) : (
        <LeadListTabView visitType="VISIT" {...preset} />
      )}
    </Page>
  )
}
