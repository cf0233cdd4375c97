import { useRef } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import '@/components/business/fieldTypes/formItems'
import { Form } from '@/kit/form/Form'
import type { FormChange, FormField, FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import type { AddressRecord, EnterpriseRecord } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import type { ScreenProps } from '@/services/routes'

type Values = {
  enterprise: EnterpriseRecord | null
  merchantInfoName: string
  merchantAddressModel: AddressRecord
  bizType: number
}

/** The codes begin at 3: the platform no longer takes the kinds of business before. */
const mainCategories = ['高空作业', '桩工作业', '混凝土机械', '土石方机械', '重卡', '起重'].map(
  (name, index) => ({ code: 3 + index, name }),
)

const fields: FormField<Values>[] = [
  { type: 'group' },
  { name: 'enterprise', type: 'singleEnterprise', label: '企业名称', required: true },
  {
    name: 'merchantInfoName',
    label: '商户名称',
    placeholder: '选择企业后自动填写',
    required: true,
    disabled: true,
  },
  {
    name: 'merchantAddressModel',
    type: 'map',
    label: '详细地址',
    placeholder: '请输入您的日常办公地址',
    required: true,
  },
  {
    name: 'bizType',
    type: 'picker',
    label: '主营品类',
    options: mainCategories,
    labelKey: 'name',
    valueKey: 'code',
    required: true,
    helpText: '若您经营多个品类，请选择其中一个作为主营品类',
  },
]

const FOR_THE_PLATFORM = 4

/** Makes the user's company a merchant of the platform. */
export default function MerchantForm({ navigation }: ScreenProps) {
  const form = useRef<FormHandle<Values>>(null)
  const { submit } = useSubmit(
    ({ enterprise, ...merchant }: Values) =>
      Apis.merchant.add({ ...merchant, enterpriseId: enterprise?.id, merchantInfoType: FOR_THE_PLATFORM }),
    {
      success: '商户创建成功',
      onDone() {
        Farm.plant({ key: 'vell_app_merchant_create_success', method: 'success' })
        // The start finds out what the new merchant may do.
        navigation.reset({ index: 0, routes: [{ name: '/init-screen' }] })
      },
    },
  )
  const follow = (change: FormChange<Values>) => {
    if (change.name === 'enterprise') form.current?.setValues({ merchantInfoName: change.value?.name ?? '' })
  }

  return (
    <Page>
      <Header />
      <Form<Values>
        ref={form}
        fields={fields}
        onValuesChange={follow}
        onSubmit={({ values }) => submit(values)}
      />
    </Page>
  )
}
