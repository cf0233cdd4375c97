/*
 * Builds one form from an untitled group and the answer's fields, whose names have no prefix, such
 * as "value".
 */
import type { SchemaFormProps } from '@/kit/form/SchemaForm'
import { SchemaForm } from '@/kit/form/SchemaForm'
import { answerFields } from './answerFields'
import type { CheckStep } from './types'

type Props = Omit<SchemaFormProps, 'fields'> & { item?: CheckStep | null }

/** One answer for a whole step. */
export const OnItemForm = ({ item, ...props }: Props) => (
  <SchemaForm {...props} fields={[{ type: 'group' }, ...answerFields(item?.checkAnswer)]} />
)
