import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { schemaPhone } from '@/kit/form/phoneFields'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { CollectionObject } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'

const OTHER = '99'

async function loadJobs() {
  const jobs = await Apis.common.getDictList({ dictType: 'TOLMERE_VISIT_PURPOSE_COLLECTION_OBJECT_JOB' })
  return listOf(jobs).map(({ code, name }) => ({ code: String(code), name }))
}

const fields: FieldDescriptor<CollectionObject>[] = [
  { type: 'group' },
  { name: 'name', label: '姓名', required: true },
  { name: 'phone', label: '手机号', required: true, ...schemaPhone },
  {
    name: 'job',
    label: '职位',
    type: 'selector',
    required: true,
    appearance: 'button',
    request: loadJobs,
    labelKey: 'name',
    valueKey: 'code',
  },
  {
    name: 'jobOther',
    label: '其他职位',
    required: true,
    maxLength: 20,
    visible: ({ job }) => job === OTHER,
  },
]

/** Somebody on the customer's side who can be asked for money: a new one, or one to be changed. */
export default function DebtorForm({ navigation, route }: ScreenProps<'/debtor/form'>) {
  const { customerId, defaultValue, isHeld } = route.params ?? {}
  const isEdit = Boolean(defaultValue?.id)
  const form = useRef<SchemaFormHandle<CollectionObject>>(null)
  const scrollArea = useRef<ScrollAreaHandle>(null)
  const jobDesc = useRef(defaultValue?.jobDesc)
  const [initialValues] = useState(() => {
    const { job } = defaultValue ?? {}
    return { ...defaultValue, job: job == null ? job : String(job) }
  })

  const save = async () => {
    const [values] = form.current!.getFieldsValue()
    const person = { ...values, customerId, jobOther: values.job === OTHER ? values.jobOther : '' }
    if (isEdit) await Apis.customer.editCollectionObject({ ...person, id: defaultValue?.id })
    else await Apis.customer.addCollectionObject(person)
    return { ...person, jobDesc: jobDesc.current }
  }
  const { submit } = useSubmit(save, {
    validate: async () => void (await form.current?.validateFields()),
    success: isEdit ? '编辑成功' : '新增成功',
    onDone(person) {
      if (isHeld) eventEmitter.emit('change:debtor-picker', { value: person })
      navigation.goBack()
    },
  })

  return (
    <Page>
      <Header title={isEdit ? '编辑催收对象' : '新增催收对象'} />
      <ScrollArea ref={scrollArea} style="flex-1">
        <SchemaForm<CollectionObject>
          ref={form}
          scrollRef={scrollArea}
          fields={fields}
          initialValues={initialValues}
          onValuesChange={(changed, _values, _data, labels) => {
            if (changed.job) jobDesc.current = String(labels.job ?? '')
          }}
        />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => submit()}>
          确认
        </Button>
      </Footer>
    </Page>
  )
}
