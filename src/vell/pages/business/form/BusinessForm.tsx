import { useEffect, useRef, useState } from 'react'
import { projectOf } from '@/components/business/opportunity/projectOf'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import type { ViewHandle } from '@/kit/View'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { buttonsFor, isLocked } from './buttons'
import { createRules } from './createRules'
import { fieldsOf, sections } from './fields'
import type { Owner } from './inquiries'
import { loadForm } from './loadForm'
import type { Loaded } from './loadForm'
import { useActions } from './useActions'
import { initialValues } from './values'
import type { Values } from './values'

type Props = ScreenProps<'/business/form'>

/** Makes an opportunity, completes one, copies one, or turns a lead into one. */
export default function BusinessForm(props: Props) {
  const { id, isCopy, fromClue, defaultValue, seen } = props.route.params ?? {}
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  // A lead's id names no opportunity yet. A copy asks with the id of its original.
  const owner = { storeId, merchantId, businessId: fromClue ? undefined : id }
  const { data, phase, refresh } = useRequest(loadForm, {
    query: { ...owner, id, isCopy, preset: defaultValue, seen },
  })
  useFocus(() => omega.onEvent('rizad_crm_business_form_sw', { type: isCopy ? 'add' : 'edit' }))

  return (
    <Page>
      <Header />
      {data ? (
        <LoadedForm {...props} owner={owner} loaded={data} />
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}

function LoadedForm({ owner, loaded, ...props }: Props & { owner: Owner; loaded: Loaded }) {
  const { isCopy, defaultValue } = props.route.params ?? {}
  const { record, customer, config, facts } = loaded
  const form = useRef<SchemaFormHandle<Values>>(null)
  const scrollArea = useRef<ScrollAreaHandle>(null)
  const [headings] = useState(() => sections.map(() => ({ current: null as ViewHandle | null })))
  const [rules] = useState(() => createRules(owner, loaded))
  const [fields] = useState(() => {
    const settings: Record<string, object | undefined> = rules.settings()
    const all = fieldsOf({
      headings,
      hasExemptions: Boolean(config.showLogisticsExemptionFlag),
      customer: customer ?? undefined,
      project: projectOf(record),
      // A copy has refit prices of its own, which can be saved only once it has an id.
      refit: isCopy ? { pendingPrices: facts.refit?.prices } : { businessId: owner.businessId },
    })
    return all.map((field) => ({ ...field, ...settings[field.name ?? ''] }))
  })
  useEffect(() => rules.stop, [rules])
  useEvent('refresh:business-form', () => void rules.refresh())

  const actions = useActions({
    ...props,
    owner,
    record,
    rules,
    form,
    modelPrices: isCopy ? facts.refit?.prices : undefined,
  })

  return (
    <>
      <ScrollArea
        ref={scrollArea}
        style="flex-1"
        locators={sections.map((label, index) => ({ label, ref: headings[index]!, offset: -200 }))}
      >
        <SchemaForm<Values>
          ref={form}
          scrollRef={scrollArea}
          fields={fields}
          initialValues={{ ...defaultValue, ...initialValues }}
          values={loaded.values}
          disabled={!isCopy && isLocked(record)}
          onLoaded={() => form.current && rules.start(form.current)}
          onValuesChange={(changed, _, data) => {
            for (const name of Object.keys(changed) as (keyof Values)[]) rules.change(name, data[name])
          }}
        />
      </ScrollArea>
      <Footer style="row">
        {buttonsFor(record, config, isCopy).map(({ action, text, type }) => (
          <Button key={action} size="xxl" type={type} style="flex-1" onPress={() => void actions[action]()}>
            {text}
          </Button>
        ))}
      </Footer>
    </>
  )
}
