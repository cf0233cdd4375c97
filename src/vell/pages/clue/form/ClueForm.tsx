import { useEffect, useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { ClueRecord, HeldId } from '@/services/apis/types'
import { filled } from '@/services/filled'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { fieldsOf } from './fields'
import { useClueSaving } from './useClueSaving'

type Props = ScreenProps<'/clue/form'>

const load = async ({ id }: { id?: HeldId }) => (id != null ? filled(Apis.clue.get({ id })) : {})

/** Writes down a lead, changes one, or starts anew from one that was lost. */
export default function ClueForm(props: Props) {
  const { id, isCopy } = props.route.params ?? {}
  const isEdit = id != null && !isCopy
  const { data, phase, refresh } = useRequest(load, { query: { id }, reloadOn: ['refresh:detail'] })
  useFocus(() => omega.onEvent('rizad_crm_clue_form_sw', { type: isEdit ? 'edit' : 'add' }))

  return (
    <Page>
      <Header title={isEdit ? '编辑线索' : isCopy ? '复制线索' : '新增线索'} />
      {data ? (
        <LoadedForm {...props} record={data} />
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}

function LoadedForm({ record, ...props }: Props & { record: ClueRecord }) {
  const form = useRef<SchemaFormHandle<ClueRecord>>(null)
  const scrollArea = useRef<ScrollAreaHandle>(null)
  const [fields] = useState(() => fieldsOf(record))
  const [changed] = useState(() => new Set<string>())
  const { submit } = useClueSaving({ ...props, form, onLines: () => changed.add('devices') })

  useEffect(
    function takeNewerRecord() {
      const others = Object.entries(record).filter(([name]) => !changed.has(name))
      form.current?.setFieldsValue(Object.fromEntries(others))
    },
    [record, changed],
  )

  return (
    <>
      <ScrollArea ref={scrollArea} style="flex-1">
        <SchemaForm<ClueRecord>
          ref={form}
          scrollRef={scrollArea}
          fields={fields}
          initialValues={{ ...props.route.params?.defaultValue, ...record }}
          onValuesChange={(values) => Object.keys(values).forEach((name) => changed.add(name))}
        />
      </ScrollArea>
      <Footer style="row">
        <Button size="xxl" type="secondary" style="flex-1" onPress={() => submit('leave')}>
          提交线索
        </Button>
        <Button size="xxl" style="flex-1" onPress={() => submit('convert')}>
          转化为商机
        </Button>
      </Footer>
    </>
  )
}
