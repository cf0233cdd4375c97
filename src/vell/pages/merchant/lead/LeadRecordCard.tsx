import { useEffect, useEffectEvent } from 'react'
import type { LeadScene } from '@/components/business/shop/scenes'
import { SCENE, useZEL } from '@/components/business/shop/useZEL'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import type { StylePart } from '@/kit/css'
import { useIsFocused } from '@/kit/hooks/useFocus'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { LeadRecordItem } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { ContactState } from './parts/ContactState'
import { LeadMainButton } from './parts/LeadMainButton'
import { RefundStamp } from './parts/RefundStamp'
import { RemoteHint } from './parts/RemoteHint'
import { shortTime } from './parts/timeTexts'

type Props = {
  data?: LeadRecordItem | null
  style?: StylePart
  /** The home reminds of leads that wait for a call. */
  inHome?: boolean
  scene?: LeadScene
}

function callCount({ phoneCard, callCount: count }: LeadRecordItem, inHome: boolean) {
  if (inHome) return { text: phoneCard ? '未接通' : '未拨打', isMissing: true }
  return count ? { text: `已通话 ${count} 次` } : { text: '未接通', isMissing: true }
}

/** A lead that the merchant has taken, with how far he has come with its customer. */
export function LeadRecordCard({ data, style, inHome = false, scene = SCENE.HOME_LEAD_RECORD }: Props) {
  const lead = data ?? {}
  const { extractLeadDetails, report } = useZEL(lead.leadId, scene, true)
  const { isOrderRefund } = extractLeadDetails(lead)

  const reportShowing = useEffectEvent(() => report().exposure(lead))
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused) reportShowing()
  }, [isFocused, data])

  const open = () => {
    report().cardClick(lead)
    void navigate('/merchant/lead/detail', { id: lead.leadId, from: scene.key })
  }
  const source = lead.orderSourceDescToApplet || lead.orderInfo?.orderSourceDescToApplet
  const count = callCount(lead, inHome)

  return (
    <Card style={style} onPress={open}>
      <View style="row items-center gap-8">
        <View style="flex-1">
          <Text style="text-16 text-500">{lead.leadsDesc || '-'}</Text>
          <Text style="text-12 text-2 mt-2">
            {[shortTime(lead.issuedTime), source && `来自 ${source}`].map((part) => part && `${part} `)}
            <Text style={count.isMissing ? 'text-danger' : 'text-1'}>{count.text}</Text>
          </Text>
        </View>
        {/* The stamp takes the corner above. */}
        <Chevron style={isOrderRefund && 'self-end'} />
      </View>
      {lead.displayOptimizeMatchDistance ? <RemoteHint style="mt-6" /> : null}
      <View style="row items-center gap-8 bg-fill-1 rounded-8 pa-12 mt-6">
        <View style="flex-1 gap-2">
          <ContactState lead={lead} inHome={inHome} />
        </View>
        <LeadMainButton data={data} type="secondary" size="xs" leadRecord scene={scene}>
          拨打
        </LeadMainButton>
      </View>
      {isOrderRefund ? <RefundStamp /> : null}
    </Card>
  )
}
