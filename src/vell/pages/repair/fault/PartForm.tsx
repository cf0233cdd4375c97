import { useRef, useState } from 'react'
import type { ReactNode, RefObject } from 'react'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor, FormValues, SchemaFormHandle } from '@/kit/form/types'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import type { OptionText, RepairPartLine } from '@/services/apis/types'
import { withPlainAmounts } from '@/services/money'
import { numberOf } from '@/services/numberOf'
import type { ScreenNavigation } from '@/services/routes'
import type { PartToDescribe } from '../routes'

export type PartFormHandle = SchemaFormHandle<PartToDescribe>

/** Where the forms of stores and excavator merchants differ. */
export type PartKind = {
  /** How a new line starts. */
  defaults: PartToDescribe
  /** The ways to repair a part with this fault: a missing one can't be mended. */
  waysFor: (errType: PartToDescribe['errType']) => object[]
  /** The text that goes with a value. */
  describe: (label: unknown, value: unknown) => OptionText
  /** The members that stay empty in a line that is only charged for. */
  untold: RepairPartLine
}

type Props = {
  kind: PartKind
  part: PartToDescribe
  fieldsOf: (part: PartToDescribe) => FieldDescriptor<PartToDescribe>[]
  /** Lets the caller change the form himself. */
  ref?: RefObject<PartFormHandle | null>
  onChange?: (name: string) => void
  navigation: ScreenNavigation
  /** Above the fields. */
  children?: ReactNode
}

/** What is wrong with a part and how it is repaired; the line goes to the list that has asked for it. */
export function PartForm(props: Props) {
  const { kind, part, fieldsOf, ref, onChange, navigation, children } = props
  const { defaults, waysFor, describe, untold } = kind
  const own = useRef<PartFormHandle>(null)
  const form = ref ?? own
  const [fields] = useState(() => fieldsOf(part))
  const scroll = useRef<ScrollAreaHandle>(null)
  const descriptions = useRef<Record<string, OptionText>>({})
  const guarded = useSingleFlight()
  // A web page that opens a held line says so by its count alone.
  const isEdit = part.isEdit === true || numberOf(part.num) > 0
  // A new line was opened from the parts list, which closes together with this form.
  const answer = useAnswer(navigation, isEdit ? 1 : 2)

  const follow = (changed: Partial<PartToDescribe>, values: PartToDescribe, labels: FormValues) => {
    const [[name, value] = ['', undefined]] = Object.entries(changed)
    const [label] = Object.values(labels)
    descriptions.current[`${name}Desc`] = describe(label, value)
    if (name === 'errType') {
      form.current?.setFieldsConfig({ repairWay: { options: waysFor(values.errType) } })
      form.current?.setFieldsValue({ repairWay: undefined })
      descriptions.current.repairWayDesc = []
    }
    onChange?.(name)
  }
  const save = () =>
    guarded(async () => {
      if (!form.current) return
      const [values] = await form.current.validateFields()
      answer('change:repair-parts', {
        ...withPlainAmounts(values, 'price', 'manHourAmount', 'errCost'),
        ...descriptions.current,
        ...(part.withCost ? untold : {}),
        isEdit,
      })
    })

  return (
    <>
      {children}
      <ScrollArea ref={scroll} style="flex-1" contentContainerStyle="pb-12">
        <SchemaForm<PartToDescribe>
          ref={form}
          fields={fields}
          initialValues={{ ...defaults, ...part }}
          scrollRef={scroll}
          onValuesChange={(changed, values, _, labels) => follow(changed, values, labels)}
        />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={save}>
          保存
        </Button>
      </Footer>
    </>
  )
}
