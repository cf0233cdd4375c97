/*
 * Edits one extra fee of an excavator repair without storing it: on saving, the values go back
 * under 'change:addition-fee' together with the index that came in the route params. The fields
 * are built once at module load, as they depend on no particular fee.
 */
import { yesOrNo } from '@/components/business/fields/yesOrNo'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { Form } from '@/kit/form/Form'
import type { FormField } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { AdditionFee } from '@/services/apis/types'
import type { ScreenProps } from '@/services/routes'
import { choice } from '../fault/partFields'
import { costField, photoField } from './excavatorResult'

const fields: FormField[] = [
  { type: 'group', name: 'fee' },
  { name: 'feeName', label: '附加费用名称', type: 'input', required: true },
  costField('feeAmount', '附加费金额'),
  choice('claim', '是否需要索赔', yesOrNo(), 2),
  photoField('voucherFiles', '附加费用凭证'),
]

/** A fee of an excavator's repair beside its parts. */
export default function AdditionFeeForm({ navigation, route }: ScreenProps<'/repair/addition-fee/form'>) {
  // Without data the form starts blank and takes the other title. The index passes through
  // untouched, so a missing one goes back as undefined.
  const { data, index } = route.params ?? {}
  const answer = useAnswer(navigation)
  return (
    <Page>
      <Header title={data ? '修改附加费用' : '填写附加费用'} />
      <Form<AdditionFee>
        key={index}
        fields={fields}
        initialValues={data}
        submitText="保存"
        onSubmit={({ values }) => answer('change:addition-fee', { data: values, index })}
      />
    </Page>
  )
}
