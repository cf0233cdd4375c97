/*
 * Lets the user set a sum and a way to pay, then opens the matching web page with both. The sum
 * starts as the project's unpaid amount and gives way to what is typed, as long as the account
 * behind it stays the same. If loading fails the screen still works: the sum is typed by hand and
 * the ids come from the route. The field stays mounted under the large figure, and `isEditing`
 * decides which of the two is seen.
 */
import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { RetryBanner } from '@/components/business/screen/RetryBanner'
import { Badge } from '@/kit/Badge'
import { RecordButton } from '@/kit/RecordButton'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Figure } from '@/kit/Figure'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconEdit } from '@/kit/icons/IconEdit'
import { IconPaymentBank } from '@/kit/icons/IconPaymentBank'
import { IconPaymentWechat } from '@/kit/icons/IconPaymentWechat'
import { Input } from '@/kit/Input'
import { Page } from '@/kit/Page'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ProjectBillHeader } from '@/services/apis/types'
import { plainAmount } from '@/services/money'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { idsOf, wholeQuery } from './parts/addresses'
import { isAmount } from './parts/amounts'

/**
 * The names make up `Method`, and `collect` tests only for `wechat`: a third entry here would be
 * sent to the bank transfer page until it gets a branch there. An undefined hint leaves out the
 * badge.
 */
const methods = [
  { name: 'wechat', label: '微信支付', Icon: IconPaymentWechat, hint: '1万以内小额推荐' },
  { name: 'bank', label: '银行转账', Icon: IconPaymentBank, hint: undefined },
] as const

type Method = (typeof methods)[number]['name']

/** What a payment changes: the debt, or where nothing is owed, what is paid ahead. */
const accountOf = (project: ProjectBillHeader | null | undefined) =>
  `${project?.unpaidAmount} ${project?.projectBalance}`

