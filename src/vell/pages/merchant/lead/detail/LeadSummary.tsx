/*
 * Builds the main card of a lead: description, time and source, then arrival time, address and the
 * end of the customer's phone number. Below that, a foldable part holds the machine's parameters
 * and, for an ordered lead with a price, what was paid. That part is left out when it would have
 * neither. Most of the choices hang on whether the lead has an order status, which is worked out
 * once at the top.
 */
import { useRef } from 'react'
import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { Expander } from '@/kit/Expander'
import { LabelValueList } from '@/kit/LabelValueList'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import type { LeadDetailRecord } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { RefundStamp } from '../parts/RefundStamp'
import { RemoteHint } from '../parts/RemoteHint'
import { shortTime } from '../parts/timeTexts'
import { LeadPictures } from './LeadPictures'
import { LeadPlace } from './LeadPlace'
import { shownParams } from './leadParams'
import { PriceBreakdown } from './PriceBreakdown'

/**
 * Leads of this type start unfolded as long as they have no order; all others start folded.
 */
const fromPurchase = 2

/** What the customer wants, and behind a toggle the machine's details and what was paid. */
export function LeadSummary({ lead, isRefunded }: { lead: LeadDetailRecord; isRefunded: boolean }) {
  const { orderInfo, customDateDesc, consumerPhone, standardPrice } = lead
  // Goes by truthiness, so a status of 0 counts as not ordered, just like no orderInfo.
  const isOrdered = Boolean(orderInfo?.orderStatus)
  // Stays undefined unless there is also a standard price other than 0, so PriceBreakdown is never
  // drawn without a price to print.
  const order = isOrdered && standardPrice ? orderInfo : undefined
  const params = shownParams(lead)
  // May be false or undefined as well as text; the filter before the join drops it then, and no
  // stray space or "来自" is left behind.
  const source = isOrdered && orderInfo?.orderSourceDescToApplet

  // The phone is turned into a string before slicing, so a numeric value works too: one ending in
  // 5678 shows as "尾号 5678". LeadPlace gets the whole lead spread into it and picks out its three
  // fields.
  return (
    <Card>
      <Text role="heading" style="text-18 text-500">
        {lead.leadsDesc || '-'}
      </Text>
      <Text style="text-12 text-2 mt-2">
        {[shortTime(lead.issuedTime), source && `来自 ${source}`].filter(Boolean).join(' ')}
      </Text>
      <Separator style="mv-12" />
      {lead.displayOptimizeMatchDistance ? <RemoteHint style="mb-12" /> : null}
      <LabelValueList
        data={[
          {
            label: '进场时间',
            value: customDateDesc && (
              <Text>
                预计 <Text style="text-warning">{customDateDesc}</Text>
              </Text>
            ),
          },
          { label: '用车地址', value: <LeadPlace {...lead} /> },
          { label: '客户电话', value: consumerPhone && `尾号 ${String(consumerPhone).slice(-4)}` },
        ]}
      />
      {order || params.length ? (
        <MoreOfLead isOpen={lead.leadsType === fromPurchase && !isOrdered}>
          <LabelValueList
            data={params.map(({ label, text, pictures }) => ({
              label,
              value: pictures ? <LeadPictures pictures={pictures} /> : text,
            }))}
          />
          {order ? (
            <>
              <Separator style="mv-12" />
              <PriceBreakdown order={order} standardPrice={standardPrice} isRefunded={isRefunded} />
            </>
          ) : null}
        </MoreOfLead>
      ) : null}
      {isRefunded ? <RefundStamp /> : null}
    </Card>
  )
}

/**
 * Wraps the foldable part so that the merchant's own toggling is reported and the state it starts
 * in is not.
 */
function MoreOfLead({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  // A ref and not state, because changing it must not cause a render.
  const hasShown = useRef(false)
  // The toggle also reports its first state, which is no press.
  const plant = (point: string) => {
    // The test must come before the flag is set. For a part that starts open, the first onOpen
    // only sets the flag; the press that folds it then sends the key with "close", and the next
    // one "expand".
    if (hasShown.current) Farm.plant({ key: `vell_app_lead_detail_${point}_ck`, method: 'click' })
    hasShown.current = true
  }
  // Both callbacks share one plant, so whichever of them comes first uses up the silent call.
  return (
    <Expander
      dense
      openText="展开全部"
      defaultOpen={isOpen}
      onOpen={() => plant('expand')}
      onClose={() => plant('close')}
      style="mt-12"
    >
      {children}
    </Expander>
  )
}
