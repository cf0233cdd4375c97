import { useEffect } from 'react'
import type { RefObject } from 'react'
import { DataForm } from '@/kit/form/DataForm'
import type { FormButton, FormDescription } from '@/kit/form/DataForm'
import type { FormHandle } from '@/kit/form/types'
import type { BusinessRecord } from '@/services/apis/types'
import type { FormRules } from './createRules'
import type { Values } from './values'

type Props = {
  ref: RefObject<FormHandle<Values> | null>
  description: FormDescription
  rules: FormRules
  record: BusinessRecord
  /** Values beside the record that the conditions in the server's form description can use. */
  params: object
  buttons: FormButton[]
}

/** What is agreed with a customer about excavators, in an intention or in the contract that came of it. */
export function IntentionTerms({ ref, description, rules, record, params, buttons }: Props) {
  useEffect(() => rules.stop, [rules])
  return (
    <DataForm<object, { data?: BusinessRecord }, Values>
      ref={ref}
      injections={params}
      data={{
        ...description,
        onLoad({ common, setButtons }) {
          common.data = record
          if (ref.current) rules.start(ref.current)
          setButtons(buttons)
        },
        onValuesChange: ({ name }) => rules.change(name),
      }}
    />
  )
}
