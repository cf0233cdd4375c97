import { Card } from '@/kit/Card'
import { Expander } from '@/kit/Expander'
import { Figure } from '@/kit/Figure'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Timeline } from '@/kit/Timeline'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { CustomerHistory as History } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { priceUtil } from '@/services/money'
import type { ScreenProps } from '@/services/routes'

const alwaysShown = 3

const ring = () => <View style="width-16 height-16 rounded-16 border-4 border-primary bg-white" />

const Owners = ({ periods }: { periods: NonNullable<History['bdOwningPeriods']> }) => (
  <View style="gap-8">
    {periods.map(({ salesBdName, timePeriod }, index) => (
      <View key={index} style="row justify-between gap-12">
        <Text style="text-14">{salesBdName || '-'}</Text>
        <Text style="flex-none text-14 text-2 text-din">{timePeriod || '-'}</Text>
      </View>
    ))}
  </View>
)

/** What the store and a customer have done together so far. */
export default function CustomerHistory({ route }: ScreenProps<'/customer/history'>) {
  const { id } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.customer.getHistory, {
    query: { id },
    reloadOn: ['change:records'],
  })
  const periods = listOf(data?.bdOwningPeriods)
  const nodes = listOf(data?.timeNodes)

  return (
    <Page>
      <Header />
      {data ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <Card style="gap-12">
            <View style="row">
              <View style="flex-1 gap-4">
                <Text style="text-12 text-2">累计订单数量</Text>
                <Figure value={data.orderNum ?? 0} unit="单" style="text-20 text-600" />
              </View>
              {data.gmv === null ? null : (
                <View style="flex-1 gap-4">
                  <Text style="text-12 text-2">合作GMV</Text>
                  <Figure value={data.gmv ?? 0} format={priceUtil.formatMoney} style="text-20 text-600" />
                </View>
              )}
            </View>
            <Separator />
            <Text style="text-12 text-2">维护BD及归属时段</Text>
            <Owners periods={periods.slice(0, alwaysShown)} />
            {periods.length > alwaysShown ? (
              <Expander dense openText="展开全部">
                <Owners periods={periods.slice(alwaysShown)} />
              </Expander>
            ) : null}
          </Card>
          {nodes.length ? (
            <Card>
              <Timeline
                data={nodes}
                renderIcon={ring}
                renderContent={({ item: { title, time } }) => (
                  <View style="gap-4">
                    <Text style="text-14 text-600">{title || '-'}</Text>
                    <Text style="text-12 text-2 text-din">{time || '-'}</Text>
                  </View>
                )}
              />
            </Card>
          ) : null}
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}
