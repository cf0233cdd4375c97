/*
 * Flattens the contents of a step into one list of fields for a single form. All contents share
 * the step's `checkAnswer`, and the index in the prefix keeps their values apart.
 */
import type { SchemaFormProps } from '@/kit/form/SchemaForm'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor } from '@/kit/form/types'
import { listOf } from '@/services/listOf'
import { answerFields } from './answerFields'
import type { CheckStep } from './types'

type Props = Omit<SchemaFormProps, 'fields'> & { item?: CheckStep | null; showCheckRule?: boolean }

/** An answer for each content of a step; their names start with the content's index: "0.value". */
export function OnContentFormList({ item, showCheckRule = false, ...props }: Props) {
  const fields = listOf(item?.checkContents).flatMap(
    ({ contentName, checkRule }, index): FieldDescriptor[] => {
      const [first, ...others] = answerFields(item?.checkAnswer, `${index}.`)
      // Without a field to fill, the content gets no group title either.
      if (!first) return []
      // `answerFields` builds new descriptors on each call, so the rule of one content does not
      // reach the others.
      if (showCheckRule && checkRule) Object.assign(first, { helpText: checkRule })
      return [{ type: 'group', name: String(index), title: contentName }, first, ...others]
    },
  )
  return <SchemaForm {...props} fields={fields} />
}
