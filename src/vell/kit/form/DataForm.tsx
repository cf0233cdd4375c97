import { useState } from 'react'
import type { ReactNode, Ref } from 'react'
import { Button } from '../Button'
import type { ButtonProps } from '../Button'
import { Footer } from '../Footer'
import { RecordButton } from '../RecordButton'
import { readCondition } from './formKinds'
import { Form } from './Form'
import type { FormChange, FormField, FormHandle, FormValues } from './types'
import { useSingleFlight } from '../hooks/useSingleFlight'

export type FormButton = {
  children: ReactNode
  /** "tertiary" for a step that is not the main one. */
  type?: ButtonProps['type']
  /** Sends something about the record that the form shows, which has to be the newest. */
  waits?: boolean
  onPress?: () => unknown
}

/** What every handler receives: the services that the screen injects, and these. */
export type DataFormContext<Injections, Common> = Injections & {
  /** One record for as long as the form is mounted; the handlers keep there what they share. */
  common: Common
  /** Replaces the buttons under the form. */
  setButtons(buttons: FormButton[]): void
}

export type FormDescription<
  Injections = object,
  Common = Record<string, unknown>,
  Values extends object = FormValues,
> = {
  fields?: readonly FormField[]
  /** Locks the whole form while it holds; a server's expression calls the context `event`. */
  disabled?: boolean | string | ((context: DataFormContext<Injections, Common>) => unknown)
  onLoad?: (context: DataFormContext<Injections, Common>) => unknown
  onValuesChange?: (change: DataFormContext<Injections, Common> & FormChange<Values>) => unknown
}

export type DataFormProps<Injections, Common, Values extends object> = {
  ref?: Ref<FormHandle<Values>>
  injections: Injections
  /** See `describeForm` for a description that a server sends. Its fields are read once. */
  data: FormDescription<Injections, Common, Values>
}

/** A form made from a description: its handlers do the loading, the dependencies and the buttons. */
export function DataForm<
  Injections extends object,
  Common extends object = Record<string, unknown>,
  Values extends object = FormValues,
>({ ref, injections, data }: DataFormProps<Injections, Common, Values>) {
  const [common] = useState(() => ({}) as Common)
  const [buttons, setButtons] = useState<FormButton[]>([])
  const guarded = useSingleFlight()
  const context = { ...injections, common, setButtons }

  const footer = buttons.length ? (
    <Footer style="row">
      {buttons.map(({ children, type, waits, onPress }, index) => {
        const ActionButton = waits ? RecordButton : Button
        return (
          <ActionButton key={index} size="xxl" type={type} onPress={() => guarded(() => onPress?.())}>
            {children}
          </ActionButton>
        )
      })}
    </Footer>
  ) : null

  return (
    <Form
      ref={ref}
      fields={data.fields ?? []}
      disabled={() => Boolean(readCondition(data.disabled, context, false))}
      onLoad={() => data.onLoad?.(context)}
      onValuesChange={(change) => data.onValuesChange?.({ ...context, ...change })}
      footer={footer}
    />
  )
}
