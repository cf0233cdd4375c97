import { Field } from '@/kit/Field'
import type { FieldProps } from '@/kit/Field'
import { Text } from '@/kit/Text'

type Props = { fieldProps?: FieldProps; children?: string }

/** The heading of a part of the transfer form. */
export const FormTransferTitle = ({ fieldProps, children }: Props) => (
  <Field {...fieldProps}>
    <>
      <Text role="heading" style="text-16 text-500">
        {children}
      </Text>
    </>
  </Field>
)
