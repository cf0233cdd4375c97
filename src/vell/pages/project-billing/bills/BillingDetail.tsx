/*
 * Loads one bill by the id in the route and draws it as a summary card, a card for each group of
 * machines, and a card of other adjustments. Group and adjustment cards share the same folding
 * row, with `Total` as its head. A press on a machine opens its own page in the web view. Until
 * there is a reply, `EmptyStatus` takes the place of all cards and offers the retry.
 */
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { LabelValues } from '@/kit/LabelValues'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { Amount, BillDetail } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { BillBand } from '../parts/BillBand'
import { BillingCollapseItem } from '../parts/BillingCollapseItem'
import { NameLines } from '../parts/NameLines'
import { NamedSum } from '../parts/NamedSum'
import { periodOf } from '../parts/periods'
import { Yuan } from '../parts/Yuan'

/**
 * Stays visible when the box is folded, so a group's sum can be read without opening its machines.
 */
const Total = ({ sum }: { sum?: Amount | null }) => (
  <View style="row items-center justify-between">
    <Text style="text-14 text-2">总费用</Text>
    <Yuan value={sum} style="text-16 text-600" />
  </View>
)

/** One month's bill, down to its machines. */
export default function BillingDetail({ navigation, route }: ScreenProps<'/project-billing/billing-detail'>) {
  // The route may come without parameters, in which case the id is undefined. It is used twice: to
  // ask for the bill, and in a machine's address when the reply has no id of its own. Bill 7 and
  // machine 12 give an address that ends in `/customer/7/12`.
  const { id } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.projectBilling.billingDetail, {
    query: { id },
    refreshOnWindowFocus: true,
  })
  // The empty object lets the lines below read fields before the reply is there. Whether there is
  // one must be asked of `data`, as `bill` is always set.
  const bill: BillDetail = data ?? {}
  const adjustments = listOf(bill.adjustFeeItems)

  // The test is for undefined alone: a reply of null counts as loaded and draws the cards with
  // their fallbacks instead of the empty state. In a group's title a missing name becomes a dash
  // and a missing number 0, so two machines without a name read `- X 2`.
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {data !== undefined ? (
          <>
            <Card style="pa-0 hidden">
              <BillBand
                title={periodOf(bill.billStartDate, bill.billEndDate, { format: 'MM.DD', between: ' 至 ' })}
              />
              <View style="pa-12 gap-12">
                <NameLines names={[['工程名', bill.projectName]]} />
                <Separator />
                <View style="row wrap justify-between gap-12">
                  <NamedSum label="总费用" value={bill.billAmount} />
                  <NamedSum label="待收款" value={bill.billNeedPayAmount} />
                </View>
              </View>
            </Card>
            {listOf(bill.billDeviceAggregation).map((group, groupIndex) => (
              <Card key={groupIndex} style="pb-0">
                <Title>{`${group.deviceName ?? '-'} X ${group.num ?? 0}`}</Title>
                <BillingCollapseItem renderTitle={() => <Total sum={group.totalAmount} />}>
                  <Text style="text-14 text-2">设备明细：</Text>
                  {listOf(group.billBaseDeviceList).map((machine, index) => (
                    <Touchable
                      key={machine.billBaseDeviceId ?? index}
                      throttleTime={300}
                      style="row items-center gap-8 min-height-40"
                      onPress={() =>
                        navigation.navigate('/webview', {
                          uri: `/league/bill/device-detail/customer/${bill.id ?? id}/${machine.billBaseDeviceId ?? ''}`,
                        })
                      }
                    >
                      <Text style="flex-1 text-14">{machine.deviceInstanceCode || '-'}</Text>
                      <Text style="text-14 text-2">{machine.deviceStatusDesc}</Text>
                      <Chevron />
                    </Touchable>
                  ))}
                </BillingCollapseItem>
              </Card>
            ))}
            <Card style="pb-0">
              <Title>其他</Title>
              <BillingCollapseItem renderTitle={() => <Total sum={bill.totalOtherAdjustAmount} />}>
                {adjustments.length ? (
                  <LabelValues
                    alignment="justify"
                    data={adjustments.map(({ name, amount }) => ({
                      label: name ?? '-',
                      value: <Yuan value={amount} />,
                    }))}
                  />
                ) : (
                  <Text style="text-14 text-3">暂无数据</Text>
                )}
              </BillingCollapseItem>
            </Card>
          </>
        ) : (
          <EmptyStatus shape="cards" phase={phase} retry={refresh} />
        )}
      </ScrollArea>
    </Page>
  )
}
