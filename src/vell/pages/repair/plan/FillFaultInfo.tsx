import { useRef, useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { useSystemBack } from '@/kit/hooks/useSystemBack'
import { Modal } from '@/kit/overlays/Modal'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Title } from '@/kit/Title'
import { Apis } from '@/services/apis'
import type { RepairPartLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { objectToQuery } from '@/services/objectToQuery'
import { omega } from '@/services/omega'
import type { ParamsOf, ScreenNavigation, ScreenProps } from '@/services/routes'
import { planDraft } from './planDraft'
import type { Plan } from './planDraft'

type Params = Partial<ParamsOf<'/repair/fill-fault-info'>>

const empty: Plan = { resultRemark: '' }

async function loadStart({ id, deviceInstanceId, editData }: Params): Promise<Plan> {
  if (editData) return { ...empty, pickerRepairParts: editData }
  return { ...empty, ...(await planDraft(id, deviceInstanceId).read()) }
}

const fieldsOf = (scope: Params): FieldDescriptor<Plan>[] => [
  { type: 'group', name: 'parts' },
  {
    name: 'pickerRepairParts',
    label: '添加故障明细',
    renderLabel: <Title>维修项及费用</Title>,
    type: 'pickerRepairParts',
    required: true,
    deviceInstanceId: scope.deviceInstanceId,
    cityCode: scope.cityCode,
    isRepairTypeInnerOnly: scope.isRepairTypeInnerOnly,
  },
]

const sentLine = (line: RepairPartLine) => ({ ...line, materialPrice: line.price || line.materialPrice })

function PlanForm({
  params,
  start,
  navigation,
}: {
  params: Params
  start: Plan
  navigation: ScreenNavigation
}) {
  const { id, deviceInstanceId, editData, isRepairTypeInnerOnly } = params
  const form = useRef<SchemaFormHandle<Plan>>(null)
  const [fields] = useState(() => fieldsOf(params))
  const [draft] = useState(() => planDraft(id, deviceInstanceId))
  const valuesNow = () => form.current?.getFieldsValue()[0] ?? start

  const { submit } = useSubmit(
    () => Apis.repair.submitErrInfo({ id, errDetails: listOf(valuesNow().pickerRepairParts).map(sentLine) }),
    {
      validate: () => form.current?.validateFields(),
      success: '提交成功',
      events: ['refresh:list:repair', 'refresh:detail:repair'],
      onDone() {
        omega.onEvent('rizad_otcrepair_fillinhitch_notice_sw')
        navigation.goBack()
      },
    },
  )

  const leave = () => {
    const plan = valuesNow()
    if (editData || (!plan.pickerRepairParts && !plan.resultRemark)) return navigation.goBack()
    const leaveAfter = (change: Promise<unknown>) => void change.then(() => navigation.goBack())
    void Modal.confirm({
      title: '是否保留本次编辑内容',
      confirmText: '保留',
      cancelText: '不保留',
      onConfirm: () => leaveAfter(draft.keep(plan)),
      onCancel: () => leaveAfter(draft.drop()),
    })
  }
  useSystemBack(leave)

  const openInspection = () => {
    const query = objectToQuery({ deviceInstanceId, from: 'EXIT_CHECK', readonly: '1' })
    navigation.push('/single-webview', { uri: `/v2/pages/enter/check-detail?${query}` })
  }
  return (
    <>
      <Header
        title={editData ? '修改维修方案' : '填写维修方案'}
        onBack={leave}
        Right={
          isRepairTypeInnerOnly ? (
            <Button type="flat" hitSlop={12} onPress={openInspection}>
              验机详情
            </Button>
          ) : null
        }
      />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <SchemaForm<Plan>
          ref={form}
          fields={fields}
          initialValues={start}
          onValuesChange={(_, plan) => {
            // Kept at every change: a swipe, a call or an empty battery ends the form without a question.
            if (!editData) void draft.keep(plan)
          }}
        />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => submit()}>
          提交审批
        </Button>
      </Footer>
    </>
  )
}

/** What has to be repaired, and what that costs: written at the machine, sent for approval. */
export default function FillFaultInfo({ navigation, route }: ScreenProps<'/repair/fill-fault-info'>) {
  const params = route.params ?? {}
  const { id, deviceInstanceId, editData } = params
  const { data: start } = useRequest(loadStart, { query: { id, deviceInstanceId, editData } })
  return (
    <Page>
      {start ? (
        <PlanForm key={`${id} ${deviceInstanceId}`} params={params} start={start} navigation={navigation} />
      ) : (
        <Header title={editData ? '修改维修方案' : '填写维修方案'} />
      )}
    </Page>
  )
}
