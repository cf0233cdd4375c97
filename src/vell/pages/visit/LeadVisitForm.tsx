import { VisitHead } from '@/components/business/visit/VisitHead'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { readDraft } from './form/draft'
import { VisitQuestions } from './form/VisitQuestions'

/** A member of the sales staff writes down whom he visited, what for and what came of it. */
export default function LeadVisitForm(props: ScreenProps<'/visit/form'>) {
  const { role = 'bd' } = props.route.params ?? {}
  const { data: start } = useRequest(readDraft)
  useFocus(() => omega.onEvent('rizad_crm_lead_form_sw', { role }))

  return (
    <Page>
      <VisitHead visitType="VISIT" role={role} />
      {start ? <VisitQuestions {...props} start={start} /> : null}
    </Page>
  )
}
