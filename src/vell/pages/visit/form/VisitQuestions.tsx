import { useEffect, useRef, useState } from 'react'
import { useAuth } from '@/components/business/session/useAuth'
import { useVisited } from '@/components/business/visit/useVisited'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { SchemaFormHandle } from '@/kit/form/types'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import type { Answers } from './answers'
import { createRules } from './createRules'
import { keepDraft } from './draft'
import { fieldsOf } from './fields'
import { useVisitSubmit } from './useVisitSubmit'

const objectOf = ({ visitObjectType, visitObjectId }: Answers) => ({ visitObjectType, visitObjectId })

/** The questions, the place and the button, from what was answered before. */
export function VisitQuestions({ start, ...props }: ScreenProps<'/visit/form'> & { start: Answers }) {
  const isExperimental = props.route.params?.experimental === true
  const { checkAuthority } = useAuth()
  const offersSites = Boolean(checkAuthority('VISIT_PROJECT') ?? checkAuthority('VISIT_PROJECT_EXPERIMENTAL'))
  const form = useRef<SchemaFormHandle<Answers>>(null)
  const scrollArea = useRef<ScrollAreaHandle>(null)
  const [rules] = useState(() => createRules(start))
  const [fields] = useState(() => fieldsOf({ offersSites, isExperimental, read: rules.read }))

  const [object, setObject] = useState(() => objectOf(start))
  const { customer, renderLocation, checkIn } = useVisited(object)
  useEffect(() => rules.meet(customer), [rules, customer])

  const { submit, isSent } = useVisitSubmit({ ...props, form, checkIn })

  const note = ({ visitObjectType, purpose }: Answers, name: string) => {
    if (name === 'visitObjectType') {
      omega.onEvent('rizad_crm_lead_form_object_type_ck', { objectType: visitObjectType })
    }
    if (name === 'purpose') {
      omega.onEvent('rizad_crm_lead_form_purpose_select', { categoryCode: '', purposeCode: purpose })
    }
  }
  const change = (name: keyof Answers, label: unknown) => {
    if (isSent()) return
    rules.change(name, label)
    const answers = rules.read()
    setObject(objectOf(answers))
    note(answers, name)
    // Saved at once, since the phone may end the app while the camera is open.
    void keepDraft(answers)
  }
  const begin = () => {
    rules.start(form.current)
    if (start.visitObjectType) note(start, 'visitObjectType')
    if (start.purpose) note(start, 'purpose')
  }

  return (
    <>
      <ScrollArea ref={scrollArea} style="flex-1" contentContainerStyle="pb-12">
        <SchemaForm<Answers>
          ref={form}
          scrollRef={scrollArea}
          fields={fields}
          initialValues={start}
          onLoaded={begin}
          onValuesChange={(changed, _, __, labels) => {
            for (const name of Object.keys(changed) as (keyof Answers)[]) change(name, labels[name])
          }}
        />
        {renderLocation()}
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => void submit()}>
          提交
        </Button>
      </Footer>
    </>
  )
}
