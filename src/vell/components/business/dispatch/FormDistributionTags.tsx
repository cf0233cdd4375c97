import { Field } from '@/kit/Field'
import { DeviceTags } from '../machine/DeviceTags'
import type { FormItemProps } from '../fields/FormItem'

/** What is special about a machine that a notice asks for. */
export const FormDistributionTags = ({ value, fieldProps }: FormItemProps<string[]>) => (
  <Field {...fieldProps}>
    <>
      <DeviceTags data={value} />
    </>
  </Field>
)
