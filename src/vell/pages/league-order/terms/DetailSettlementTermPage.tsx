/*
 * Shows the payment and invoicing terms of an order handed over in the route params. The terms
 * come from one of two places on the order, and their version decides which component explains the
 * payment. Rows about invoicing details depend on the invoice type.
 */
import { SettlementTerms } from '@/components/business/order/SettlementTerms'
import { SettlementTermsOld } from '@/components/business/order/SettlementTermsOld'
import { InfoCard } from '@/components/business/screen/InfoCard'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'

/** How the order is paid and invoiced, in full. */
export default function DetailSettlementTermPage({
  route,
}: ScreenProps<'/league-order/detail/settlement-term-page'>) {
  const order = route.params?.detailData ?? {}
  const { settlementInvoiceTerms, settlementTerm } = order
  // The first object present is used as a whole; a field missing from settlementInvoiceTerms is
  // not looked up in settlementTerm for the rows below.
  const terms = settlementInvoiceTerms ?? settlementTerm ?? {}
  // Only the explicit code turns invoicing off, so terms without an invoiceType still show the
  // invoice node and the tax rate.
  const hasInvoice = terms.invoiceType !== 'NO_INVOICING'
  // The tax rate is stored on the devices, and the first one speaks for the order. Without a
  // device or a rate the row reads 0%.
  const [line] = listOf(order.devices)
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <InfoCard
          labelStyle="text-16 text-500 text-1"
          valueStyle="text-14"
          rows={[
            { label: '结算付款方式', value: terms.settlementPaymentTypeDesc },
            {
              label: '付款方式说明',
              value:
                terms.settlementTermsVersion === 'V2' ? (
                  <SettlementTerms
                    data={{ ...order, ...settlementInvoiceTerms, ...settlementTerm }}
                    style="text-14 text-1"
                  />
                ) : (
                  <SettlementTermsOld detailData={order} style="mt-0 text-1" />
                ),
            },
            { label: '开票类型', value: terms.invoiceTypeDesc },
            hasInvoice && { label: '开票节点', value: terms.invoiceNodeDesc },
            hasInvoice && { label: '税率', value: `${line?.taxRate || 0}%` },
            { label: '其他特殊约定', value: terms.specialAgreementContent },
          ]}
        />
      </ScrollArea>
    </Page>
  )
}
