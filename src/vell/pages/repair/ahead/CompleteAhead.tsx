import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { DictItem } from '@/services/apis/types'
import { labelOf, SOLUTION_TYPE } from '@/services/constants'
import { listOf } from '@/services/listOf'
import type { ParamsOf, ScreenNavigation, ScreenProps } from '@/services/routes'
import { remarkField } from './remarkField'

type Values = { issueType?: DictItem['code']; resultRemark: string }
type Params = Partial<ParamsOf<'/repair/complete-ahead'>>

const dictionaryFor = (solutionType?: string) =>
  solutionType === 'PHONE_COMPLETION'
    ? 'REPAIR_WORK_ORDER_ISSUE_TYPE_PHONE'
    : 'REPAIR_WORK_ORDER_ISSUE_TYPE_ERR_FREE'

const fieldsFrom = (issueTypes: DictItem[]): FieldDescriptor<Values>[] => [
  ...(issueTypes.length
    ? [
        { type: 'group', name: 'issue' } as const,
        {
          name: 'issueType',
          label: '问题类型',
          type: 'selector',
          appearance: 'button',
          required: true,
          options: issueTypes,
          labelKey: 'name',
          valueKey: 'code',
        } as const,
      ]
    : []),
  { type: 'group', name: 'remark' },
  remarkField('resultRemark', '处理结果说明', '请说明问题和处理结果'),
]

type FormProps = Params & { issueTypes: DictItem[]; onDone: () => void }

function ResultForm({ id, solutionType, deviceInstanceId, issueTypes, onDone }: FormProps) {
  const form = useRef<SchemaFormHandle<Values>>(null)
  const [fields] = useState(() => fieldsFrom(issueTypes))
  const { submit } = useSubmit(
    () => {
      const { issueType = null, resultRemark } = form.current?.getFieldsValue()[0] ?? {}
      return Apis.repair.completeAhead({ id, deviceInstanceId, solutionType, issueType, resultRemark })
    },
    {
      validate: () => form.current?.validateFields(),
      success: '提交成功',
      events: ['refresh:list:repair', 'refresh:detail:repair'],
      onDone,
    },
  )
  return (
    <>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <SchemaForm<Values> ref={form} fields={fields} initialValues={{ resultRemark: '' }} />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => submit()}>
          提交
        </Button>
      </Footer>
    </>
  )
}

function Completion({ navigation, ...params }: Params & { navigation: ScreenNavigation }) {
  const { solutionType, issueType } = params
  const isRepeated = issueType === 'REPEATED_REPAIR'
  const { data, phase, refresh } = useRequest(Apis.common.getDictList, {
    query: { dictType: dictionaryFor(solutionType) },
    manual: isRepeated,
  })
  const title = isRepeated ? '重复报修' : labelOf(SOLUTION_TYPE, solutionType)
  return (
    <Page>
      <Header title={title} />
      {phase === 'idle' ? (
        <ResultForm {...params} issueTypes={listOf(data)} onDone={() => navigation.goBack()} />
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}

/** Ends an order before any repair: solved by phone, nothing broken, or reported twice. */
export default function CompleteAhead({ navigation, route }: ScreenProps<'/repair/complete-ahead'>) {
  const { id, solutionType, issueType } = route.params ?? {}
  return <Completion key={`${id} ${solutionType} ${issueType}`} {...route.params} navigation={navigation} />
}
