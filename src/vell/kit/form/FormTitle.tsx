import type { ReactNode } from 'react'
import { Node } from '../Node'
import { View } from '../View'

type FormTitleProps = {
  title?: ReactNode
  children?: ReactNode
  fieldProps?: { label?: ReactNode }
}

/** The heading of a card: a group's `title`, or a field of type "title". */
export function FormTitle({ title, children, fieldProps }: FormTitleProps) {
  return (
    <View role="heading" style="row items-center gap-8 pt-12 pb-4">
      <View style="width-4 height-16 rounded-2 bg-primary" />
      <Node style="text-16 text-500">{children ?? title ?? fieldProps?.label}</Node>
    </View>
  )
}