/** Leads to the page by which a customer pays for a project. */
export default function Payment({ navigation, route }: ScreenProps<'/project-billing/payment'>) {
  const ids = idsOf(route.params ?? {})
  // A refresh can change the debt while the screen stays open, so `amount` is worked out anew at
  // each render instead of being copied into state once.
  const { data, phase, refresh } = useRequest(Apis.projectBilling.detail, {
    query: ids,
    refreshOnWindowFocus: true,
  })
  const input = useRef<TextInput>(null)
  const [isEditing, setIsEditing] = useState(false)
  const [method, setMethod] = useState<Method>('wechat')
  // Undefined until the first edit. The account is kept beside the text so that a later render can
  // tell whether the text still applies. A cleared field is kept as an empty text and does not
  // jump back to the debt.
  const [typed, setTyped] = useState<{ text: string; account: string }>()

  // With 500 owed and 0 ahead this is `500 0`. If 200 is typed and the debt then falls to 300, the
  // account reads `300 0`, the typed 200 no longer counts and the field shows 300. Before any data
  // it is `undefined undefined`, so a sum typed after a failed load holds until data arrives.
  const account = accountOf(data)
  // A typed sum counts only while the account is the same: after a payment it would be collected twice.
  const amount = typed?.account === account ? typed.text : String(data?.unpaidAmount ?? '')

  // Blank while loading, so that a dash means the name is missing and not merely on its way.
  const unnamed = phase === 'loading' ? '' : '-'

  const collect = () => {
    // The button only asks that `parseFloat` does not give zero or less, which 12.345 passes as
    // well, so the form of the text is checked here before anything opens.
    if (!isAmount(amount)) return Toast.show('金额最多到小数点后2位')
    // The loaded project's ids come first, those of the route fill the gaps, so a failed load does
    // not stop the collecting.
    const idOf = (name: 'projectId' | 'customerId' | 'merchantSignSubjectId') => data?.[name] ?? ids[name]
    const projectId = encodeURIComponent(idOf('projectId') ?? '')
    const merchantSignSubjectId = idOf('merchantSignSubjectId')
    const parties = { customerId: idOf('customerId'), merchantSignSubjectId }
    if (method === 'wechat') {
      // Here the sum travels beside the address as `amount2Received`; the bank page below takes it
      // inside its query as `billNeedPayAmount`.
      const uri = `/pay-code/project/${projectId}?${wholeQuery(parties)}`
      return navigation.navigate('/webview', { uri, amount2Received: plainAmount(amount) })
    }
    const query = wholeQuery({ ...parties, billNeedPayAmount: plainAmount(amount) })
    navigation.navigate('/webview', {
      uri: `/league/bill/bank-transfer/customer/project/${projectId}?${query}`,
    })
  }

  return (
    <Page>
      <Header />
      {phase === 'failed' ? <RetryBanner retry={refresh}>待收回款加载失败，可手动填写</RetryBanner> : null}
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card style="gap-12">
          <Touchable
            throttleTime={300}
            hitSlop={8}
            style="row items-center justify-between"
            // The detail may be open beneath: back there, what was typed here would be gone.
            onPress={() => navigation.push('/project-billing/project-detail', ids)}
          >
            <Text style="text-16">待收回款</Text>
            <View style="row items-center gap-6">
              <Text style="text-14 text-primary">查看明细</Text>
              <Chevron style="text-primary" />
            </View>
          </Touchable>
          <View style={css('row items-center justify-center min-height-56', isEditing ? 'gap-8' : 'gap-4')}>
            <Text style="text-24 text-600">¥</Text>
            {/* Without `collapsable` the opacity makes a native view of this box, and back: the field would lose the focus. */}
            <View collapsable={false} style={isEditing ? 'flex-1' : 'absolute left-0 right-0 opacity-0'}>
              <Input
                ref={input}
                aria-label="收款金额"
                placeholder="请输入回款金额"
                keyboardType="decimal-pad"
                value={amount}
                inputStyle="text-28 text-600"
                onFocus={() => setIsEditing(true)}
                onBlur={() => setIsEditing(false)}
                onChange={({ value }) => setTyped({ text: value, account })}
              />
            </View>
            {isEditing ? null : (
              <Touchable
                aria-label={`修改收款金额：${amount || '0.00'}`}
                hitSlop={12}
                style="row items-center gap-8"
                onPress={() => {
                  setIsEditing(true)
                  // Works at once because the field is already mounted, only transparent. Were it
                  // rendered just while editing, the ref would still be empty at this press.
                  input.current?.focus()
                }}
              >
                <Figure
                  value={amount || (phase === 'loading' ? undefined : null)}
                  phase={phase}
                  missing="0.00"
                  style="text-32 text-600"
                />
                <IconEdit width={18} height={18} style={css('text-3')} />
              </Touchable>
            )}
          </View>
        </Card>
        <Card type="rows">
          <Row label="工程名称">{data?.projectName || unnamed}</Row>
          <Row label="承租方">{data?.lessee || unnamed}</Row>
          <Row label="出租方">{data?.lessor || unnamed}</Row>
        </Card>
        <Text style="text-14 text-2 mh-12 mt-16">请选择收款方式</Text>
        <View role="radiogroup" aria-label="收款方式">
          <Card type="rows">
            {methods.map(({ name, label, Icon, hint }) => (
              <Touchable
                key={name}
                role="radio"
                aria-checked={method === name}
                style="row items-center gap-8 min-height-56"
                onPress={() => setMethod(name)}
              >
                <Icon width={24} height={24} />
                <Text style="text-16">{label}</Text>
                {hint ? (
                  <Badge color="orange" type="hollow" size="sm">
                    {hint}
                  </Badge>
                ) : null}
                <View style="flex-1" />
                <ChoiceMark isChecked={method === name} />
              </Touchable>
            ))}
          </Card>
        </View>
      </ScrollArea>
      <Footer>
        <RecordButton size="xxl" disabled={!amount || parseFloat(amount) <= 0} onPress={collect}>
          去收款
        </RecordButton>
      </Footer>
    </Page>
  )
}
