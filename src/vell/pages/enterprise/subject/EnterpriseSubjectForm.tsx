import '@/components/business/fieldTypes/formItems'
import { useLostRecord } from '@/components/business/screen/useLostRecord'
import { Form } from '@/kit/form/Form'
import type { FormField } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import type { EnterpriseRecord, EnterpriseSubject, HeldId } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'

type Values = { enterprise: EnterpriseRecord; address: string }

const fields: FormField<Values>[] = [
  { type: 'group' },
  { name: 'enterprise', label: '企业名称', type: 'singleEnterprise', required: true },
  { name: 'address', label: '详细地址', required: true, placeholder: '请输入您的日常办公地址' },
  { type: 'group' },
]

async function findSubject({ merchantId, enterpriseId }: EnterpriseSubject & { merchantId?: HeldId }) {
  const subjects = await Apis.merchant.enterprise.list({ merchantId })
  return listOf(subjects).find((other) => isSameId(other.enterpriseId, enterpriseId))?.enterpriseId
}

export default function EnterpriseSubjectForm({ navigation }: ScreenProps) {
  const { merchantId } = useStore().state.userExtra ?? {}
  const lost = useLostRecord(findSubject)
  const { submit } = useSubmit(
    async ({ enterprise, address }: Values) => {
      const isMade = isSameId(await lost.find(), enterprise.id)
      const subject = { merchantId, enterpriseId: enterprise.id, address }
      if (!isMade) await lost.add(Apis.merchant.enterprise.create, subject)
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
      <Header title="新增企业主体" />
      <Form<Values> fields={fields} onSubmit={({ values }) => submit(values)} />
    </Page>
  )
}
