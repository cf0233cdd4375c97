import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor, FormValues, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { EditableContract } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'

const NO_INVOICE = 3

const Heading = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <View style="gap-12">
    <Title role="heading">{title}</Title>
    <Separator />
    <Text style="text-14">{subtitle}</Text>
  </View>
)

function fieldsOf({ invoiceType, devices }: EditableContract): FieldDescriptor[] {
  const lines = listOf(devices).map(({ id, skuDisplayName, num }): FieldDescriptor => {
    const title = `${skuDisplayName || '-'} ×${num ?? 0}台`
    const subtitle = '其他特殊属具备注（选填）'
    return {
      name: String(id),
      label: `${title}${subtitle}`,
      renderLabel: <Heading title={title} subtitle={subtitle} />,
    }
  })
  return [
    ...(lines.length ? [{ type: 'group', name: 'machines' } as const, ...lines] : []),
    { type: 'group', name: 'invoice' },
    {
      name: 'invoiceLimitDay',
      label: '开票周期',
      renderLabel: <Heading title="结算条款" subtitle="开票周期" />,
      required: true,
      keyboardType: 'number-pad',
      prepend: '结算日后',
      append: '天内开票',
      rules: [(days: unknown) => /^\d+$/.test(String(days)) || '请填写非负整数'],
      visible: () => Number(invoiceType) !== NO_INVOICE,
    },
    { type: 'group', name: 'more' },
    {
      name: 'specialContents',
      label: '其他约定（选填）',
      renderLabel: <Heading title="辅助信息" subtitle="其他约定（选填）" />,
      multiline: true,
      countable: true,
      maxLength: 200,
    },
  ]
}

/** Changes what may still be changed in a contract after its order was made. */
export default function EditDetail(props: ScreenProps<'/league-order/detail/edit'>) {
  const { contractId } = props.route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.contract.preEditInfo, {
    query: { contractId },
    refreshOnWindowFocus: true,
    isLoading: true,
  })
  return (
    <Page>
      <Header title="编辑合同" />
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
      onDone() {
        navigation.goBack()
        eventEmitter.emit('refresh:detail')
      },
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
