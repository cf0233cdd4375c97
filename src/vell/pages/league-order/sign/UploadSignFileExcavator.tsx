/*
 * Shows the form through which signed papers for an excavator contract are uploaded. The route
 * supplies the order id, the contract id and the contract type, and the type decides both how the
 * template is requested and whether its field is visible. A loaded template reaches the already
 * mounted form through the form's ref. Submitting sends the form's values together with the
 * contract id, and success closes two screens at once.
 */
import { useEffect, useRef, useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import '@/components/business/fieldTypes/formItems'
import { RetryBanner } from '@/components/business/screen/RetryBanner'
import { Form } from '@/kit/form/Form'
import type { FormField, FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { FileRecord } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { papersOf, signDate, templateHelp } from './signedPapers'

const STANDARD = 1
const types = [
  { label: '标准合同', value: STANDARD },
  { label: '他方合同', value: 2 },
]

type Values = {
  contractType: number
  attachmentTemplate?: FileRecord[]
  contractFiles?: FileRecord[]
  signDate?: string
}

/**
 * The template field depends on the type, while the upload and the signing date are asked for in
 * either case.
 */
const fieldsFor = (contractType: number): FormField<Values>[] => [
  { type: 'group' },
  { name: 'contractType', label: '合同类型', type: 'picker', options: types, disabled: true, required: true },
  {
    name: 'attachmentTemplate',
    label: <Text style="text-14">合同文件</Text>,
    type: 'contractTemplate',
    helpText: templateHelp,
    visible: contractType === STANDARD,
  },
  { ...papersOf('订单', 6), name: 'contractFiles', type: 'uploader', fileTypes: ['pdf'], required: true },
  { type: 'group' },
  { ...signDate, name: 'signDate', label: '订单签约日期' },
]

/** Hands in what both parties of an excavator merchant's contract have signed on paper. */
export default function UploadSignFileExcavator({
  navigation,
  route,
}: ScreenProps<'/league-order/detail/upload-sign-file'>) {
  const { id, contractId, contractType: given } = route.params ?? {}
  // A missing, non-numeric or zero type falls back to the standard one: undefined gives NaN and
  // then 1, whereas '2' gives 2.
  const contractType = Number(given) || STANDARD
  const form = useRef<FormHandle<Values>>(null)
  // The initializer runs once, so the form receives the same field array on each render and typing
  // does not rebuild it.
  const [fields] = useState(() => fieldsFor(contractType))

  const plant = (step: string, method: string) =>
    Farm.plant({ key: `vell_app_order_evt_offline_sign${step}`, method, params: { orderId: id } })

  // The template field is hidden for other types, so their request is marked manual.
  const { data, phase, refresh } = useRequest(Apis.excavator.contract.detail, {
    query: { contractId },
    manual: contractType !== STANDARD,
    isLoading: true,
  })
  // The initial values are fixed before the response arrives, so the template has to be set
  // afterwards; the dependency on data keeps later renders from setting it again.
  useEffect(() => {
    if (data) form.current?.setValues({ attachmentTemplate: listOf([data.attachmentTemplate]) })
  }, [data])

  const { submit } = useSubmit(
    (values: Values) => {
      // Planted before the request starts, so an attempt is recorded even if the call then fails;
      // the success event waits for onDone.
      plant('', 'fetch')
      return Apis.excavator.contract.offlineSign({ ...values, contractId })
    },
    {
      success: '提交成功',
      events: ['refresh:order-list'],
      onDone() {
        plant('_success', 'success')
        // Two levels are popped: this screen and the one beneath it.
        navigation.pop(2)
      },
    },
  )

  return (
    <Page>
      <Header />
      {phase === 'failed' ? <RetryBanner retry={refresh}>合同模板加载失败</RetryBanner> : null}
      <Form<Values>
        ref={form}
        fields={fields}
        initialValues={{ contractType }}
        onSubmit={({ values }) => submit(values)}
      />
    </Page>
  )
}
