import { css } from '@/kit/css'
import { IconPhoneCall } from '@/kit/icons/IconPhoneCall'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { LeadCallRecord } from '@/services/apis/types'
import { shortTime } from './timeTexts'

const connected = 2
const placed = 2

export const isConnected = (call: LeadCallRecord) => call.callStatus === connected
export const isPlaced = (call: LeadCallRecord) => call.callType === placed

/** When a call was, and what came of it; a sign marks the merchant's own calls. */
export const CallLine = ({ call }: { call: LeadCallRecord }) => (
  <View style="row items-center gap-4">
    <Text style="text-12 text-2">
      {shortTime(call.dateTime) ?? '-'}{' '}
      <Text style={isConnected(call) ? 'text-2' : 'text-danger'}>
        {isConnected(call) ? call.callDuration : call.callStatusDesc}
      </Text>
    </Text>
    {isPlaced(call) ? (
      <IconPhoneCall aria-label="主动拨打" width={12} height={12} style={css('text-2')} />
    ) : null}
  </View>
)
