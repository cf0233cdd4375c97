import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { readDraft } from './form/draft'
import { VisitQuestions } from './form/VisitQuestions'

/** A member of the sales staff writes down whom he visited, what for and what came of it. */
export default function LeadVisitForm(props: ScreenProps<'/visit/form'>) {
  const { navigation, route } = props
  const { role = 'bd' } = route.params ?? {}
  const { userInfo } = useStore().state
  const { data: start } = useRequest(readDraft, { query: { userId: userInfo.id } })
  useFocus(() => omega.onEvent('rizad_crm_lead_form_sw', { role }))

  const openRecords = () => {
    omega.onEvent('rizad_crm_lead_form_record_ck')
    navigation.push('/lead/list', { role, initialRouteName: 'VISIT' })
  }
  return (
    <Page>
      <Header
        title="新增跑动"
        Right={
          <Button type="flat" hitSlop={10} onPress={openRecords}>
            跑动记录
          </Button>
        }
      />
      <Banner noIcon>
        <Text style="text-600">记录人：</Text>
        {userInfo.name}
      </Banner>
      {start ? <VisitQuestions {...props} start={start} /> : null}
    </Page>
  )
}
