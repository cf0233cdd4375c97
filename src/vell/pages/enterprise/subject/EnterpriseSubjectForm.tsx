import '@/components/business/fieldTypes/formItems'
import { Form } from '@/kit/form/Form'
import type { FormField } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import type { EnterpriseRecord } from '@/services/apis/types'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'

type Values = { enterprise: EnterpriseRecord; address: string }

const fields: FormField<Values>[] = [
  { type: 'group' },
  { name: 'enterprise', label: '企业名称', type: 'singleEnterprise', required: true },
  { name: 'address', label: '详细地址', required: true, placeholder: '请输入您的日常办公地址' },
  { type: 'group' },
]

export default function EnterpriseSubjectForm({ navigation }: ScreenProps) {
  const { merchantId } = useStore().state.userExtra ?? {}
  const { submit } = useSubmit(
    async ({ enterprise, address }: Values) => {
      await Apis.merchant.enterprise.create({ merchantId, enterpriseId: enterprise.id, address })
      const { id: enterpriseId, name, legalPerson, unifiedSocialCreditCode, creditNo, operName } = enterprise
      return { address, enterpriseId, name, legalPerson, unifiedSocialCreditCode, creditNo, operName }
    },
    {
      success: '保存成功',
      events: ['refresh:enterprise-subject-list'],
      onDone: (subject) => navigation.replace('/enterprise/subject/detail', subject),
    },
  )

  return (
    <Page>
      <Header />
      <Form<Values> fields={fields} onSubmit={({ values }) => submit(values)} />
    </Page>
  )
}
