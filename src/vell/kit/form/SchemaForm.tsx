import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react'
import type { ReactNode, Ref, RefObject } from 'react'
import { css } from '../css'
import type { ScrollAreaHandle } from '../ScrollArea'
import { View } from '../View'
import type { ViewProps } from '../View'
import { createFormEngine } from './engine'
import type { Change } from './engine'
import { schemaFormKind } from './formKinds'
import './fieldTypes'
import { FormFields } from './FormFields'
import type { FieldDescriptor, FormValues, SchemaFormHandle } from './types'

export type SchemaFormProps<Values extends object = FormValues> = Omit<ViewProps, 'ref'> & {
  ref?: Ref<SchemaFormHandle<Values>>
  /** Read once, when the form is first shown: afterwards `setFieldsConfig` changes single fields. */
  fields: readonly FieldDescriptor[]
  /** What the form goes back to when it is reset. */
  initialValues?: Partial<Values> | null
  /** What the form holds at first, besides `initialValues`. */
  values?: Partial<Values>
  disabled?: boolean
  /** Once, after the form has appeared. */
  onLoaded?: () => void
  /** After every change that the user made: the changed value, all values, the item's data and its label. */
  onValuesChange?: (changed: Partial<Values>, values: Values, data: FormValues, labels: FormValues) => void
  /** The scroll area round the form: a failing field is brought into sight. */
  scrollRef?: RefObject<ScrollAreaHandle | null>
  children?: ReactNode
}

/** The form whose rules take the bare value. */
export function SchemaForm<Values extends object = FormValues>({
  ref,
  fields,
  initialValues,
  values: given,
  disabled = false,
  onLoaded,
  onValuesChange,
  scrollRef,
  style,
  children,
  ...props
}: SchemaFormProps<Values>) {
  const [engine] = useState(() => createFormEngine(fields, { ...initialValues, ...given }, schemaFormKind))
  const values = () => ({ ...engine.getValues() }) as Values

  const report = useEffectEvent(({ name, value, values, data, label }: Change) =>
    onValuesChange?.(
      { [name]: value } as Partial<Values>,
      values as Values,
      { [name]: data },
      { [name]: label },
    ),
  )
  // A microtask later the change has been drawn, and the user has typed nothing that the handler could overwrite.
  useEffect(() => engine.onChange((change) => queueMicrotask(() => report(change))), [engine])

  const load = useEffectEvent(() => onLoaded?.())
  // An async handler gives a promise, which is no clean-up.
  useEffect(() => void load(), [])

  useImperativeHandle(ref, () => ({
    getFieldsValue: () => [values()],
    setFieldsValue: (given) => engine.setValues(given as FormValues),
    resetFields: () => engine.replaceValues({ ...initialValues }),
    setFieldsConfig: (configs) => engine.setConfigs(configs),
    async validateFields() {
      const failure = engine.validate()
      if (!failure) return [values()]
      setTimeout(failure.focus)
      throw new Error('')
    },
  }))

  return (
    <View {...props} style={css(style)}>
      <FormFields engine={engine} disabled={disabled} hasFormItems={false} scrollRef={scrollRef} />
      {children}
    </View>
  )
}
