import { useEffect } from 'react'
import type { RefObject } from 'react'
import type { SchemaFormHandle } from '@/kit/form/types'

type Handle<Values extends object> = SchemaFormHandle<Values>

/** Keeps a form's fields as the screen around it says, whenever that changes. */
export function useFieldsConfig<Values extends object>(
  form: RefObject<Handle<Values> | null>,
  configs: Parameters<Handle<Values>['setFieldsConfig']>[0],
) {
  useEffect(() => form.current?.setFieldsConfig(configs), [form, configs])
}
