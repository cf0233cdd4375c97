import type { ReactNode } from 'react'
import { Field } from '@/kit/Field'
import type { FieldProps } from '@/kit/Field'
import { Node } from '@/kit/Node'

type Props = { fieldProps?: FieldProps; children?: ReactNode | (() => ReactNode) }

/** Free content in a form. */
export const FormCustom = ({ fieldProps, children }: Props) => (
  <Field {...fieldProps}>
    <>
      <Node>{typeof children === 'function' ? children() : children}</Node>
    </>
  </Field>
)
