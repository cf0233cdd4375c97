import type { ReactNode } from 'react'
import { Title } from '../Title'

type FormTitleProps = {
  title?: ReactNode
  children?: ReactNode
  fieldProps?: { label?: ReactNode }
}

/** The heading of a card: a group's `title`, or a field of type "title". */
export const FormTitle = ({ title, children, fieldProps }: FormTitleProps) => (
  <Title role="heading" style="pt-12 pb-4">
    {children ?? title ?? fieldProps?.label}
  </Title>
)
