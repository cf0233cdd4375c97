import { SCENE, useZEL } from '@/components/business/shop/useZEL'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { IconMore } from '@/kit/icons/IconMore'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { RecordButton } from '@/kit/RecordButton'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { CallDetail } from './detail/CallDetail'
import { ContactPrompt } from './detail/ContactPrompt'
import { LeadRefundRules } from './detail/LeadRefundRules'
import { LeadRefundTips } from './detail/LeadRefundTips'
import { LeadSummary } from './detail/LeadSummary'
import { RefundedLine, RefundState } from './detail/RefundState'
import { UrgentBand } from './detail/UrgentBand'
import { useLeadDetail } from './detail/useLeadDetail'
import { usePurchase } from './detail/usePurchase'
import { useRefund } from './detail/useRefund'
import { LeadMainButton } from './parts/LeadMainButton'
import { LeadPurchaseModal } from '../purchase/LeadPurchaseModal'

const PAID = 10

/** One lead: what is wanted, how far one has come with the customer, and the way to buy, call and get money back. */
export default function LeadDetail({ navigation, route }: ScreenProps<'/merchant/lead/detail'>) {
  const { id, from } = route.params ?? {}
  const { data: lead, phase, refresh } = useLeadDetail(id)
  const { extractLeadDetails, report } = useZEL(id, SCENE.LEAD_DETAIL)
  const { needPayment, isFree, isOrderRefund, disabledInfo } = extractLeadDetails(lead)
  const { tips, offerRefund } = useRefund(lead)
  const { sheet, outcomes, isBought, isEnding } = usePurchase(lead, route.params)
  const order = lead?.orderInfo
  const isForSale = needPayment && !isFree

  useFocus(() => report().exposureDetail(from))
  const goBack = () => {
    Farm.plant({ key: 'vell_app_lead_detail_back_ck', method: 'click' })
    navigation.goBack()
  }
  const more = (
    <Button type="flat" aria-label="更多" hitSlop={10} onPress={offerRefund}>
      <IconMore width={24} height={24} style={css('text-1')} />
    </Button>
  )

  return (
    <Page>
      <Header onBack={goBack} Right={order?.enableRefundFlag ? more : undefined} />
      {lead ? (
        <>
          <ScrollArea style="flex-1" contentContainerStyle="pb-12">
            {isOrderRefund ? <RefundedLine {...order} /> : null}
            <ContactPrompt {...lead} />
            {lead.urgentFlag ? <UrgentBand /> : null}
            <LeadSummary key={lead.leadId} lead={lead} isRefunded={isOrderRefund} />
            <RefundState {...order} />
            {listOf(lead.callDetailList).length || order?.orderStatus ? (
              <CallDetail callDetailList={lead.callDetailList} />
            ) : null}
            {isForSale ? <LeadRefundRules id={lead.leadId} /> : null}
          </ScrollArea>
          {isForSale && disabledInfo ? (
            <View style="min-height-30 items-center justify-center bg-danger-6 ph-12">
              <Text style="text-12 text-warning">{disabledInfo.tips}</Text>
            </View>
          ) : null}
          {isEnding && !isBought ? (
            <Footer>
              <RecordButton size="xxl" loading>
                立即联系
              </RecordButton>
            </Footer>
          ) : (
            <Footer>
              <LeadMainButton
                data={isBought && needPayment ? { ...lead, orderInfo: { orderStatus: PAID } } : lead}
                scene={SCENE.LEAD_DETAIL}
                size="xxl"
                purchaseModalRef={sheet}
                canChangePhone
              />
            </Footer>
          )}
          {needPayment ? (
            <LeadPurchaseModal
              ref={sheet}
              businessParams={{
                leadsInfoId: lead.leadId,
                leadsInfoRelationId: lead.merchantLeadRelationId,
              }}
              {...outcomes}
            />
          ) : null}
          {order?.enableRefundFlag ? <LeadRefundTips ref={tips} /> : null}
        </>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}
