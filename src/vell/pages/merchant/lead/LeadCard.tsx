import { useEffect, useEffectEvent, useRef } from 'react'
import { SCENE, useZEL } from '@/components/business/shop/useZEL'
import type { LeadScene } from '@/components/business/shop/scenes'
import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { useIsFocused } from '@/kit/hooks/useFocus'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { MarketLead } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { LeadMainButton } from './parts/LeadMainButton'
import { LeadStatus } from './parts/LeadStatus'
import { RemoteHint } from './parts/RemoteHint'

const shown = 2
const badgeSizes = ['xs', 'sm', 'md', 'lg'] as const

/** Moves the stamp up, so that it does not cover the distance below. */
const clearOfText = { top: -12, right: -8 }

type Props = { data?: MarketLead | null; scene?: LeadScene; style?: StylePart }

/** A lead on the market: what is wanted, when and how far away, and whether it can still be had. */
export function LeadCard({ data, scene = SCENE.HOME_LEAD_LIST, style }: Props) {
  const lead = data ?? {}
  const { leadId, leadUseDevicePlace: place, distance } = lead
  const { extractLeadDetails, report } = useZEL(leadId, scene)
  const { needPayment, disabledInfo } = extractLeadDetails(lead)
  const tags = listOf(lead.bizTags)

  const reported = useRef<MarketLead['leadId']>(undefined)
  const reportShowing = useEffectEvent(() => {
    if (isSameId(reported.current, leadId)) return
    reported.current = leadId
    report().exposure(lead)
    if (lead.leadsViewed !== shown && leadId) {
      Apis.merchant.lead.leadsExposure({ ids: [leadId] }).catch(() => undefined)
    }
  })
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused) reportShowing()
  }, [isFocused, leadId])

  const open = () => {
    report().cardClick(lead)
    void navigate('/merchant/lead/detail', { id: leadId, from: scene.key })
  }

  return (
    <Card style={style} onPress={open}>
      <View style="row items-start gap-8">
        <Text numberOfLines={2} style="flex-1 text-16 text-500">
          {lead.leadsDesc || '-'}
        </Text>
        <Text style={css('text-12 text-2 line-height-24', disabledInfo?.statusDesc && 'mr-56')}>
          {lead.submitTimeAgoFromNow}
        </Text>
      </View>
      {tags.length ? (
        <View style="row wrap gap-4 mt-4">
          {tags.map(({ value, color, size }, index) => (
            <Badge key={index} type="hollow" size={badgeSizes.find((known) => known === size)} color={color}>
              {value}
            </Badge>
          ))}
        </View>
      ) : null}
      <View style="row items-center mt-8">
        <Text style="text-2">
          进场时间：<Text style="text-1">{lead.customDateDesc || '-'}</Text>
        </Text>
        <View style="width-1 height-12 bg-line-2 mh-8" />
        <Text style="flex-1 text-2">
          距仓库：
          <Text style="text-1">{`${lead.distanceCalcFlag ? '驾车' : '直线'}${distance || '-'}`}</Text>
        </Text>
      </View>
      <Text style="text-2 mt-4">
        用车地址：<Text style="text-1">{place?.addressTitle || place?.address || '-'}</Text>
      </Text>
      {needPayment && lead.displayOptimizeMatchDistance ? <RemoteHint style="mt-8" /> : null}
      <View style="row justify-end mt-12">
        <LeadMainButton data={data} scene={scene}>
          {disabledInfo && !disabledInfo.statusDesc ? undefined : '立即联系'}
        </LeadMainButton>
      </View>
      {disabledInfo?.statusDesc ? (
        <LeadStatus desc={disabledInfo.statusDesc} color={disabledInfo.color} style={clearOfText} />
      ) : null}
    </Card>
  )
}
