import { useRef } from 'react'
import '@/components/business/fieldTypes/formItems'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Form } from '@/kit/form/Form'
import type { FormField, FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import type { ScreenProps } from '@/services/routes'
import { sentOf, startOf, termFields } from './letter'
import type { Letter } from './letter'

const fields: FormField<Letter>[] = [
  { type: 'group' },
  { name: 'customerName', label: '被授权员工', required: true, disabled: true },
  { name: 'department', label: '任职部门', required: true, maxLength: 50 },
  { name: 'position', label: '职务', required: true, maxLength: 50 },
  { name: 'authEnterprise', label: '授权企业', required: true, disabled: true },
  { type: 'group' },
  { type: 'group' },
  ...termFields,
  { type: 'group' },
]

/** Writes the letter that a company signs for its employee. */
export default function EnterpriseAuthForm({ navigation, route }: ScreenProps<'/enterprise-auth/form'>) {
  const { customer, enterprise, defaultValues } = route.params ?? {}
  const form = useRef<FormHandle<Letter>>(null)
  const { submit } = useSubmit(
    async () => {
      const formValues = form.current!.getValues()
      return { formValues, authFile: await Apis.customer.downloadAuthorizationLetter(sentOf(formValues)) }
    },
    {
      validate: () => form.current?.validate(),
      onDone: ({ formValues, authFile }) => {
        if (authFile) navigation.replace('/enterprise-auth/preview', { formValues, authFile })
      },
    },
  )

  return (
    <Page>
      <Header title={defaultValues ? '修改信息' : '填写信息'} />
      <Form<Letter>
        ref={form}
        fields={fields}
        initialValues={defaultValues ?? startOf(customer, enterprise)}
        footer={
          <Footer>
            <Button size="xxl" onPress={() => submit()}>
              生成授权书
            </Button>
          </Footer>
        }
      />
    </Page>
  )
}
