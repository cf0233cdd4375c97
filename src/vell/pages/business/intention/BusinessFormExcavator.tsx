import { useRef, useState } from 'react'
import type { FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useEvent, useEvents } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { buttonsFor } from './buttons'
import { createRules } from './createRules'
import { IntentionTerms } from './IntentionTerms'
import { loadIntention } from './loadForm'
import type { LoadedIntention } from './loadForm'
import { useActions } from './useActions'
import type { Values } from './values'

type Props = ScreenProps<'/business/form'>

/** What a customer of excavators intends to lease: made, completed, approved, looked at, and turned into an order. */
export default function BusinessFormExcavator(props: Props) {
  const { id, isCopy, readOnly, isDetail, defaultValue: preset } = props.route.params ?? {}
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const query = { storeId, merchantId, id, isCopy, readOnly, preset }
  const { data, askedAt, phase, refresh, renew } = useRequest(loadIntention, { query })
  useFocus(() => omega.onEvent('rizad_crm_business_form_sw', { type: isCopy ? 'add' : 'edit' }))

  return (
    <Page>
      <Header title={readOnly || isDetail ? '详细信息' : '填写租赁意向'} />
      {data ? (
        // Terms and buttons are the record's: with each answer they begin anew.
        <LoadedForm key={askedAt} {...props} loaded={data} renew={renew} />
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}

type LoadedProps = Props & { loaded: LoadedIntention; renew: () => unknown }

function LoadedForm({ loaded, renew, ...props }: LoadedProps) {
  const { id, isCopy, fromClue, readOnly } = props.route.params ?? {}
  const { description, record, owner, isLocked, start } = loaded
  const form = useRef<FormHandle<Values>>(null)
  const [rules] = useState(() => createRules(owner, start))
  const actions = useActions({ ...props, form, rules, owner, record })

  // Only a locked form is loaded again: in an open one, what was typed would be lost.
  useEvent('refresh:detail', () => isLocked && void renew())
  useEvents(
    ['refresh:business-form', 'refresh:business-form-sign-subject'],
    () => void (isLocked ? renew() : rules.refresh()),
  )

  const status = isCopy ? undefined : record.status
  return (
    <IntentionTerms
      ref={form}
      description={{ disabled: isLocked, ...description }}
      rules={rules}
      record={record}
      params={{ id, isCopy, fromClue, readOnly, isAdd: id == null }}
      buttons={buttonsFor(status, readOnly).map(({ action, text, ...look }) => ({
        ...look,
        children: text,
        onPress: actions[action],
      }))}
    />
  )
}
