import { useAuth } from '@/components/business/session/useAuth'
import { useFocus } from '@/kit/hooks/useFocus'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { PressBox } from '@/kit/PressBox'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { omega } from '@/services/omega'
import { openTarget } from '@/services/openTarget'
import { useStore } from '@/services/store'
import { targetOf, workbenchMenu, type Entry } from './workbenchMenu'

/** What the user may work on outside of the other tabs. */
export default function Workbench() {
  const { permissions, userExtra } = useStore().state
  const { checkAuthority } = useAuth()
  useFocus(() => omega.onEvent('rizad_crm_home_sw'))

  const open = (entry: Entry) => {
    if (entry.event) omega.onEvent(entry.event)
    const [pageName, params] =
      targetOf(entry, { userExtra, can: (code) => Boolean(checkAuthority(code)) }) ?? []
    void openTarget({ pageName }, { params })
  }

  return (
    <Page>
      <Header Left={null} />
      <ScrollArea style="flex-1">
        {workbenchMenu(permissions).map(({ title, entries }) => (
          <Card key={title} style="ph-0 pb-4">
            <Text role="heading" style="text-16 text-500 ph-12 mb-8">
              {title}
            </Text>
            <View style="row wrap">
              {entries.map((entry) => (
                <PressBox
                  key={entry.code}
                  throttleTime={500}
                  onPress={entry.target && (() => open(entry))}
                  style="width-25% items-center pv-12"
                >
                  <entry.Icon width={48} height={48} />
                  <Text numberOfLines={1} style="text-12 text-1 mt-8">
                    {entry.name}
                  </Text>
                </PressBox>
              ))}
            </View>
          </Card>
        ))}
      </ScrollArea>
    </Page>
  )
}
