import type { SchemaFormHandle } from '@/kit/form/types'
import type { CustomerRecord } from '@/services/apis/types'
import type { Answers } from './answers'
import { effects } from './rules'
import { settingsOf } from './settings'

type Form = SchemaFormHandle<Answers>

/** Keeps the form's fields in step with one another. */
export function createRules(start: Answers) {
  let form: Form | undefined
  /** The answers as they were when the rules last ran. */
  let seen = start
  let customer: CustomerRecord | null | undefined

  const read = () => form?.getFieldsValue()[0] ?? seen
  const draw = () => form?.setFieldsConfig(settingsOf(seen, customer))

  return {
    read,

    start(handle: Form | null) {
      form = handle ?? undefined
      draw()
    },

    /** Takes over the record of the visited customer; undefined when there is none any more. */
    meet(next: CustomerRecord | null | undefined) {
      customer = next
      draw()
    },

    /** Follows up a change by the user. */
    change(name: keyof Answers, label: unknown) {
      const answers = read()
      form?.setFieldsValue({
        ...effects[name]?.(answers, seen),
        ...(name === 'purpose' && { purposeName: String(label ?? '') }),
      })
      seen = read()
      draw()
    },
  }
}
