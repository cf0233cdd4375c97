import { useEffect } from 'react'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { Page } from '@/kit/Page'
import { Tabs } from '@/kit/Tabs'
import { View } from '@/kit/View'
import { LeadHall, MyLeads, TakeOrderEntry } from '@/pages/merchant'
import { plant } from '../cards/plant'
import type { TabScreenProps } from '../tabs/BottomTabs'
import { showTab } from '../tabs/showTab'

const tabs = [
  { name: 'LeadsList', title: '线索大厅' },
  { name: 'LeadsRecord', title: '我的线索' },
]

/** The customers on offer, and those that the merchant has taken. */
export default function StorefrontLeads({ navigation, route }: TabScreenProps) {
  const params = route.params as { tab?: unknown } | undefined
  const wanted = tabs.find(({ name }) => name === params?.tab)?.name
  useFocus(() => plant('leads_tab_sw', 'view'))

  // Other screens can open one of the two tabs, also while the other one shows.
  useEffect(() => {
    if (wanted) void showTab(wanted, navigation)
  }, [wanted, params, navigation])

  return (
    <Page>
      <Header mode="safeArea" />
      <View style="flex-1">
        <View style="absolute top-0 left-0 right-0 height-44 bg-white" />
        <Tabs
          data={tabs}
          initialRouteName={wanted}
          screenOptions={{ animationEnabled: false }}
          tabBarStyle="mh-64 border-bottom-0"
          renderPanel={({ item }) =>
            item.name === 'LeadsList' ? <LeadHall /> : <MyLeads navigation={navigation} />
          }
        />
        <TakeOrderEntry style="absolute top-6 right-16 z-9" />
      </View>
    </Page>
  )
}
