import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, useSyncExternalStore } from 'react'
import type { ReactNode, Ref } from 'react'
import { showFailure } from '@/services/overlays'
import { Button } from '../Button'
import { css } from '../css'
import type { StylePart } from '../css'
import { Footer } from '../Footer'
import { plainText } from '../shared/plainText'
import { ScrollArea } from '../ScrollArea'
import type { ScrollAreaHandle, ScrollAreaProps } from '../ScrollArea'
import { View } from '../View'
import { createFormEngine } from './engine'
import type { Change, Failure } from './engine'
import { formKind } from './formKinds'
import './fieldTypes'
import { FormFields } from './FormFields'
import type { FormChange, FormField, FormHandle, FormValues } from './types'
import { useIsStillFocused } from '../hooks/useFocus'
import { useSingleFlight } from '../hooks/useSingleFlight'

export type FormProps<Values extends object = FormValues> = {
  ref?: Ref<FormHandle<Values>>
  /** Read once, when the form is first shown: afterwards `setConfigs` changes single fields. */
  fields: readonly FormField[]
  initialValues?: Partial<Values> | null
  /** As a function it is asked again after every change of values or settings. */
  disabled?: boolean | (() => boolean)
  /** Once, when the form is ready. Until it has settled the form cannot be submitted. */
  onLoad?: () => unknown
  /** After every change that the user made. Its failure is toasted, as that of the other handlers. */
  onValuesChange?: (change: FormChange<Values>) => unknown
  /** After every shown field has passed. Without it there is no submit button. */
  onSubmit?: (event: { values: Values }) => unknown
  submitText?: string
  scrollProps?: Omit<ScrollAreaProps, 'ref' | 'children'>
  /** Above the first card, scrolling with the form. */
  prepend?: ReactNode
  /** Below the last card, scrolling with the form. */
  children?: ReactNode
  /** In the submit button's place. */
  footer?: ReactNode
  style?: StylePart
}

/** The message that tells a failure: empty when the item has shown one of its own. */
function describe({ label, message }: Failure) {
  const name = plainText(label as ReactNode)
  return name && message ? `${name}：${message}` : message
}

function report({ name, value, values, data }: Change): FormChange {
  const items = Array.isArray(data) ? data : data == null ? [] : [data]
  return { name, value, values, item: items.at(-1), items }
}

/** The form whose rules take {value, values}; it fills the screen below the header and scrolls by itself. */
export function Form<Values extends object = FormValues>({
  ref,
  fields,
  initialValues,
  disabled = false,
  onLoad,
  onValuesChange,
  onSubmit,
  submitText = '提交',
  scrollProps,
  prepend,
  children,
  footer,
  style,
}: FormProps<Values>) {
  const [engine] = useState(() => createFormEngine(fields, { ...initialValues }, formKind))
  const [isLoading, setIsLoading] = useState(Boolean(onLoad))
  const scrollRef = useRef<ScrollAreaHandle>(null)
  const guarded = useSingleFlight()
  const isLocked = useSyncExternalStore(engine.subscribe, () =>
    typeof disabled === 'function' ? disabled() : disabled,
  )

  const change = useEffectEvent(async (made: Change) => onValuesChange?.(report(made) as FormChange<Values>))
  // Failures of `onValuesChange` and `onLoad` are toasted only while the user is still on the form.
  const isStillFocused = useIsStillFocused()
  const tell = useEffectEvent((error: unknown) => void (isStillFocused() && showFailure(error)))
  useEffect(() => engine.onChange((made) => void change(made).catch(tell)), [engine])

  const load = useEffectEvent(async () => onLoad?.())
  useEffect(() => {
    load()
      .catch(tell)
      .finally(() => setIsLoading(false))
  }, [])

  const validate = async (names?: string | string[]) => {
    const failure = engine.validate(typeof names === 'string' ? [names] : names)
    if (!failure) return { values: engine.readValues() as Values }
    setTimeout(failure.focus)
    throw new Error(describe(failure))
  }
  useImperativeHandle(ref, () => ({
    getValues: () => ({ ...engine.getValues() }) as Values,
    setValues: (given) => engine.setValues(given as FormValues),
    setConfigs: (configs) => engine.setConfigs(configs),
    validate,
  }))

  const submit = () => guarded(async () => onSubmit?.(await validate()))
  return (
    <View style={css('flex-auto', style)}>
      <ScrollArea {...scrollProps} ref={scrollRef} style={css('flex-auto', scrollProps?.style)}>
        {prepend}
        <FormFields engine={engine} disabled={isLocked} hasFormItems scrollRef={scrollRef} />
        {children}
      </ScrollArea>
      {footer}
      {onSubmit && !footer ? (
        <Footer>
          <Button size="xxl" disabled={isLoading} onPress={submit}>
            {submitText}
          </Button>
        </Footer>
      ) : null}
    </View>
  )
}
