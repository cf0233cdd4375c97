import { PickerModifyPrice } from '@/components/business/costs/PickerModifyPrice'
import { MachineName } from '@/components/business/opportunity/MachineName'
import { refitSummary } from '@/components/business/opportunity/refitSummary'
import { settlementClause } from '@/components/business/order/settlementClause'
import { SettlementTerms } from '@/components/business/order/SettlementTerms'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useBriefly } from '@/kit/hooks/useLasting'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { DemandLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { InfoCard } from '@/components/business/screen/InfoCard'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { invoiceRows, settlementRows } from './parts/infoRows'
import { useBusinessChanges } from './useBusinessChanges'

const Machines = ({ lines }: { lines: DemandLine[] }) => (
  <View style="flex-1 gap-12">
    {lines.map((line, index) => (
      <View key={index} style="gap-8">
        <MachineName line={line} />
        <View style="row gap-8">
          <Badge size="sm">{`${line.taxMonthPrice ?? '-'}元/月`}</Badge>
          <Badge size="sm">{`${line.taxDayPrice ?? '-'}元/日`}</Badge>
        </View>
      </View>
    ))}
  </View>
)

/** Everything that was agreed on an opportunity, to be read. */
export default function BusinessInfo({ navigation, route }: ScreenProps<'/business/info'>) {
  const { id, readOnly } = route.params ?? {}
  const { data, phase, refresh, renew } = useRequest(Apis.business.get, {
    query: { id },
    reloadOn: ['change:records'],
  })
  const refit = useRequest(Apis.business.queryBusinessModifyConfig, {
    query: { id },
    // The prices can be changed from the form that this screen opens.
    refreshOnWindowFocus: true,
  })
  useBusinessChanges('refresh:detail', renew)

  // The card of refit prices stands amid the others, and would push them down.
  const isHeld = useBriefly(Boolean(data) && !refit.isSettled)
  if (!data || isHeld) return waitingPage({ phase: data ? 'loading' : phase, retry: refresh })

  const { status, sign, specialReplenish } = data
  const term = data.settlementTerm ?? {}
  const terms = { ...data, ...term }
  const hasClause = settlementClause(terms, true) !== ''
  const machines = listOf(data.devices)
  const refitText = refitSummary(refit.data?.refitStopperVOList)
  const isOpen = status === 'APPROVAL_FAILED' || status === 'INCOMPLETE'
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <InfoCard
          title="租赁设备及运费"
          rows={[
            { label: '预计进场时间', value: data.entryDate },
            { label: '所需设备', value: machines.length ? <Machines lines={machines} /> : '' },
            { label: '预计对客运费（元）', value: data.logisticFee },
          ]}
        />
        {refitText ? (
          <Card>
            <PickerModifyPrice
              showLeftBlue
              leftText="设备改装价格"
              rightDefaultText={refitText}
              businessId={id}
              canEdit={false}
            />
          </Card>
        ) : null}
        <InfoCard
          title="签约信息"
          rows={[
            { label: '商户签约主体', value: sign?.storeSignSubjectName },
            Boolean(sign?.customerSignSubjectId) && {
              label: '客户签约主体',
              value: sign?.customerSignSubjectName,
            },
            { label: '通讯地址', value: sign?.customerAddress?.fullAddress },
          ]}
        />
        <InfoCard
          title="结算条款"
          rows={[
            ...settlementRows(term),
            { label: '条款说明', value: hasClause ? <SettlementTerms forBusiness data={terms} /> : '' },
          ]}
        />
        <InfoCard rows={invoiceRows(term)} />
        <InfoCard
          title="特殊补充"
          rows={[
            { label: '施工内容', value: specialReplenish?.constructionContentTypeDesc },
            { label: '其他施工内容', value: specialReplenish?.constructionContentOther },
            { label: '内部备注', value: data.note },
          ]}
        />
      </ScrollArea>
      {isOpen && !readOnly ? (
        <Footer>
          <Button size="xxl" onPress={() => navigation.push('/business/form', { id })}>
            完善商机
          </Button>
        </Footer>
      ) : null}
    </Page>
  )
}
