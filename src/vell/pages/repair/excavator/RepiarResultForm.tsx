/*
 * Collects the outcome of an excavator repair and submits it for approval. The order comes whole
 * in the route params, without a request: excavatorResultFields builds the fields from it,
 * excavatorResultStart gives the earlier answers, and sentExcavatorResult joins the form's values
 * with the order again for submitResult. After success the user is led to the order's detail.
 */
import { useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import '@/components/business/fieldTypes/formItems'
import { Form } from '@/kit/form/Form'
import type { FormValues } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import type { ExcavatorRepairOrder } from '@/services/apis/types'
import { leadOn } from '@/services/context'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { excavatorResultFields, excavatorResultStart, sentExcavatorResult } from './excavatorResult'

function ResultForm({ order, navigation }: { order: ExcavatorRepairOrder; navigation: ScreenNavigation }) {
  // Built once, from the order of the first render; ResultForm is keyed by the order's id, so
  // another order mounts a new form.
  const [fields] = useState(() => excavatorResultFields(order))
  const { submitResult } = Apis.excavator.repair
  const { submit } = useSubmit((values: FormValues) => submitResult(sentExcavatorResult(order, values)), {
    success: '提交成功，等待审核',
    events: ['refresh:list:repair'],
    onDone: () => leadOn(navigation, 1, '/repair/detail', { id: order.id }),
  })
  return (
    <Form
      fields={fields}
      initialValues={excavatorResultStart(order)}
      submitText="提交审核"
      onSubmit={({ values }) => submit(values)}
    />
  )
}

/** What has come of an excavator's repair, and what it has cost. */
export default function RepiarResultForm({ navigation, route }: ScreenProps<'/repair/result/form'>) {
  // A solution that already has a sceneType was answered before, which selects the title for
  // changing a result.
  const order = route.params?.data ?? {}
  return (
    <Page>
      <Header title={order.solution?.sceneType ? '修改处理结果' : '填写处理结果'} />
      <ResultForm key={String(order.id)} order={order} navigation={navigation} />
    </Page>
  )
}
