/*
 * Explains how rent is counted, as cards of bulleted clauses. valuationCards turns the order from
 * the route params into titled groups of lines, and valuationClause turns each line into the text
 * runs that ClauseText draws.
 */
import { ClauseText } from '@/components/business/order/ClauseText'
import { Card } from '@/kit/Card'
import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { ScreenProps } from '@/services/routes'
import { valuationCards } from './valuationCards'
import type { ValuationLine } from './valuationCards'
import { valuationClause } from './valuationClauses'

/**
 * The type picks the clause, and whatever else the line carries is passed on as the facts that
 * fill it in.
 */
const ValuationDetailItem = ({ type, ...facts }: ValuationLine) => (
  <View style="row">
    <View style="width-4 height-4 rounded-2 bg-2 mt-9 mr-8" />
    <ClauseText runs={valuationClause(type, facts)} style="flex-1 text-14 text-1" />
  </View>
)

/** How rent is counted for the order's machines. */
export default function DetailValuationPage({ route }: ScreenProps<'/league-order/detail/valuation-page'>) {
  // An order that needs no clauses, such as one without devices or remarks, yields no cards and
  // shows the empty state. Titles serve as keys below, so they have to differ between cards.
  const cards = valuationCards(route.params?.detailData)
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {cards.length ? null : <Empty />}
        {cards.map(({ title, lines }) => (
          <Card key={title} style="gap-12">
            <Title role="heading">{title}</Title>
            {lines.map((line, index) => (
              <ValuationDetailItem key={index} {...line} />
            ))}
          </Card>
        ))}
      </ScrollArea>
    </Page>
  )
}
