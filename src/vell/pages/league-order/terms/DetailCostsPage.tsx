/*
 * Lists an order's costs under their subtotal. The order arrives whole in the route params, so
 * nothing is fetched here. subtotalOf supplies the figure at the top and bearerOf the party named
 * on each row.
 */
import { Fragment } from 'react'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { LabelValueList } from '@/kit/LabelValueList'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { OrderCost } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { bearerOf, subtotalOf } from './costs'

const CostItem = ({ cost }: { cost: OrderCost }) => (
  <View style="gap-8">
    <Text style="text-16 text-500">{cost.costName || '-'}</Text>
    <LabelValueList
      alignment="justify"
      data={[
        { label: '承担对象', value: bearerOf(cost) },
        { label: '金额(元)', value: cost.moneyDisplay },
      ]}
    />
  </View>
)

/** Who bears which costs of the order. */
export default function DetailCostsPage({ route }: ScreenProps<'/league-order/detail/costs-page'>) {
  // Refunds stay in this list although subtotalOf counts them as 0: with costs of 100 and -30 both
  // rows appear under a subtotal of 100.00. An empty list shows 0.00 and no second card.
  const costs = listOf(route.params?.detailData?.costs)
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card style="row items-center">
          <Text style="text-14">费用小计：</Text>
          <Text style="text-16 text-500 text-warning text-din">{`${subtotalOf(costs)}元`}</Text>
        </Card>
        {costs.length ? (
          <Card>
            {costs.map((cost, index) => (
              <Fragment key={index}>
                {index ? <Separator style="mv-12" /> : null}
                <CostItem cost={cost} />
              </Fragment>
            ))}
          </Card>
        ) : null}
      </ScrollArea>
    </Page>
  )
}
