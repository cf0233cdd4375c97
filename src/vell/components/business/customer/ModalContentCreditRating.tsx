/*
 * Asks the server for the rules of one credit grade at the merchant named in the store, and lists
 * those that have a text above a confirm button. Until there is such a rule, `EmptyStatus` stands
 * in the list's place, with the request's phase and a retry. Confirming only calls `onConfirm`;
 * closing is up to the owner.
 */
import { Button } from '@/kit/Button'
import { useRequest } from '@/kit/hooks/useRequest'
import { PanelFooter } from '@/kit/PanelFooter'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { CreditRatingTerms } from '@/services/apis/types'
import { useStore } from '@/services/store'

/**
 * Sets the order of the sections as well as their titles. A rule missing here is not shown.
 */
const titles: [keyof CreditRatingTerms, string][] = [
  ['contractSigningRule', '合同签署规则'],
  ['settlementRule', '结算规则'],
  ['billNotSignedBackLimit', '账单未签回限制'],
  ['latePaymentRule', '逾期支付规则'],
  ['otherRule', '其他规则'],
]

type Props = { creditRating?: string | null; onConfirm?: () => void }

/** What a customer's credit grade means for his contracts and payments. */
export function ModalContentCreditRating({ creditRating, onConfirm }: Props) {
  const { merchantId } = useStore().state.userExtra ?? {}
  const { data, phase, refresh } = useRequest(Apis.customer.getRiskRule, {
    query: { creditRating, merchantId },
    refreshOnWindowFocus: true,
  })
  // Keeps a title from standing over nothing: if only `settlementRule` has a text, one section is
  // left.
  const rules = titles.filter(([rule]) => data?.[rule])
  return (
    <>
      {rules.length ? (
        <ScrollArea style="flex-auto max-height-400" contentContainerStyle="pa-16 gap-16">
          {rules.map(([rule, title]) => (
            <View key={rule} style="gap-4">
              <Text style="text-12 text-2">{title}</Text>
              <Text style="text-14">{data?.[rule]}</Text>
            </View>
          ))}
        </ScrollArea>
      ) : (
        <EmptyStatus phase={phase} retry={refresh} />
      )}
      <PanelFooter>
        <Button size="xxl" onPress={onConfirm}>
          确认
        </Button>
      </PanelFooter>
    </>
  )
}
