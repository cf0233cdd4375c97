/*
 * Shows the settlement terms of an excavator contract from the route params. contractTermRows
 * decides which rows exist and what they say; this screen only lays them out, placing a row's
 * additional text in smaller type below its value.
 */
import { InfoCard } from '@/components/business/screen/InfoCard'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ScreenProps } from '@/services/routes'
import { contractTermRows } from './contractTermRows'

/** How an excavator merchant's contract is paid and invoiced. */
export default function DetailSettlementTermPageExcavator({
  route,
}: ScreenProps<'/league-order/detail/settlement-term-page'>) {
  // Missing terms are allowed: contractTermRows treats them as empty and still returns its
  // unconditional rows.
  const rows = contractTermRows(route.params?.detailData?.settlementTerm)
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <InfoCard
          valueStyle="text-16"
          rows={rows.map(({ label, value, more }) => ({
            label,
            value: more ? (
              <View style="gap-4">
                <Text style="text-16">{value || '-'}</Text>
                <Text style="text-14 text-2">{more}</Text>
              </View>
            ) : (
              value || ''
            ),
          }))}
        />
      </ScrollArea>
    </Page>
  )
}
