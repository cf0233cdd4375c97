import { Field } from '@/kit/Field'
import { DeviceTags } from '../DeviceTags'
import type { FormItemProps } from '../FormItem'

/** What is special about a machine that a notice asks for. */
export const FormDistributionTags = ({ value, fieldProps }: FormItemProps<string[]>) => (
  <Field {...fieldProps}>
    <>
      <DeviceTags data={value} />
    </>
  </Field>
)
