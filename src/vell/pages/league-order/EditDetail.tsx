import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { BareValue, FieldDescriptor, FormValues, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Title } from '@/kit/Title'
import { Apis } from '@/services/apis'
import type { EditableContract, HeldId } from '@/services/apis/types'
import { filled } from '@/services/filled'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'

const NO_INVOICE = 3

const heading = (title: string, isShown = true): FieldDescriptor => ({
  type: 'custom',
  visible: () => isShown,
  children: <Title role="heading">{title}</Title>,
})

function fieldsOf({ invoiceType, devices }: EditableContract): FieldDescriptor[] {
  const hasInvoice = Number(invoiceType) !== NO_INVOICE
  const machines = listOf(devices).flatMap(({ id, skuDisplayName, num }): FieldDescriptor[] => [
    heading(`${skuDisplayName || '-'} ×${num ?? 0}台`),
    { name: String(id), label: '其他特殊属具备注', multiline: true },
  ])
  return [
    ...(machines.length ? [{ type: 'group', name: 'machines' } as const, ...machines] : []),
    { type: 'group', name: 'invoice' },
    heading('结算条款', hasInvoice),
    {
      name: 'invoiceLimitDay',
      label: '开票周期',
      required: true,
      keyboardType: 'number-pad',
      prepend: '结算日后',
      append: '天内开票',
      rules: [(days: BareValue) => /^\d+$/.test(String(days)) || '请填写非负整数'],
      visible: () => hasInvoice,
    },
    { type: 'group', name: 'more' },
    heading('辅助信息'),
    { name: 'specialContents', label: '其他约定', multiline: true, countable: true, maxLength: 200 },
  ]
}

const load = (query: { contractId: HeldId }) => filled(Apis.contract.preEditInfo(query))

/** Changes what may still be changed in a contract after its order was made. */
export default function EditDetail(props: ScreenProps<'/league-order/detail/edit'>) {
  const { contractId } = props.route.params ?? {}
  const { data, phase, refresh } = useRequest(load, {
    query: { contractId },
    refreshOnWindowFocus: true,
    isLoading: true,
  })
  return (
    <Page>
      <Header />
      {data?.contractId ? (
        <LoadedForm key={contractId} {...props} contract={data} />
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}

type Props = ScreenProps<'/league-order/detail/edit'> & { contract: EditableContract }

function LoadedForm({ navigation, route, contract }: Props) {
  const { contractId } = route.params ?? {}
  const form = useRef<SchemaFormHandle>(null)
  const scrollArea = useRef<ScrollAreaHandle>(null)
  // A later load must not take away what the user has typed meanwhile.
  const [{ fields, machines, initialValues }] = useState(() => {
    const { devices, invoiceLimitDay, specialContents } = contract
    const machines = listOf(devices)
    const remarks = machines.map(({ id, otherAccessories }) => [String(id), otherAccessories])
    const initialValues: FormValues = { ...Object.fromEntries(remarks), invoiceLimitDay, specialContents }
    return { fields: fieldsOf(contract), machines, initialValues }
  })

  const { submit } = useSubmit(
    () => {
      const { invoiceLimitDay, specialContents, ...remarks } = form.current!.getFieldsValue()[0]
      const devices = machines.map(({ id }) => ({ id, otherAccessories: remarks[String(id)] }))
      return Apis.contract.edit({ devices, contractId, invoiceLimitDay, specialContents })
    },
    {
      validate: () => form.current?.validateFields(),
      success: '提交成功',
      events: ['refresh:detail'],
      onDone: () => navigation.goBack(),
    },
  )

  return (
    <>
      <ScrollArea ref={scrollArea} style="flex-1" contentContainerStyle="pb-12">
        <SchemaForm ref={form} scrollRef={scrollArea} fields={fields} initialValues={initialValues} />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => submit()}>
          保存
        </Button>
      </Footer>
    </>
  )
}
