import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { LeaseOrder } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { SettlementTerms } from './SettlementTerms'
import { SettlementTermsOld } from './SettlementTermsOld'

/** How an order is paid, in the words of its contract. */
export function DetailCardSettlementTerm({ detailData }: { detailData?: LeaseOrder | null }) {
  const order = detailData ?? {}
  const terms = order.settlementInvoiceTerms ?? order.settlementTerm ?? {}
  return (
    <Card
      style="gap-12"
      onPress={() => navigate('/league-order/detail/settlement-term-page', { detailData: order })}
    >
      <View style="row items-center gap-8">
        <Title style="flex-1">结算条款</Title>
        <Text style="text-14 text-2">{terms.settlementPaymentTypeDesc}</Text>
        <Chevron />
      </View>
      {terms.settlementTermsVersion === 'V2' ? (
        <SettlementTerms data={{ ...order, ...terms }} style="text-14" />
      ) : (
        <SettlementTermsOld detailData={order} style="mt-0" />
      )}
    </Card>
  )
}
