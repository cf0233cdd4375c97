import { useRef } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { EnterpriseSuggestion } from '@/services/apis/types'
import { todayText } from '@/services/dates'
import type { ScreenProps } from '@/services/routes'

type Values = {
  enterpriseId?: EnterpriseSuggestion['id']
  enterpriseName?: string | null
  estimateSignBackDate: string
} & Pick<EnterpriseSuggestion, 'unifiedSocialCreditCode' | 'legalPerson'>

const suggest = async (name: string) =>
  (await Apis.leagueOrder.enterpriseListByName({ name, page: 1, size: 3 }))?.records

const fields: FieldDescriptor<Values>[] = [
  { type: 'group', name: 'enterprise' },
  {
    name: 'enterpriseName',
    label: '需转企业名称',
    type: 'inputSearch',
    request: suggest,
    required: true,
    maxLength: 40,
    placeholder: '请输入需转企业名称',
  },
  {
    name: 'estimateSignBackDate',
    label: '企业预估签回时间',
    type: 'pickerDateTime',
    mode: 'date',
    format: 'YYYY-MM-DD',
    afterDate: todayText,
    required: true,
    placeholder: '请选择企业预估签回时间',
  },
]

/** Asks whether machines may come although the enterprise that takes over a person's order has not signed yet. */
export default function EnterApprove({
  navigation,
  route,
}: ScreenProps<'/league-order/detail/enter-approval'>) {
  const { customerOrderId } = route.params ?? {}
  const form = useRef<SchemaFormHandle<Values>>(null)

  const takeOver = (enterprise?: EnterpriseSuggestion | null) => {
    if (!enterprise) return
    const { id: enterpriseId, name: enterpriseName, unifiedSocialCreditCode, legalPerson } = enterprise
    form.current?.setFieldsValue({ enterpriseId, enterpriseName, unifiedSocialCreditCode, legalPerson })
  }

  const { submit } = useSubmit(
    () => Apis.leagueOrder.enterApprove({ ...form.current?.getFieldsValue()[0], customerOrderId }),
    {
      validate: () => form.current?.validateFields(),
      success: '发起进场审批成功~!',
      onDone: (reply) =>
        navigation.replace('/webview', {
          uri: '/league/approval-process/detail',
          approveTaskId: reply?.approveTaskId,
          processInstanceId: reply?.processInstanceId,
        }),
    },
  )

  return (
    <Page>
      <Header />
      <Banner type="warning">个人转企业订单，需提供以上信息，通过审批才可发起进场。</Banner>
      <ScrollArea style="flex-1">
        <SchemaForm<Values>
          ref={form}
          fields={fields}
          initialValues={{ enterpriseId: '', enterpriseName: '', estimateSignBackDate: '' }}
          onValuesChange={(_, __, data) => takeOver(data.enterpriseName as EnterpriseSuggestion | undefined)}
        />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => submit()}>
          发起审批
        </Button>
      </Footer>
    </Page>
  )
}
