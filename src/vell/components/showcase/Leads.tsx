import { SCENE, useZEL } from '@/components/business/shop/useZEL'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { useRequest } from '@/kit/hooks/useRequest'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { MarketLead } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'

/** The lead market's rules: what a lead costs, and why it can't be had. */
export function Leads() {
  const { data, refresh } = useRequest(() => Apis.merchant.lead.list({ page: 1, size: 20 }))
  return (
    <ScrollArea style="flex-1">
      {listOf(data?.records).map((lead) => (
        <Lead key={lead.leadId} lead={lead} onBuy={refresh} />
      ))}
    </ScrollArea>
  )
}

function Lead({ lead, onBuy }: { lead: MarketLead; onBuy: () => void }) {
  const { extractLeadDetails, handlePurchase, report } = useZEL(lead.leadId, SCENE.LEAD_LIST)
  const { isFree, prices, needPayment, disabledInfo } = extractLeadDetails(lead)
  const { submit } = useSubmit(() => handlePurchase(lead.leadId, lead.merchantLeadRelationId), {
    success: '购买成功',
    onDone: onBuy,
  })
  const press = () => {
    report().payClick(false)
    if (needPayment && isFree) return submit()
  }
  const sayWhyNot = () => {
    report().payClick(true)
    Toast.show(disabledInfo?.tips)
  }
  const text = needPayment ? (isFree ? '免费获取' : `${prices.discountedPrice}元 购买`) : '联系客户'
  return (
    <Card>
      <View style="row items-center justify-between gap-8">
        <Text style="flex-1 text-16 text-500">{lead.leadsDesc}</Text>
        {disabledInfo?.statusDesc ? <Badge color="red">{disabledInfo.statusDesc}</Badge> : null}
      </View>
      <View style="row items-center justify-between gap-8 mt-8">
        <Text style="text-2">{`${lead.customDateDesc}进场 · ${lead.distance}`}</Text>
        <Button size="md" disabled={Boolean(disabledInfo)} onPress={press} onPressDisabled={sayWhyNot}>
          {disabledInfo?.desc ?? text}
        </Button>
      </View>
    </Card>
  )
}
