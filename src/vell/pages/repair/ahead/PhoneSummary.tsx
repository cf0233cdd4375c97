import { Form } from '@/kit/form/Form'
import type { FormField } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import type { ScreenProps } from '@/services/routes'
import { remarkField } from './remarkField'

type Values = { phoneSummary: string }

const fields: FormField<Values>[] = [
  { type: 'group', name: 'summary' },
  remarkField('phoneSummary', '电话沟通纪要', '请详细说明问题和沟通内容'),
]

/** What was said on the phone before somebody drives to the site. */
export default function PhoneSummary({ navigation, route }: ScreenProps<'/repair/phone-summary'>) {
  const { id } = route.params ?? {}
  const { submit } = useSubmit(
    ({ phoneSummary }: Values) => Apis.repair.contactCustomer({ id, hasSolved: false, phoneSummary }),
    {
      success: '提交成功',
      events: ['refresh:list:repair', 'refresh:detail:repair'],
      onDone: () => navigation.goBack(),
    },
  )
  return (
    <Page>
      <Header />
      <Form<Values>
        key={String(id)}
        fields={fields}
        initialValues={{ phoneSummary: '' }}
        onSubmit={({ values }) => submit(values)}
      />
    </Page>
  )
}
