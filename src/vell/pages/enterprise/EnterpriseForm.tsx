import { useRef } from 'react'
import { Button } from '@/kit/Button'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import type { ScreenProps } from '@/services/routes'

type Values = { name: string; legalPerson: string; unifiedSocialCreditCode: string }

/** A name that was searched for stays whole, and can be corrected: branches have long ones. */
const fieldsFor = ({ length }: string): FieldDescriptor<Values>[] => [
  { type: 'group' },
  { name: 'name', label: '公司名', required: true, maxLength: Math.max(20, length) },
  { name: 'legalPerson', label: '法人', required: true, maxLength: 20 },
  { name: 'unifiedSocialCreditCode', label: '统一社会信用代码', required: true },
  { type: 'group' },
]

/** A company that no register knows. */
export default function EnterpriseForm({ navigation, route }: ScreenProps<'/enterprise/form'>) {
  const name = String(route.params?.name ?? '')
  const form = useRef<SchemaFormHandle<Values>>(null)
  const scroll = useRef<ScrollAreaHandle>(null)
  const { submit } = useSubmit(
    async () => {
      const [{ name, legalPerson, unifiedSocialCreditCode }] = form.current!.getFieldsValue()
      const company = { name, legalPerson, unifiedSocialCreditCode }
      return (await Apis.enterprise.add(company)) ?? company
    },
    {
      validate: () => form.current?.validateFields(),
      onDone: (company) => {
        eventEmitter.emit('change:enterprise', company)
        // The picker below closes too: the new company is its answer.
        if (navigation.isFocused()) navigation.pop(2)
      },
    },
  )

  return (
    <Page>
      <Header />
      <ScrollArea ref={scroll} style="flex-1">
        <SchemaForm<Values> ref={form} scrollRef={scroll} fields={fieldsFor(name)} initialValues={{ name }} />
        <Button size="xl" style="mh-12 mt-24" onPress={() => submit()}>
          确认添加
        </Button>
      </ScrollArea>
    </Page>
  )
}
